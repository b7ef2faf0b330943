namespace Game.Modes.BlocWar;

/// <summary>Finds levels, steps and prizes in the war's tables.</summary>
public static class BlocWarTableDatas
{
    /// <summary>The levels of an attribute, from 0.</summary>
    public static IEnumerable<GroupAttributeTable> Levels(FactionclashAttributeType type) =>
        Rows<GroupAttributeTable>.All.Where(level => level.Type == type).OrderBy(level => level.Level);

    public static IEnumerable<RewardProgressTable> Steps(BlocWarLadder ladder) =>
        Rows<RewardProgressTable>.All.Where(step => step.Type == ladder);

    public static IEnumerable<BlocWarRankRewardTable> Prizes(BlocWarLadder ladder) =>
        Rows<BlocWarRankRewardTable>.All.Where(band => band.Type == ladder).OrderBy(band => band.MaxRank);

    /// <summary>The level that so much energy gives; the top one has no end.</summary>
    public static GroupAttributeTable GetCurrentLevelConfig(FactionclashAttributeType type, int exp) =>
        Levels(type).FirstOrDefault(level => level.Require > exp) ?? Levels(type).Last();

    public static int GetGroupLevel(FactionclashAttributeType type, int exp) => GetCurrentLevelConfig(type, exp).Level;

    public static GroupAttributeTable? GetDevelopLevelConfig(FactionclashAttributeType type, int level) =>
        Levels(type).FirstOrDefault(row => row.Level == level);

    /// <summary>The step of the player's own ladder that so many points are on, which is the last one beyond its end.</summary>
    public static RewardProgressTable GetProgressLevel(long points) =>
        Steps(BlocWarLadder.Personal).FirstOrDefault(step => step.Require >= points) ?? Steps(BlocWarLadder.Personal).Last();

    /// <summary>The last rank that has a prize of its own.</summary>
    public static int GetMaxRank(BlocWarLadder ladder) => Prizes(ladder).SkipLast(1).Last().MaxRank;

    public static BlocWarRankRewardTable GetBlocWarRankRewardTable(BlocWarLadder ladder, int rank) =>
        Prizes(ladder).FirstOrDefault(band => band.MaxRank >= rank) ?? Prizes(ladder).Last();
}
