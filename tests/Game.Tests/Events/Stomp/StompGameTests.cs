/*
 * Tests the monster stomp game, mostly by stepping its logic without screens. Start prepares the
 * activity, the shelter level and a new game, Run advances the logic in fixed frames until a
 * condition holds, and PlayOut builds a whole automatic match from the two. Logic is read from the
 * Store at each access, so it follows the latest game. The last two tests boot the full game and
 * play through its widgets instead, and the coroutine test needs no game at all.
 */
using Game.Events.Stomp;
using static Game.Events.Stomp.MonsterStompConfig;
using static Game.Events.Stomp.MonsterStompServiceLogic;

namespace Game.Tests;

public sealed class StompGameTests
{
    /// <summary>
    /// Simulated steps have this fixed length, so tap intervals, wave times and the limit in Run
    /// are counted in game time, not in real time.
    /// </summary>
    private const float Frame = 1f / 30;

    private static PurchaseEventMonsterStompProxy Store => PurchaseEventMonsterStompProxy.GetInstance();

    /// <summary>
    /// There is nothing to read here before a game has been created, so Start has to come first.
    /// </summary>
    private static MonsterStompServiceLogic Logic => Store.Game.Logic!;

    [Fact]
    public void EveryLevelIsWonByASteadyTapperWithoutItemsAndLostByAnIdler()
    {
        using var game = TestGame.Light(PurchaseEventTests.StompWeek);
        // The tapper's shelter grows with the level: levels 1 and 2 use home 1, level 3 uses 2,
        // level 6 uses 3. The idler's tap interval of 999 seconds exceeds the 300 that Run allows,
        // so it never taps.
        var outcomes = Rows<LevelItem>.All.Select(level =>
            (level.ID, Tapper: PlayOut(level.ID, home: 1 + (level.ID / 3), secondsPerTap: 0.45f), Idler: PlayOut(level.ID, 1, 999)));

        Assert.DoesNotContain(outcomes.ToList(), outcome => !outcome.Tapper || outcome.Idler);
    }

    [Fact]
    public void TheLastLevelPaysOnlyOnce()
    {
        using var game = TestGame.Light(PurchaseEventTests.StompWeek);
        var ladder = MonsterStompEvent.Current.LevelProgressProxy;
        // Wins two more times than there are levels. Those extra wins must return no items and
        // leave the ladder on its last level.
        var paid = Enumerable.Range(0, ladder.GetMaxLevel() + 2).Count(_ => MonsterStompEvent.Current.WinLevel().Items.Count > 0);

        Assert.Equal((ladder.GetMaxLevel(), ladder.GetMaxLevel(), true), (paid, ladder.CurrentLevelID, ladder.IsMaxLevel()));
    }

    [Fact]
    public void ABigWaveWaitsForACleanFieldAndThenThreeSeconds()
    {
        using var game = TestGame.Light(PurchaseEventTests.StompWeek);
        // Level 1 below names round 9, which is not in the table. The round is reported and left
        // out, and the level still runs.
        game.Expect("波次[9] 不存在");
        TableDatas.LoadCsv("purchase_event_tread_round", """
            ID,Monster_ID,Monster_Num,X,Y,Radius,Interval,CoolDown,Speed,Shuffle
            1,1,1,0,8,1,1,2,0,0
            2,1,1,0,8,1,1,3,0,0
            3,1,1,0,8,1,1,-1,0,0
            4,1,1,0,8,1,1,4,0,0
            """);
        TableDatas.LoadCsv("purchase_event_tread_level", "ID,Round_ID,Reward,Setting\n1,1&2&9&3&4,3700514,1");
        Start(level: 1);
        // The 5 equals the cooldowns 2 and 3 of the rounds that precede the one with cooldown -1.
        Assert.Equal([5f], Logic.SpawnWavesElapsed);
        Run(() => Logic.Gaming);
        var (time, starts) = (0f, new List<int>());
        while (time < 30)
        {
            // Holds whether the field was empty before the step. A start is noted only when an
            // empty field fills, so round 2, arriving while the first raider still stands, is not
            // listed.
            var raiders = Logic.Clean;
            Step();
            time += Frame;
            if (raiders && !Logic.Clean)
            {
                starts.Add((int)MathF.Round(time));
            }

            // The first two fall only after ten seconds, the others at once.
            if (time > 10 && Logic.Nearest(default, 20) is { } raider)
            {
                raider.BeHit(default, 9);
            }
        }

        // Round 1 comes after its cooldown of 2. The field is cleared just after 10, and three
        // seconds later, at 13, the big wave begins. Its raider falls at once, and round 4 follows
        // after its cooldown of 4, at 17.
        Assert.Equal([2, 13, 17], starts);
        Assert.Equal((1, true), (Logic.CurrentWaveIndex, Logic.Win));
    }

    [Fact]
    public void ItemsArePaidAtOnceAndARescueGivesLivesBack()
    {
        using var game = TestGame.Light(PurchaseEventTests.StompWeek);
        Start(level: 6);
        Run(() => Logic.Player != null);
        Give(CURRENCY_COST_BANG, 1);
        Give(CURRENCY_COST_TOWER, 1);
        Logic.Player.OnBang();
        // With no raider in reach the bang is refused and its price stays in the wallet.
        Assert.Equal((1, SkillCastStatus.Unsuitable), (Wallet.GetNumber(CURRENCY_COST_BANG), Logic.Player.CanBang()));

        Run(() => Logic.Nearest(default, 4) != null);
        Logic.Player.OnBang();
        // The price is gone and the cooldown runs as soon as the call returns, before the hit
        // shows up in the combo.
        Assert.Equal((0, SkillCastStatus.CoolDown), (Wallet.GetNumber(CURRENCY_COST_BANG), Logic.Player.CanBang()));
        Run(() => Logic.Combo > 0);
        Assert.Null(Logic.Nearest(default, 4));

        Logic.Player.RestockingAmmunition();
        // The single unit of tower currency has been used, so a second tower fails for want of
        // payment.
        Assert.Equal(SkillCastStatus.Shortage, Logic.Player.CanRestockingAmmunition());
        Run(() => Logic.Player.Tower == null);
        // Nobody taps from here on, so the raiders win and the rescue can be tested.
        Run(() => Logic.Lose);
        Logic.Rescue();
        Run(() => Logic.Gaming);
        Assert.Equal(Logic.SettingConfig!.RevivalPoint, Logic.Shelter.Hp);
    }

    [Fact]
    public void ARaiderThrownBackWalksOnAndOneThatIsToppledDoesNot()
    {
        using var game = TestGame.Light(PurchaseEventTests.StompWeek);
        Start(level: 6);
        Run(() => Logic.Nearest(default, 6) != null);
        var raider = Logic.Nearest(default, 6)!;
        // Positions are measured from the origin, so a longer vector means thrown back, and one
        // shorter than this value means the raider has walked on past where it stood.
        var distance = raider.CurrentPosition.Length();
        raider.BeDizziness(2);
        raider.BeRepel(0);
        Run(() => raider.CurrentPosition.Length() > distance + 0.7f);
        Run(() => raider.CurrentPosition.Length() < distance);

        raider.BeHit(raider.CurrentPosition, 99);
        Assert.False(raider.CanBeHit);
        // A second hit on a toppled raider must change nothing. The combo is still 0 here and
        // rises in a later step, to exactly 1 for the two hits.
        raider.BeHit(default, 99);
        Assert.Equal((0, 0), (raider.Hp, Logic.Combo));
        Run(() => Logic.Combo == 1);
    }

    [Fact]
    public void AStackedRoutineSweepsAwayWhatWeighsAsMuch()
    {
        var (stack, steps) = (new CoroutineHelper(), new List<int>());
        stack.Push(Note(0, 9), 0);
        stack.Push(Note(2, 9), 2);
        // Weight 1 removes the waiting routine of weight 2 but keeps the one of weight 0. Five
        // updates then give two notes of 1, one update in which that routine ends, and two notes
        // of 0.
        stack.Push(Note(1, 2), 1);
        for (var i = 0; i < 5; i++)
        {
            stack.Update();
        }

        Assert.Equal([1, 1, 0, 0], steps);

        // As an iterator it runs only when it is advanced, so the list shows which routine each
        // update moved.
        System.Collections.IEnumerator Note(int name, int times)
        {
            for (; times > 0; times--)
            {
                steps.Add(name);
                yield return null;
            }
        }
    }

    [Fact]
    public void AnUnknownLevelLeadsBackAndAnOldRecordIsMadeAnew()
    {
        using var game = TestGame.Light(PurchaseEventTests.StompWeek);
        game.Expect("关卡数据错误", "关卡ID[99] 不存在");
        var isSentBack = false;
        MSG_GAMESTATE_TRANS_2_LEVEL.Listen(SingletonManager.GameScope, () => isSentBack = true);
        // This leftover record must not survive the failed start: it is replaced by a fresh one
        // with game 1 and level 0.
        Store.Data.CurrentGame = new RTSPurchaseEventMonsterStompGame { GameID = 3, LevelID = 7 };
        Store.Game.NewGame(99);
        Run(() => isSentBack);

        Assert.Equal((1, 0), (Store.Data.CurrentGame.GameID, Store.Data.CurrentGame.LevelID));

        var saver = new MonsterStompServiceSave(Store);
        // An enemy with ID 4 leaves slot 1 free, so the search must return 1 and not continue
        // after the highest ID.
        Store.Data.CurrentGame.EnemyList.Add(new RTSPurchaseEventMonsterStompEnemy { ID = 4 });
        saver.RefreshEnemySaveSlot();
        Assert.Equal(1, saver.IdelEnemySaveSlot);
    }

    [Fact]
    public void ALevelIsPlayedFromTheMainScreenAndLeadsBackToItsMap()
    {
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek);
        foreach (var button in (string[])[nameof(UIMonsterStompEntryView), "Play", "Start"])
        {
            game.Tap(button);
            game.Play(1);
        }

        game.Until(() => Logic.Gaming, "the first wave");
        while (!Logic.Win && !Logic.Lose)
        {
            // Aims at the nearest raider within 7, or at the origin when none is that close.
            game.Host.Tap(Logic.Scene.PointOf(Logic.Nearest(default, 7)?.CurrentPosition ?? default));
            game.Play(0.3);
            // The sprites must stay sorted by the lower end of their rectangles, Max.Y, while the
            // raiders move, so this is checked after each tap.
            var feet = Logic.Scene.Standing.Children.Select(sprite => ((Widget)sprite).WorldRect.Max.Y);
            Assert.Equal(feet.Order(), feet);
        }

        // The falling curtain keeps the second tap from leaving the game that the first one starts.
        game.Play(1);
        game.Tap("Next");
        game.Play(0.1);
        game.Host.Tap(game.Host.Require<Widget>("Leave").WorldRect.Center);
        game.Play(2);
        Assert.Equal((2, true), (Logic.LevelID, game.IsShown(nameof(UIMonsterStompGameMainView))));
        Assert.True(Store.UpgradeShelter());

        game.Tap("UIMonsterStompGameMainView/Close");
        game.Play(0.5);
        // Asking to leave pauses the game, and only the confirmation leads back to the map.
        Assert.True(Logic.Pause);
        game.Tap("Confirm");
        game.UntilState(GameConstants.GAME_STATE_LEVEL);
        game.Until(() => game.IsShown(nameof(UIMonsterStompSelectView)));
    }

    [Fact]
    public void ADefeatUnderABusyFingerStillOffersItsRescue()
    {
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek);
        game.TapInTurn(nameof(UIMonsterStompEntryView), "Play", "Start");
        game.Until(() => Logic.Gaming, "the first wave");
        // The button is fetched once in advance. Whether it is active in the tree later tells the
        // loop that the defeat screen is up.
        var leave = UIManager.GetInstance().GetPanelView(nameof(UIMonsterStompGameMainView))!.Root!.Require<Button>("Leave");
        var tapsAfterDefeat = 0;
        // Taps alternate 50 to the right and left of the button's centre. The loop ends after ten
        // taps made with the button showing, and none of them may have left the game.
        for (var side = 50; tapsAfterDefeat < 10; side = -side)
        {
            Assert.Equal(GameConstants.GAME_STATE_PURCHASE_EVENT_MONSTER_STOMP, game.StateId);
            game.Host.TapHastily(leave.WorldRect.Center + new Vector2(side, 0));
            game.Play(0.15);
            tapsAfterDefeat += leave.ActiveInTree ? 1 : 0;
        }

        Assert.True(Logic.Lose);
        game.WatchVideo("Rescue");
        game.Until(() => Logic.Gaming, "the rescue");
    }

    /// <summary>
    /// Needs a running purchase activity, which the stomp week supplies, and sets the shelter level
    /// before the new game is created.
    /// </summary>
    private static void Start(int level, int home = 1)
    {
        Store.Data.Id = ActivityTimeProxy.GetInstance().GetCurrentActivity(ActivityTimeProxy.ActivityType.Purchase)!.id;
        Store.SetShelterLevel(home);
        Store.Game.NewGame(level);
    }

    private static void Step() => Store.Game.Update(Frame);

    /// <summary>
    /// The condition is checked before the first step, so one that already holds costs no game
    /// time. After 300 game seconds the test fails instead of looping forever.
    /// </summary>
    private static void Run(Func<bool> until)
    {
        for (var time = 0f; !until(); time += Frame)
        {
            Assert.True(time < 300, "The game went on and on.");
            Step();
        }
    }

    private static bool PlayOut(int level, int home, float secondsPerTap)
    {
        Start(level, home);
        var sinceTap = 0f;
        // Run calls this condition once per frame, which makes it a clock as well. At 0.45 seconds
        // a tap falls due on the 14th frame. If no raider is within 7, the time keeps adding up
        // and the tap comes as soon as one is.
        Run(() =>
        {
            if ((sinceTap += Frame) >= secondsPerTap && Logic.Nearest(default, 7) is { } enemy)
            {
                sinceTap = 0;
                Logic.Player.OnStomp(enemy.CurrentPosition);
            }

            return Logic.Win || Logic.Lose;
        });
        return Logic.Win;
    }
}
