namespace Game.Battle;

/// <summary>Shorthands for the tables that level play reads all the time.</summary>
public static class LevelCatalogue
{
    public static WorldMapTableCache Lands => GameServer.GetInstance().TableCache.WmCacheData;

    public static LevelTableData? FirstMainLevel =>
        LevelTableDataCenter.GetInstance().GetFirstLevelWithLevelType(GameConstants.LEVEL_TYPE_MAIN);

    public static LevelTableData? Find(int levelID) => LevelTableDataCenter.GetInstance().GetLevelTableData(levelID);

    /// <summary>The type of a level; 0 for an id without a row.</summary>
    public static int TypeOf(int levelID) => Find(levelID)?.levelType ?? 0;

    public static bool IsLandEnd(int levelID) => Lands.IsMaxLevelID(levelID, out _);

    /// <summary>Whether the whole lineup is on the street at once, in place of the partners.</summary>
    public static bool IsMultiRole(int levelType) => levelType is GameConstants.LEVEL_TYPE_DESTROYBUILDING
        or GameConstants.LEVEL_TYPE_ASSAULTSLIME or GameConstants.LEVEL_TYPE_BlocWar or GameConstants.LEVEL_TYPE_UnionBoss;
}
