using Game.Events.Stomp;
using static Game.Events.Stomp.MonsterStompConfig;
using static Game.Events.Stomp.MonsterStompPlayer;

namespace Game.Tests;

public sealed class StompGameTests
{
    private const float Frame = 1f / 30;

    [Fact]
    public void EveryLevelIsWonByASteadyTapperWithoutItemsAndLostByAnIdler()
    {
        using var game = TestGame.Light();
        var outcomes = Rows<LevelItem>.All.Select(level =>
            (level.ID, Tapper: PlayOut(Start(level.ID, home: 1 + (level.ID / 3)), secondsPerTap: 0.45f),
                Idler: PlayOut(Start(level.ID), 999)));

        Assert.DoesNotContain(outcomes.ToList(), outcome => !outcome.Tapper || outcome.Idler);
    }

    [Fact]
    public void TheLastLevelPaysOnlyOnce()
    {
        using var game = TestGame.Light();
        var ladder = MonsterStompEvent.Current.Levels;
        var paid = Enumerable.Range(0, ladder.MaxLevel + 2).Count(_ => ladder.ToNextLevel().Items.Count > 0);

        Assert.Equal((ladder.MaxLevel, ladder.MaxLevel, true), (paid, ladder.CurrentLevelID, ladder.IsMaxLevel));
    }

    [Fact]
    public void ABigWaveWaitsForACleanFieldAndThenThreeSeconds()
    {
        using var game = TestGame.Light();
        RoundItem Round(float coolDown) => new(0, [1], [1], 0, 8, 1, 1, coolDown, 1, 0);
        var waves = new MonsterStompWaves([Round(2), Round(3), Round(-1), Round(4)]);
        var (time, starts) = (0f, new List<int>());
        waves.Released.Add(_ => starts.Add((int)MathF.Round(time)));

        for (; time < 30; time += Frame)
        {
            waves.Update(Frame, Frame, hasEnemies: time < 10);
        }

        Assert.Equal([2, 5, 13, 17], starts);
        Assert.Equal((true, 1f), (waves.IsOver, waves.Progress));
    }

    [Fact]
    public void ItemsArePaidAtOnceAndARescueGivesLivesBack()
    {
        using var game = TestGame.Light();
        var logic = Start(level: 6);
        Give(CURRENCY_COST_BANG, 1);
        Give(CURRENCY_COST_TOWER, 1);
        logic.Player.Use(CURRENCY_COST_BANG);
        Assert.Equal(1, Wallet.GetNumber(CURRENCY_COST_BANG));

        Run(logic, () => logic.Nearest(4) != null);
        logic.Player.Use(CURRENCY_COST_BANG);
        Assert.Equal((0, SkillCastStatus.CoolDown), (Wallet.GetNumber(CURRENCY_COST_BANG), logic.Player.CanUse(CURRENCY_COST_BANG)));
        Run(logic, () => logic.Combo > 0);
        Assert.Null(logic.Nearest(4));

        logic.Player.Use(CURRENCY_COST_TOWER);
        Assert.Equal(SkillCastStatus.Shortage, logic.Player.CanUse(CURRENCY_COST_TOWER));
        Run(logic, () => logic.Shelter.AmmunitionCount == 0);
        Run(logic, () => logic.Lose);
        logic.Rescue();
        Run(logic, () => logic.Gaming);
        Assert.Equal(logic.Setting.RevivalPoint, logic.Shelter.Hp);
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

        var (logic, board) = (MonsterStompGame.GetInstance().Logic!, game.Host.Require<StompBoard>("Board"));
        while (!logic.Win && !logic.Lose)
        {
            game.Host.Tap(board.PointOf(logic.Nearest(7)?.Position ?? default));
            game.Play(0.3);
        }

        game.Play(1);
        game.Tap("Next");
        game.Play(2);
        Assert.Equal((2, true), (MonsterStompGame.GetInstance().Logic!.LevelID, game.IsShown(nameof(UIMonsterStompGameMainView))));
        Assert.True(PurchaseEventMonsterStompProxy.GetInstance().UpgradeShelter());

        game.Tap("UIMonsterStompGameMainView/Close");
        game.Play(0.5);
        Assert.True(MonsterStompGame.GetInstance().Logic!.Pause);
        game.Tap("Confirm");
        game.UntilState(GameConstants.GAME_STATE_LEVEL);
        game.Until(() => game.IsShown(nameof(UIMonsterStompSelectView)));
    }

    private static MonsterStompServiceLogic Start(int level, int home = 1) => new(Rows<LevelItem>.Get(level), Rows<HomeItem>.Get(home));

    private static void Run(MonsterStompServiceLogic logic, Func<bool> until)
    {
        for (var time = 0f; !until(); time += Frame)
        {
            Assert.True(time < 300, "The game went on and on.");
            logic.Update(Frame);
        }
    }

    private static bool PlayOut(MonsterStompServiceLogic logic, float secondsPerTap)
    {
        var sinceTap = 0f;
        Run(logic, () =>
        {
            if ((sinceTap += Frame) >= secondsPerTap && logic.Nearest(7) is { } enemy)
            {
                sinceTap = 0;
                logic.Player.Stomp(enemy.Position);
            }

            return logic.Win || logic.Lose;
        });
        return logic.Win;
    }
}
