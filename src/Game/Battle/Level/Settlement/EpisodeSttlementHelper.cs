using static GameConstants;

/// <summary>Picks the settlement of a level type.</summary>
public static class EpisodeSttlementHelper
{
    /// <summary>A type that nothing settles is logged and gets the plain settlement, which leads back to the main line.</summary>
    public static BaseSettlement CreateSttlement(int levelType)
    {
        BaseSettlement? settlement = levelType switch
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
            _ => null,
        };
        if (settlement == null)
        {
            Log.Error($"策划配置出现严重问题: nothing settles level type {levelType}.");
        }

        return settlement ?? new EpisodeSettlementCommon();
    }

    private static BaseSettlement? With<TMode>(Func<TMode, BaseSettlement?> create)
        where TMode : class => LevelModes.Find<TMode>() is { } mode ? create(mode) : null;
}
