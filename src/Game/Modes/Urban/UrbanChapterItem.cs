namespace Game.Modes.Urban;

/// <summary>A chapter: when it opens, how it looks, and what its monsters and treasures hold.</summary>
/// <param name="Percentage">The score that chapter <paramref name="UnlockID"/> must have reached.</param>
/// <param name="WarMapRes">The look of its ground and trees.</param>
[Table("war_level")]
public sealed record UrbanChapterItem(
    int ID,
    [Field("UnlockLevelID", IsRequired = true)] int UnlockLevelID,
    [Field("UnlockID", IsRequired = true)] int UnlockID,
    [Field("Percentage", IsRequired = true)] int Percentage,
    int TreasureChestMax,
    int TreasureChest1,
    int TreasureChest2,
    int AdNum,
    string LevelResName,
    string LevelDescribeName,
    string LevelImage,
    string WarMap,
    string WarMapRes,
    int Land,
    int[] Levels,
    int[] Drops)
{
    public bool IsLimitedByMainLine => UnlockLevelID >= 0;

    public bool IsLimitedByOtherChapter => UnlockID >= 0;

    public bool IsUnlock => GameConstants.DEBUG_GM_URBAN_UNLOCK_ALL_CHAPTERS || (HasPassedLevel && HasExploredEnough);

    public bool HasPassedLevel => !IsLimitedByMainLine || UnlockLevelID < LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;

    public bool HasExploredEnough => !IsLimitedByOtherChapter || Store.GetScore(UnlockID) >= Percentage;

    public float Progress => (float)Store.GetScore(ID) / Math.Max(1, TreasureChestMax);

    private static UrbanChapterListProxy Store => UrbanChapterListProxy.GetInstance();

    /// <summary>How many of the treasures of one size have been opened.</summary>
    public (int Found, int Total) Treasures(int type)
    {
        var total = type == UrbanItemLogicType.SmallTreasure ? TreasureChest1 : TreasureChest2;
        return (Store.HasInit(ID) ? total - Store.GetItems(ID).Count(item => item.Type == type) : 0, total);
    }
}
