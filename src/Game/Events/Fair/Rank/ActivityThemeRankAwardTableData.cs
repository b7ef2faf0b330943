namespace Game.Events.Fair;

/// <summary>The award of all places after the band before, down to <paramref name="rank"/>.</summary>
[Table("activity_theme_rankaward")]
public sealed record ActivityThemeRankAwardTableData(
    int id,
    [Field("ThemeType")] int awardType,
    int rank,
    ActivityThemeRankAwardTableData.TimeType timeType,
    [Field("GoodIDs")] int dropID)
{
    /// <summary>When a rank is settled; the saves know these numbers, and only the last one is used.</summary>
    public enum TimeType
    {
        Day3 = 1,
        Day7,
        End,
    }
}
