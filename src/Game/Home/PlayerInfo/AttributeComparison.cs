using System.Globalization;
using static Game.Config.GameConstants;

namespace Game.Home;

/// <summary>One attribute of the player beside that of another.</summary>
public sealed record AttributeComparison(int AttributeID, OperationData Own, OperationData Other)
{
    public bool IsListed => AttributeMsgTableData.ConditionOfShow(AttributeID) != "-1";

    /// <summary>1 when the player's value is the better one, -1 when it is the worse, 0 when they are equal.</summary>
    public int Lead => Compare(Own, Other) * (AttributeID == COMBAT_ATTRIBUTE_SKILL_COOLDOWN ? -1 : 1);

    public static int Compare(OperationData own, OperationData other) => own > other ? 1 : own < other ? -1 : 0;

    public static AttributeComparison Of(int attributeID, PvpPlayerInfoModel other)
    {
        var missing = attributeID is >= NON_COMBAT_ATTRIUTE_MIN and <= NON_COMBAT_ATTRIUTE_MAX ? OperationData.One : OperationData.Zero;
        var theirs = other.Property?.Data?.GetValueOrDefault(attributeID.ToString(CultureInfo.InvariantCulture));
        var own = Player.GetInstance().FindAttribute(attributeID) ?? missing;
        return new(attributeID, own, theirs == null ? missing : (OperationData)theirs);
    }
}
