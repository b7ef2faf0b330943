namespace Game.Modes.StarryBase;

/// <summary>A type of star.</summary>
[Table("starrybase")]
public sealed record StarryBaseTableData(
    [Field("ID")] int type,
    [Field("StarryBaseIcon")] string iconName,
    [Field("OccupyTime")] int occupationTime_Max,
    [Field("ConstellationIDs")] int[] constellationIDs_Bonus,
    [Field("MarkupRatio")] float constellationBonus,
    [Field("Theft_Profit")] float profitRatio_Theft,
    [Field("Rod_Profit")] float profitRatio_Seize)
{
    public const int StarType_common = 99;

    public bool IsCommon => type == StarType_common;

    /// <summary>The icons of the constellations that it favours, as rich text.</summary>
    public string ConstellationIcons => string.Concat(constellationIDs_Bonus.Where(id => id > 0)
        .Select(id => $"<sprite name={TableDatas.GetRow(RoleTableData.GroupTable, id).Text("Icon")}> "));

    /// <summary>The output of an hour, without the bonus.</summary>
    public int Rate_Output_SpeicalTier(int tier) => IsCommon ? StarryTier.Of(tier).BaseStar : StarryTier.Of(tier).SpecialStar;

    public float GetConstellationBonus(IEnumerable<int> roleIDs) => constellationBonus * roleIDs.Count(id =>
        TableDatas.TryGetRow("lead", id, out var role) && constellationIDs_Bonus.Contains(role.Int("Constellation")));

    public string BonusText(IEnumerable<int> roleIDs) =>
        IsCommon ? "" : $"<color=#21E738>+{MathF.Round(GetConstellationBonus(roleIDs) * 100)}%</color>";
}
