/*
 * Lists the capsule machines and derives from the prop type which two summon sizes each one
 * offers.
 */
using static Game.Config.GameConstants;
using static Game.Meta.SummonSystemTableDatas;

namespace Game.Meta;

/// <summary>One of the capsule machines: what it draws, what unlocks it and how it looks.</summary>
public sealed record SummonKind(int PropType, string SystemOpenID, int AdID, string TitleKey, string Machine, string Colour)
{
    /// <summary>
    /// The order is a rule: Of takes the entry at propType - 1, and SummonSystemTableDatas finds
    /// its video records by the same position. A new machine goes at the end, with the next prop
    /// type.
    /// </summary>
    public static readonly SummonKind[] All =
    [
        new(PROP_TYPE_EQUIPMENT, SystemIds.SummonEquipment, 301, "商店界面文字key02", "ui-machine", "legendary"),
        new(PROP_TYPE_SKILL, SystemIds.SummonSkill, 302, "商店界面文字key03", "ui-machine-skill", "epic"),
        new(PROP_TYPE_PARTNER, SystemIds.SummonPartner, 303, "商店界面文字key04", "ui-machine-partner", "rare"),
        new(SPECIAL_PROP_TYPE_TOY, SystemIds.SummonToy, 304, "玩具系统界面文字key01", "ui-machine-toy", "fine"),
    ];

    public bool IsToy => PropType == SPECIAL_PROP_TYPE_TOY;

    public SummonType Small => IsToy ? SummonType.SummonTimes_1 : SummonType.SummonTimes_11;

    public SummonType Large => IsToy ? SummonType.SummonTimes_10 : SummonType.SummonTimes_35;

    public bool IsOpen => SystemManagement.IsSystemOpen(SystemOpenID);

    /// <summary>
    /// Throws for a prop type outside 1 to the length of All.
    /// </summary>
    public static SummonKind Of(int propType) => All[propType - 1];
}
