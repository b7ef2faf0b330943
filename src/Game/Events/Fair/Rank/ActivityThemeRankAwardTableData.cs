namespace Game.Events.Fair;

/// <summary>The award of all places after the band before, down to <paramref name="rank"/>.</summary>
[Table("activity_theme_rankaward")]
public sealed record ActivityThemeRankAwardTableData(
    int id, [Field("ThemeType")] int awardType, int rank, int timeType, [Field("GoodIDs")] int dropID);
