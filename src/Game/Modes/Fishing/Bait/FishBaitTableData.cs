/*
 * Describes a row of the bait table and derives from it the default bait, the bonuses, the card
 * and the pond rules.
 */
namespace Game.Modes.Fishing;

/// <summary>A bait. All but the endless default belong to one pond.</summary>
[Table("fish_bait")]
public sealed record FishBaitTableData(
    int ID, string FishBaitName, string FishBaitDescribe, string FishBaitIcon, int FishBaitQuality, int FishingAttributesID01,
    float FishingAttributesValue01, int FishingAttributesID02, float FishingAttributesValue02, int Infinite, int Ground)
{
    /// <summary>
    /// Last throws if no row has Infinite at 1, so the table needs at least one; of several, the
    /// last counts.
    /// </summary>
    public static FishBaitTableData Default => Rows<FishBaitTableData>.All.Last(bait => bait.IsDefault);

    public bool IsDefault => Infinite == 1;

    /// <summary>
    /// Built on first use and then kept by the row.
    /// </summary>
    public FishingBonus[] Bonuses => field ??=
        FishingBonus.Pair(FishingAttributesID01, FishingAttributesValue01, FishingAttributesID02, FishingAttributesValue02);

    /// <summary>Its card, with the player's stock.</summary>
    public RewardLook Look => new(Localization.Format(FishBaitName), FishBaitIcon, FishBaitQuality,
        IsDefault ? "∞" : $"x{FishBaitProxy.GetInstance().GetFishBaitCount(ID)}");

    /// <summary>
    /// Goes by Ground alone, so unlike WorksIn it leaves out a default bait whose Ground is another
    /// number.
    /// </summary>
    public static List<FishBaitTableData> Of(int pondID) => [.. Rows<FishBaitTableData>.All.Where(bait => bait.Ground == pondID)];

    public bool WorksIn(int pondID) => IsDefault || Ground == pondID;
}
