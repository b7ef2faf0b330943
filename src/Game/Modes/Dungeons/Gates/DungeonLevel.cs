/*
 * Joins a row of the selection table to its level, its number and its reward. Get starts from a
 * dungeon and a number, Find from a level; both go through DungeonSelectCacheData.
 */
namespace Game.Modes.Dungeons;

/// <summary>A level that can be chosen in a dungeon, and what clearing it pays.</summary>
[Table("dungeon_select")]
public sealed record DungeonLevel(
    int ID, [Field("Group_ID")] int GroupID, int LevelID, int RewardType, float RewardNum, int RewardNumPower)
{
    public LevelTableData Level => LevelCatalogue.Find(LevelID)!;

    /// <summary>Its place in its dungeon, from 1.</summary>
    public int Number => Levels.GetLevelNumberOfLevelID(GroupID, LevelID);

    public OperationData BaseReward => OperationData.Create(RewardNum, RewardNumPower);

    /// <summary>
    /// Only gold is raised by the bonus, which is looked up at each reading.
    /// </summary>
    public OperationData Reward => RewardType == GameConstants.CURRENCY_TYPE_GOLD
        ? BaseReward * LevelBonuses.Of(GameConstants.NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_ACTIVITY)
        : BaseReward;

    private static DungeonSelectCacheData Levels => TableCache.Get<DungeonSelectCacheData>();

    public static DungeonLevel Get(int typeID, int number) => Rows<DungeonLevel>.Get(Levels.GetTableID(typeID, number));

    /// <summary>
    /// The level type serves as the group. A level without a row gives -1 and so null.
    /// </summary>
    public static DungeonLevel? Find(LevelTableData level) =>
        Rows<DungeonLevel>.Find(Levels.GetSelectIDOfLevelID(level.levelType, level.levelID));
}
