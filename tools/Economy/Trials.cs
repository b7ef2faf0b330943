/*
 * Plays the game's modes through a headless host and measures how far the player's current heroes
 * get in each. Modes pairs a mode with a delegate that plays only when called. Climb searches a
 * ladder of levels for the highest one won, while Race fights once and counts the damage stages
 * reached. Both rest on AwaitVictory, which runs the host until the game judges the fight, and on
 * GoHome, which brings the game back to its main level. Everything works on the game's shared
 * singletons, so fights must run one after another, each starting from where GoHome left the game.
 */
using Game.Modes.BlocWar;
using Game.Modes.DestroyBuilding;
using Game.Modes.Dungeons;
using Game.Modes.Towers;
using Game.Modes.Urban;
using Game.Union;
using static Game.Config.GameConstants;

namespace Economy;

/// <summary>Fights in the modes with the player as they are.</summary>
public sealed class Trials(HeadlessHost host)
{
    /// <summary>
    /// A fight without a judgement by then counts as lost, so a stalled level cannot hold up a
    /// climb for good.
    /// </summary>
    private const double LongestFight = 300;
    private const double LongestWait = 10;
    private const double SecondsToStart = 3;
    private const int TeamSize = 4;

    /// <summary>The modes by name, each with the system that opens it.</summary>
    public (string Name, string SystemID, Func<Trial> Fight)[] Modes =>
    [
        ("arena", SystemIds.Arena, new ArenaClimber(host).Climb),
        ("vault", SystemIds.DiamondDungeon, () => Climb(LEVEL_TYPE_DIAMOND, [])),
        ("piggy bank", SystemIds.GoldDungeon, () => Climb(LEVEL_TYPE_GOLDCOIN, [])),
        ("garden", SystemIds.Dungeon3, () => Climb(LEVEL_TYPE_FORK, [])),
        ("tower", SystemIds.EndlessTower, () => Climb(LEVEL_TYPE_TOWER, Team())),
        ("rocket", SystemIds.Dungeon4, () => Race(() => Enter(LevelsOf(LEVEL_TYPE_ROKECT)[0], []))),
        ("union boss", SystemIds.UnionBoss, () => Race(AttackUnionBoss)),
        ("ring raid", SystemIds.RingDungeon, () => Climb([.. Enumerable.Range(1, AssaultDungeonProxy.MaxLevel)], Raid)),
        ("cellar", SystemIds.EndlessDungeon, () => Climb(LEVEL_TYPE_ENDLESS_DUNGEON, Team())),
        ("skyline", SystemIds.DestroyBuilding, () => Race(AttackSkyline)),
        ("cloud towns", SystemIds.UrbanChapters, () => Climb(LevelsOf(LEVEL_TYPE_CITYWAR), FightPatrol)),
        ("manor", SystemIds.Manor, () => Climb(LEVEL_TYPE_MANOR, Team())),
        ("star towers", SystemIds.ConstellationTower, ClimbStarTowers),
        ("lord", SystemIds.Lord, new RivalTrials(host).Conquer),
        ("bloc war", SystemIds.BlocWar, () => Race(() => BlocWarProxy.GetInstance().SetRoles(Team()))),

        // These let days pass.
        ("star base", SystemIds.StarryBase, new RivalTrials(host).HoldStars),
        ("fair", SystemIds.ThemedActivity, () => new FairTrial(host).Play()),
        ("mine", SystemIds.Mining, MiniGames.Mine),
        ("fishing", SystemIds.Fishing, new MiniGames(host).Fish),
        ("stomp", SystemIds.PurchaseEvents, new MiniGames(host).Stomp),
        ("sheep", SystemIds.PurchaseEvents, new MiniGames(host).Sheep),
    ];

    /// <summary>
    /// Race reads both the stages and the damage from this one instance, whichever mode it plays.
    /// </summary>
    private static RocketInstanceAwardCalculate Damage => RocketInstanceAwardCalculate.GetInstance();

    /// <summary>
    /// Takes the first owned heroes in the order of ByGrowth. Without a list of allowed heroes the
    /// comparison gives null != false, which is true, so nobody is filtered out. With fewer owned
    /// heroes than asked for, the team is simply shorter.
    /// </summary>
    public static List<int> Team(int size = TeamSize, IReadOnlyList<int>? allowed = null) =>
    [
        .. RoleRoster.ByGrowth(RoleProxy.GetInstance().CurrentRoleID).Where(hero => hero.IsOwned).Select(hero => hero.RoleID)
            .Where(heroID => allowed?.Contains(heroID) != false).Take(size),
    ];

    /// <summary>
    /// Sorted by ID because Climb takes a later place in the list for a harder level.
    /// </summary>
    private static List<int> LevelsOf(int type) =>
        [.. LevelTableDataCenter.GetInstance().Levels.Keys.Where(levelID => LevelCatalogue.TypeOf(levelID) == type).Order()];

    // Tries the top, and then halves the ladder until the highest level that is won is found.
    private static Trial Climb(List<int> levels, Func<int, double?> fight)
    {
        // Both are places counted from 1: won is the highest level won, 0 for none, and lost is
        // the lowest level lost, at first one past the end. With 8 levels of which 5 can be won,
        // the tries are 8 (lost), 4 (won), 6 (lost) and 5 (won), which gives 5 of 8. An empty
        // ladder gives 0 of 0 without a fight.
        var (won, lost, seconds) = (0, levels.Count + 1, 0.0);
        for (var next = levels.Count; lost - won > 1; next = (won + lost) / 2)
        {
            (won, lost, seconds) = fight(levels[next - 1]) is { } taken ? (next, lost, taken) : (won, next, seconds);
        }

        // Each win lies above the one before it, so the seconds kept last belong to the highest
        // level won.
        return new Trial(won, levels.Count, seconds);
    }

    private static void Enter(int levelID, List<int> team)
    {
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        // Only a level with a team goes by the sequential message; an empty team means that the
        // level is entered without naming heroes.
        if (team.Count > 0)
        {
            MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(levelID, team);
            return;
        }

        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(levelID);
    }

    private static void AttackSkyline()
    {
        DestroyBuildingSystem.GetInstance().LoadFromRts();
        DestroyBuildingSystem.GetInstance().EnterBattle();
    }

    /// <summary>
    /// The team is picked once, before the search, so the same heroes fight on each level tried.
    /// </summary>
    private Trial Climb(int levelType, List<int> team) => Climb(LevelsOf(levelType), level => Fight(level, team));

    // The one whose heroes are the weakest.
    private Trial ClimbStarTowers() => ConstellationTowerLevelTableDatas.TableDic.Keys.Select(ClimbStarTower).MinBy(tower => tower.Won);

    /// <summary>
    /// The levels keep the order of the table, which must therefore rise in difficulty. Only heroes
    /// of the tower's own collection group may fight.
    /// </summary>
    private Trial ClimbStarTower(int tower) => Climb(
        [.. ConstellationTowerLevelTableDatas.TableDic[tower].Select(level => level.LevelID)],
        level => Fight(level, Team(allowed: Rows<CollectionGroupTableData>.Get(tower).RoleIDs)));

    /// <summary>The seconds that a won fight took; null for a lost one.</summary>
    private double? Fight(int levelID, List<int> team)
    {
        Enter(levelID, team);
        var seconds = AwaitVictory();
        GoHome();
        return seconds;
    }

    private double? AwaitVictory()
    {
        // Zero stands for "not judged yet", which is what the wait below tests.
        var (judged, began) = (0, Time.RealTime);
        // The scope ends with this call, so listeners of earlier fights do not pile up.
        using var fight = new Scope();
        MSG_EPISODE_JUDGE.Listen(fight, (_, judge) => judged = judge);
        host.RunUntil(() => judged != 0, LongestFight);
        // Null covers a defeat as well as a fight that ran out of time.
        return judged == LEVEL_ARE_JUDGE_SUCCESS ? Time.RealTime - began : null;
    }

    private void GoHome()
    {
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
        // Gives the game time to act on the message before the next fight is entered.
        host.Advance(2);
    }

    // In a race the damage decides, of which each stage asks for more. The end of some races puts the stages away.
    private Trial Race(Action enter)
    {
        enter();
        host.Advance(SecondsToStart);
        var stages = Damage.tableDatas.GetTableDataList();
        AwaitVictory();
        // Victory or defeat is ignored here. With stages at 100, 200 and 400 and a damage of 250,
        // two of three are reached. The damage is read before going home, while it still belongs
        // to this fight.
        var reached = stages.Count(stage => stage.hp <= Damage.totleDamage);
        GoHome();
        return new Trial(reached, stages.Count);
    }

    /// <summary>
    /// The order matters: the player joins a union first, then asks for its boss, and sets the team
    /// only once the data has arrived or the wait has run out. Setting the roles is the last step
    /// before Race expects the fight to run.
    /// </summary>
    private void AttackUnionBoss()
    {
        var boss = UnionBossProxy.GetInstance();
        UnionProxy.GetInstance().ReqQuickAddUnion();
        host.Advance(2);
        boss.ReqBossInfo();
        host.RunUntil(() => boss.UnionBossData is not null, LongestWait);
        boss.SetRoles(Team(), limitBoss: false);
    }

    // The way back from a patrol leads over the map of its chapter.
    private double? FightPatrol(int levelID)
    {
        var run = UrbanActivatingChapterProxy.GetInstance();
        // The chapter is started afresh for each level that Climb tries, and the team is saved to
        // it before the level is entered.
        run.Start(UrbanConstants.FirstChapter);
        run.SaveToRts(Team());
        Enter(levelID, Team());
        var seconds = AwaitVictory();
        host.Await(GAME_STATE_CITYWAR);
        host.Advance(1);
        host.ReturnToStreet();
        GoHome();
        return seconds;
    }

    // All steps of a raid, with whatever helps the team on the way.
    private double? Raid(int level)
    {
        var (run, seconds) = (AssaultDungeonProxy.GetInstance(), 0.0);
        // The list lives in the proxy and would otherwise still hold the team of the raid before.
        run.UIRoleIDs.Clear();
        run.UIRoleIDs.AddRange(Team(AssaultDungeonProxy.MaxRoleCount));
        run.SaveToRts();
        run.SetLevel(level);
        run.StartDungeon(isQuicklyFarm: false);
        // Relies on the game to move CurrentStep on after a won fight and to end the run after the
        // last one.
        while (run.HasStartedDungeon())
        {
            var tags = run.Data.Tags[run.CurrentStep].ToList();
            var tag = tags.Find(tag => AssaultEntry.Of(tag.Entry).IsBuff) ?? tags[0];
            // The choice is passed as a place in the step's list, so it is looked up in the same
            // copy from which the tag was picked.
            run.SetProgressStatus(run.CurrentStep, isSelected: true, tags.IndexOf(tag));
            run.AddHavedEntry(tag.Entry.ID, tag.Entry.BuffValue, tag.Entry.RingValue);
            // No team is passed, since the raid's heroes were saved to the run above.
            Enter(Rows<AssaultTag>.Get(tag.ID).LevelID, []);
            // One lost step loses the whole raid, and Climb then looks among the lower levels.
            if (AwaitVictory() is not { } taken)
            {
                GoHome();
                return null;
            }

            seconds += taken;
        }

        GoHome();
        return seconds;
    }
}
