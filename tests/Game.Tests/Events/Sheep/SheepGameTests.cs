using Game.Events.Sheep;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class SheepGameTests
{
    private static SheepEvent Event => SheepEvent.Current;

    [Fact]
    public void EveryHeapCanBeClearedWithoutProps()
    {
        using var game = TestGame.Light();
        Assert.All(Rows<SheepLevelConfig>.All, config =>
        {
            var level = SheepProxy.GetInstance().CreateLevelData(config);
            Assert.All(config.Blocks.Index(), block => Assert.NotNull(level.Select(block.Index)));
            Assert.True(level.IsWin);
            Assert.Empty(level.Selects);
        });
    }

    [Theory]
    [InlineData("2 3 1", "1 2 2", true)]
    [InlineData("2 3 1", "3 3 2", false)]
    [InlineData("2 3 0", "3 4 3", true)]
    [InlineData("2 3 0", "1 3 1", false)]
    [InlineData("2 3 0", "2 3 2", true)]
    [InlineData("2 3 0", "3 3 2", false)]
    public void ACardIsCoveredByThoseThatOverlapItFromAbove(string lower, string upper, bool isCovered)
    {
        using var game = TestGame.Light();
        var level = SheepProxy.GetInstance().CreateLevelData(new SheepLevelConfig(99, [$"{lower} 1", $"{upper} 1"]));

        Assert.Equal((isCovered, false), (level.IsDark(0), level.IsDark(1)));
        Assert.Equal(isCovered, level.Select(0) == null);
    }

    [Fact]
    public void KindsGatherInTheTrayAndUndoReachesBackToTheLastMatch()
    {
        using var game = TestGame.Light();
        var level = Flat([1, 2, 1, 1, 2, 2], taken: 3);
        Assert.Equal([1, 1, 2], level.Selects);
        Assert.Equal(2, level.Revoke()!.BlockIndex);
        Assert.Equal(new SheepMove(2, 1, false), level.Select(2));
        Assert.Equal(new SheepMove(3, 2, true), level.Select(3));
        Assert.Equal([2], level.Selects);
        Assert.Null(level.Revoke());
    }

    [Theory]
    [InlineData(new int[0], 3)]
    [InlineData(new[] { 1, 2, 3, 4, 5 }, 2)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 5 }, 1)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6 }, 0)]
    public void AHintCompletesAMatchWhenTheTrayHasRoom(int[] tray, int moves)
    {
        using var game = TestGame.Light();
        var hint = Flat([.. tray, 1, 1, 1, 5, 5, 5], tray.Length).Hint();

        Assert.Equal((moves, moves > 0), (hint.Count, hint.LastOrDefault().IsMatch));
    }

    [Fact]
    public void AShuffleKeepsBlocksAndKindsAndUncoversAMatch()
    {
        using var game = TestGame.Light();
        var level = SheepProxy.GetInstance().CreateLevelData(Rows<SheepLevelConfig>.All[^1]);
        level.Select(0);
        int[] Sorted(Func<RTSSheepCard, int> part) => [.. level.Cards.Select(part).Order()];
        var (blocks, kinds) = (Sorted(card => card.BlockIndex), Sorted(card => card.Value));

        level.Shuffle();

        Assert.Equal(blocks, Sorted(card => card.BlockIndex));
        Assert.Equal(kinds, Sorted(card => card.Value));
        Assert.Contains(level.Cards.Where(card => !level.IsDark(card.BlockIndex)).CountBy(card => card.Value), kind => kind.Value >= 3);
    }

    [Fact]
    public void AHeapSurvivesARestartAndItsWinIsPaidWithTheLastMove()
    {
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek.AddDays(7));
        Enter(game);
        game.TapInTurn("Card0", "Card1");
        var tray = SheepSystem.GetInstance().Level!.Selects.ToList();

        game.Restart();
        PurchaseEventTests.ClearStreet(game);
        Enter(game);
        var level = SheepSystem.GetInstance().Level!;
        Assert.Equal(tray, level.Selects);
        Give(CURRENCY_TYPE_BLUE_DIAMOND, 10);
        game.TapInTurn("Prop1051", "Buy", "Prop1051");
        Assert.Equal((1, 0), (level.Selects.Count(), Wallet.GetNumber(CURRENCY_TYPE_SHEEP_REVOKE)));

        game.TapInTurn([.. Enumerable.Range(1, level.Config.Blocks.Count - 2).Select(block => $"Card{block}")]);
        game.Tap($"Card{level.Config.Blocks.Count - 1}");
        Assert.Equal((2, true), (Event.CurrentLevel, Event.HasCoins));

        game.Play(1.5);
        game.TapInTurn("Continue", "Start");
        game.Play(1);
        Assert.Equal(2, SheepSystem.GetInstance().Level!.Config.ID);
        game.TapInTurn("UISheepMainView/Close", "Exit", "UIPurchaseEventSheepSelectView/Close");
        Assert.Equal((GAME_STATE_LEVEL, true), (game.StateId, game.IsShown(nameof(UIPurchaseEventSheepMainView))));

        while (Event.CanPlay)
        {
            Event.Win();
        }

        Assert.InRange(Event.WaitSeconds, 1, TimeHelper.SecondsPerDay / 2);
    }

    [Fact]
    public void GivingUpInTheScheduledActivityFallsBackToASavePointAndStaminaReturns()
    {
        using var game = TestGame.Boot(PurchaseEventTests.StompWeek.AddDays(1));
        var store = SheepLevelSelectProxy.GetInstance();
        game.Until(() => store.Running != null, "the activity");
        store.GiveUp();
        Assert.Equal(1, store.CurrentLevel);

        Assert.All(Enumerable.Range(1, 7), _ => Assert.NotEmpty(store.Win().Items));
        store.GiveUp();
        Assert.Equal((6, 3), (store.CurrentLevel, Wallet.GetNumber(CURRENCY_TYPE_SHEEP_PHYSICAL)));
        Assert.Empty(store.Win().Items);
        Assert.Equal([true, false, false], ((int[])[3, 3, 9]).Select(level => store.OpenBox(level).Items.Count > 0));

        game.Skip(TimeSpan.FromMinutes(45));
        game.Play(2);
        Assert.Equal(4, Wallet.GetNumber(CURRENCY_TYPE_SHEEP_PHYSICAL));
    }

    private static void Enter(TestGame game)
    {
        game.TapInTurn(nameof(UIPurchaseEventSheepEntryView), "Play", "Start");
        game.Play(1);
    }

    private static SheepLevelData Flat(int[] kinds, int taken)
    {
        var level = SheepProxy.GetInstance().CreateLevelData(new SheepLevelConfig(99, [.. kinds.Select((kind, x) => $"{x} 0 0 {kind}")]));
        Assert.All(Enumerable.Range(0, taken), block => Assert.NotNull(level.Select(block)));
        return level;
    }
}
