using static GameConstants;

/// <summary>Picks the settlement of a level type.</summary>
public static class EpisodeSttlementHelper
{
    /// <summary>A type that nothing settles is logged and gets the plain settlement, which leads back to the main line.</summary>
    public static BaseSettlement CreateSttlement(int levelType)
    {
        return levelType switch
        {
            LEVEL_TYPE_MAIN => new EpisodeSettlementMain(),
            LEVEL_TYPE_DIAMOND or LEVEL_TYPE_GOLDCOIN or LEVEL_TYPE_FORK => new EpisodeSettlementDungeonCommon(),
            LEVEL_TYPE_ROKECT => new EpisodeSettlementRokect(),
            LEVEL_TYPE_DESTROYBUILDING => new EpisodeSettlementDestroyBuilding(),
            LEVEL_TYPE_ASSAULTSLIME => new EpisodeSettlementAssaultSlime(),
            LEVEL_TYPE_TOWER => new EpisodeSettlementTower(),
            LEVEL_TYPE_ENDLESS_DUNGEON => new EpisodeSettlementEndlessDungeon(),
            LEVEL_TYPE_MANOR => new EpisodeSettlementManor(),
            LEVEL_TYPE_CITYWAR => new EpisodeSettlementCityWar(),
            LEVEL_TYPE_ACTIVITY_THEME => new EpisodeSettlementActivityTheme(),
            LEVEL_TYPE_ANNIHILATION => new EpisodeSettlementAnnihilation(),
            LEVEL_TYPE_CONSTELLATION_TOWER => new EpisodeSettlementConstellationTower(),
            LEVEL_TYPE_BlocWar => new EpisodeSettlementBlocWar(),
            LEVEL_TYPE_UnionBoss => new EpisodeSettlementUnionBoss(),
            LEVEL_TYPE_GM_SKILL => new EpisodeSettlementGMSkill(),
            _ => Unsettled(levelType),
        };
    }

    private static EpisodeSettlementCommon Unsettled(int levelType)
    {
        Log.Error($"策划配置出现严重问题: nothing settles level type {levelType}.");
        return new EpisodeSettlementCommon();
    }
}
