namespace Game.Modes.StarryBase;

/// <summary>A type of star. What a theft costs its victim, and whether it comes to a fight, is for the server to say.</summary>
[Table("starrybase")]
public sealed record StarryBaseTableData(
    [Field("ID")] int type,
    [Field("StarryBaseIcon")] string iconName,
    [Field("OutputEfficiency")] float rate_Output_Obsolete,
    [Field("OccupyTime")] int occupationTime_Max,
    [Field("ConstellationIDs")] int[] constellationIDs_Bonus,
    [Field("MarkupRatio")] float constellationBonus,
    [Field("Theft_Profit")] float profitRatio_Theft,
    [Field("Rod_Profit")] float profitRatio_Seize)
{
    public bool IsCommon => type == StarryBaseTableDatas.StarType_common;

    public float Rate_Output_Slef_CurrentTier => Rate_Output_SpeicalTier(StarryBaseProxy.GetInstance().CurrentTier);

    /// <summary>The output of an hour, without the bonus.</summary>
    public float Rate_Output_SpeicalTier(int tier) =>
        Rows<StarryTier>.Find(tier) is { } row ? IsCommon ? row.BaseStar : row.SpecialStar : rate_Output_Obsolete;

    /// <summary>Each defender of a favoured constellation adds to it, also the second of the same one.</summary>
    public float GetConstellationBonus(IEnumerable<int> roleIDs) => constellationBonus * roleIDs.Count(id =>
        TableDatas.TryGetRow("lead", id, out var role) && role.Int("Constellation") is > 0 and var constellation
            && constellationIDs_Bonus.Contains(constellation));
}
