/*
 * Plays the city war mode through its real views: the tests tap named controls and map cells, let
 * game time run, and compare what the run, the map and the open panels then hold.
 * EnterFirstChapter walks through the menus until chapter 101 is running; Fight and TapCell need a
 * map that is already open. Fight returns while the battle is still going on, so its callers wait
 * for GAME_STATE_CITYWAR themselves. Run, Map and Leader are looked up again at each read, which
 * lets the same names be used after a restart.
 */
using Game.Debug;
using Game.Modes.Urban;
using static Game.Config.GameConstants;
using static Game.Modes.Urban.UrbanItemLogicType;

namespace Game.Tests;

public sealed class CityWarPlayTests : LevelTest
{
    /// <summary>
    /// The lost battle test needs a buff whose parameters do not sum to zero, or the bonus could
    /// not be seen to end.
    /// </summary>
    private const int PowerPie = 13;

    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    /// <summary>
    /// Use it while the map is open: the null of a missing visit is merely silenced here, so a
    /// later member access would throw.
    /// </summary>
    private static CityWarSystem Map => CityWarScene.GetInstance().Visit!;

    private static int Leader => Player.GetInstance().CurrentRoleID;

    [Fact]
    public void ANewcomerWalksToAPatrolBeatsItAndFindsEverythingAgainAfterARestart()
    {
        EnterFirstChapter();
        var patrol = Find(NormalMonster).Pos;
        // Tapped from the start, the patrol leaves the hero where he stands. After the step to (1,
        // 7) the same tap leads to the panel with Use.
        TapCell(patrol);
        Assert.Equal(Map.Config.roleStartCoord, Run.GetRolePos());

        TapCell(new(1, 7));
        TapCell(patrol);
        Tap("Use", "Enter");
        Assert.Equal(GAME_STATE_CITYWAR, Game.StateId);
        Tap($"Cards/{Leader}", "Enter");
        Assert.True(Views.PanelIsOpen(nameof(UIUrbanRunningView)));
        Game.Until(() => Game.StateId == GAME_STATE_CITYWAR, "the way back", 120);
        Game.Play(1);
        // The cell of the beaten patrol is tapped once more to reach the choice of buffs. After
        // the restart the test expects one chosen buff and nothing on that cell.
        TapCell(patrol);
        Tap("Buff1", "Choose");
        // The position comes from the run before the restart and is compared with the hero on the
        // rebuilt map afterwards, so a place that is saved but not applied to the map fails too.
        var (stand, cloud) = (Run.GetRolePos(), Map.Config.cells.Count(cell => Map.Fog.IsNebulaCovered(cell.coord)));

        Game.Restart();
        Views.Open<UIUrbanChapterInfoView>(new UIUrbanChapterInfoModel(101, isInChapter: false));
        Game.Play(1);
        Tap("UIUrbanChapterInfoView/Continue");

        Assert.Equal((stand, cloud), (Map.role.Cell, Map.Config.cells.Count(cell => Map.Fog.IsNebulaCovered(cell.coord))));
        Assert.Null(Map.itemManager.At(patrol));
        Assert.Single(Run.ChosenBuffs());
        Assert.False(Views.PanelIsOpen(nameof(UIUrbanFirstEnterView)));
    }

    [Fact]
    public void ALostBattleCostsItsHeroesUntilTheyAreRevivedAndItsBuffsEndWithIt()
    {
        const int Second = 107;
        EnterFirstChapter();
        RoleProxy.GetInstance().AddOneRole(Second, notify: false);
        Run.AddBuff(PowerPie);
        var (boss, team) = (Find(SpecilMonster).ID, new List<int> { Leader, Second });
        Fight(team);
        // Without this check the zero after the defeat would prove nothing, as the buff might not
        // have worked at all.
        Assert.False(AttackBonus().IsZero);

        Game.Until(
            () =>
            {
                // Repeated at each poll, because the hero's sprite may not exist yet when the wait
                // begins; until it does, the null-conditional assignment does nothing.
                GameServer.GetInstance().SlimeProtagonist?.CurRoleSprite?.Hp = -1f;
                return Game.StateId == GAME_STATE_CITYWAR;
            },
            "the defeat");
        Game.Play(4);

        Assert.True(Views.PanelIsOpen(nameof(UIChallengeFailedView)));
        Assert.Equal(team, Run.GetDeadRoleIDs());
        Assert.Empty(Run.GetRoleIds());
        Assert.NotNull(Map.itemManager.GetItem(boss));
        Assert.True(AttackBonus().IsZero);

        Views.Close<UIChallengeFailedView>();
        Game.Play(1);
        Tap("Roles");
        Game.WatchVideo("Revive");
        // One of the two dead heroes is back, so one is left, and one revival by video has been
        // counted.
        Assert.Equal((1, 1), (Run.GetDeadRoleIDs().Count, Run.GetRebornAdTimes()));

        // The day's plays of this film are used up straight in the proxy, which spares the test
        // from watching each video.
        var film = BaseConfig.Int(362);
        while (!AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(film))
        {
            AdProxy.GetInstance().PlayAdOnceTime(film);
        }

        Tap("Roles", "Roles");
        Assert.False(Game.Host.Require<Button>("Revive").Interactable);
        // Nothing is tapped after the skip, so the open view has to notice the new day by itself
        // and enable the button again.
        Game.Skip(TimeSpan.FromSeconds(TimeHelper.SecondsToNewDay));
        Game.Play(1.5);
        Assert.True(Game.Host.Require<Button>("Revive").Interactable);

        // Single also demands that exactly one entry exists, before the defeat as well as after
        // it, when its sum has to be zero.
        static OperationData AttackBonus() => SystemsManager.GetInstance().urbanBuffSystem.ParametersDic.Values.Single().AllParametersSum();
    }

    /// <summary>
    /// Chapter 101 is still running when Start is tapped for 102, so a confirmation opens. Enter
    /// must neither accept nor close it: the old run goes on and the question stays on the screen.
    /// </summary>
    [Fact]
    public void TheEnterKeyDoesNotEndTheRunInAnotherTown()
    {
        EnterFirstChapter();
        Tap("UICityWarMainView/Close");
        Views.Open<UIUrbanChapterInfoView>(new UIUrbanChapterInfoModel(102, isInChapter: false));
        Game.Play(1);
        Tap("UIUrbanChapterInfoView/Start");
        Game.Play(2);
        Game.Host.Press(Key.Enter);
        Assert.True(Run.IsRunning(101) && Game.IsShown(nameof(UIInfoConfirmView)));
    }

    /// <summary>
    /// Unlike the test of the other towns, this one does not call OwnEverything, so the leader has
    /// to win with what EnterFirstChapter leaves the player.
    /// </summary>
    [Fact]
    public void TheFirstBossIsBeatenByAPlayerWhoHasJustUnlockedTheTowns()
    {
        EnterFirstChapter();
        var boss = Find(SpecilMonster).ID;

        Fight([Leader]);
        Game.Until(() => Game.StateId == GAME_STATE_CITYWAR, "the way back", 180);

        Assert.Null(Map.itemManager.GetItem(boss));
    }

    [Theory]
    [InlineData(102)]
    [InlineData(103)]
    [InlineData(104)]
    [InlineData(105)]
    [InlineData(106)]
    [InlineData(107)]
    [InlineData(108)]
    public void ABattleInEveryTownIsFoughtAndWonFromItsMap(int chapterID)
    {
        Game.OwnEverything();
        Run.Start(chapterID);
        MSG_GAMESTATE_GOTO_CITYWAR.Post();
        Game.UntilState(GAME_STATE_CITYWAR);
        Game.Play(1);
        // Uncovers the surroundings of the hero, so that the path searches below can get through
        // to the monsters.
        Map.Fog.ExpoloreRegion(Map.role.Cell, 30);
        // The path condition applies to both monster types, since the "or" belongs to the pattern.
        // MaxBy then takes the highest type value among those within reach; with none it gives
        // null, and the next use of boss throws.
        var boss = Map.itemManager.GetItems()
            .Where(item => item.Type is NormalMonster or SpecilMonster && Map.FindPath(item.Pos, [])).MaxBy(item => item.Type)!;
        // Standing on a reachable neighbour of the monster keeps the walk after the tap short.
        Map.role.PlaceOn(HexGridUtility.GetNeighbors(boss.Pos).First(cell => Map.FindPath(cell, [])));
        Game.Play(0.1);
        TapCell(boss.Pos);
        Tap("Use", $"Cards/{Leader}", "Enter");
        Assert.Equal(LEVEL_TYPE_CITYWAR, LevelCatalogue.TypeOf(Helper.CurrentEpisodeID));
        Game.Until(() => Game.StateId == GAME_STATE_CITYWAR, "the way back", 180);
        Game.Play(1);

        Assert.Null(Map.itemManager.GetItem(boss.ID));
    }

    /// <summary>
    /// Giving up is no defeat: the item count stays the same, no hero dies and no failure view
    /// opens. Leaving the map then has to bring back a main level that can still be won.
    /// </summary>
    [Fact]
    public void GivingUpChangesNothingAndTheStreetGoesOnAfterTheMapIsLeft()
    {
        EnterFirstChapter();
        var items = Map.itemManager.GetItems().Count;
        Fight([Leader]);

        Tap("Exit", "Confirm");

        Assert.Equal((items, 0), (Map.itemManager.GetItems().Count, Run.GetDeadRoleIDs().Count));
        Assert.False(Views.PanelIsOpen(nameof(UIChallengeFailedView)));
        Tap("UICityWarMainView/Close", "UIUrbanChapterListView/Close");
        Assert.Equal(LEVEL_TYPE_MAIN, LevelCatalogue.TypeOf(Helper.CurrentEpisodeID));
        UntilNextLevel(winning: true);
    }

    [Fact]
    public void ACompletedChapterLeadsToItsPackagesWhoseLimitsTheServerKeeps()
    {
        var shop = CityWarChapterPackageSystem.GetInstance;
        var packages = CityWarChapterPackageSystem.PackagesOf(101).ToList();
        EnterFirstChapter();
        // Removing the other goals leaves the big treasure as the last one, so using it completes
        // the chapter. FindAll builds a list of its own, which Dying cannot disturb during the
        // loop.
        Map.itemManager.GetItems().FindAll(item => item.IsGoal && item.Type != BigTreasure).ForEach(item => item.Dying());
        Find(BigTreasure).Use();
        Game.Play(4);
        Assert.False(Views.PanelIsOpen(nameof(UIInfoView)));
        // The chapter's UIInfoView has to wait until the reward view is closed, which Escape does
        // here.
        Game.Host.Press(Key.Escape);
        Game.Play(1);
        Assert.Equal((false, true), (Views.PanelIsOpen(nameof(UIInfoDropRewardView)), Views.PanelIsOpen(nameof(UIInfoView))));
        Tap("Confirm");
        // The purchases succeed while their reports fail with 500, so the receipts pile up in
        // UnreportedPackages.
        Game.Network.Overrides["addwarshopbuy"] = TestNetwork.Reply("", 500);
        Game.Allow("addwarshopbuy");
        foreach (var package in packages.Take(2))
        {
            Tap($"Package{package.id}/Take");
            PlayMoneyTill.GetInstance().Pay();
            Game.Play(1);
            Views.Close<UIInfoDropRewardView>();
            Game.Play(1);
            Tap("UIUrbanChapterListView/Shop");
        }

        // One purchase each of the first two packages takes their limits from 1 to 0 and from 2 to
        // 1; the third stays at 2.
        Assert.Equal([0, 1, 2], packages.Select(shop().TimesLeft));

        // Neither a receipt that the server refuses nor one of a package that has been taken away holds up the others.
        var unreported = UrbanChapterListProxy.GetInstance().Data.UnreportedPackages;
        unreported.Add(1, 99999);
        Game.Network.Overrides["addwarshopbuy"] = server =>
            Game.Network.Sent["addwarshopbuy"].Contains($"productId={packages[0].id}") ? TestNetwork.Reply("", 400)(server) : server();
        Game.Play(20);
        // The refused receipt is kept for another try, while that of the second package and the
        // one for 99999 have left the list.
        Assert.Equal([packages[0].id], unreported.Values());

        Game.Network.Overrides.Clear();
        Game.Restart();
        Game.Play(1);
        Assert.Empty(UrbanChapterListProxy.GetInstance().Data.UnreportedPackages);
        Assert.Equal([0, 1, 2], packages.Select(shop().TimesLeft));
        Assert.False(shop().redpointValue);

        // Seven days later the second package is back at 2, but the first stays at 0, so its limit
        // is not renewed with the week.
        Game.Restart(TimeSpan.FromDays(7));
        Game.Play(1);
        Assert.Equal([0, 2, 2], packages.Select(shop().TimesLeft));
        Assert.True(shop().redpointValue);
    }

    /// <summary>
    /// Throws when the map holds no item of the type, so a test stops here rather than at a later
    /// null.
    /// </summary>
    private static UrbanItem Find(int type) => Map.itemManager.GetItems().First(item => item.Type == type);

    /// <summary>
    /// On the way it checks that chapter 102 offers no Start while 101 is unfinished.
    /// </summary>
    private void EnterFirstChapter()
    {
        FastForward.PastLevel(116);
        Game.Play(1);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.UrbanChapters);
        Game.Play(1);
        Tap("Chapter102");
        Assert.False(Game.IsShown("Start"));
        Tap("Chapter101", "Start", "Go");
    }

    /// <summary>
    /// The team is saved before the monster is used, so Enter can be tapped without choosing cards.
    /// Use is called on the item directly, which spares the walk.
    /// </summary>
    private void Fight(List<int> team)
    {
        Run.SaveToRts(team);
        Find(SpecilMonster).Use();
        Game.Play(1);
        Tap("Enter");
    }

    /// <summary>
    /// If the tap starts no walk, the wait ends at once. The extra second gives the view of the
    /// reached cell time to open.
    /// </summary>
    private void TapCell(HexCell cell)
    {
        Game.Host.Tap(Game.Host.Require<CityWarBoard>("Board").PointOf(cell));
        Game.Until(() => !Map.role.IsMoving, "the end of the walk");
        Game.Play(1);
    }
}
