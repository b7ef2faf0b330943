/*
 * Tests the sheep card game at three levels: the rules of a heap of cards, its play through the
 * views of the purchase event, and the separately scheduled activity with its levels and stamina.
 * Rule tests build small heaps with Heap or Flat, or load real ones with Read, and call
 * SheepLevelData directly. View tests boot a game in a sheep week and use Enter to start a level.
 * A card is named by its block index, its position in the heap's list, and Select returns null
 * when the card cannot be taken.
 */
using System.Text.Json;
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
        Assert.All(TableDatas.GetRows("sheep_level"), row =>
        {
            var level = SheepProxy.GetInstance().CreateLevelData(Read(row.IntID));
            // Taking the cards in the order of the list is itself a solution, so a refused card
            // means that a level's data is out of order.
            Assert.All(Enumerable.Range(0, level.Config.cards.Count), block => Assert.NotNull(level.Select(block)));
            Assert.True(level.IsWin());
            Assert.Empty(level.GetAllSelects());
        });
    }

    /// <summary>
    /// The cases fit a grid whose odd floors lie half a card back in x and y. Thus 2 3 on floor 1
    /// sits at 1.5 2.5 and is overlapped by 1 2 on floor 2, but not by 3 3. Floors of equal parity
    /// overlap only at the same x and y, even with a floor between them.
    /// </summary>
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
        // The lower card becomes block 0 and the upper block 1; both get kind 1, which has no
        // bearing on covering.
        var level = SheepProxy.GetInstance().CreateLevelData(Heap($"{lower} 1", $"{upper} 1"));

        Assert.Equal((isCovered, false), (level.IsDark(0), level.IsDark(1)));
        Assert.Equal(isCovered, level.Select(0) == null);
    }

    [Fact]
    public void KindsGatherInTheTrayAndUndoReachesBackToTheLastMatch()
    {
        using var game = TestGame.Light();
        // The tray starts as 1 1 2 rather than in the order taken. After the undo, block 2 returns
        // to position 1, beside its kind and ahead of the 2. Block 3 then completes the three 1s,
        // which leave the tray, and nothing before that match can be undone.
        var level = Flat([1, 2, 1, 1, 2, 2], taken: 3);
        Assert.Equal([1, 1, 2], level.GetAllSelects());
        Assert.Equal(2, level.Revoke()!.BlockIndex);
        Assert.Equal(new SheepMove(2, 1, false), level.Select(2));
        Assert.Equal(new SheepMove(3, 2, true), level.Select(3));
        Assert.Equal([2], level.GetAllSelects());
        Assert.Null(level.Revoke());
    }

    /// <summary>
    /// The cases fit a tray of seven. Five cards with one 1 need two more and just reach seven; six
    /// with a pair of 5s need one; six different kinds would need two and get no hint.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 3)]
    [InlineData(new[] { 1, 2, 3, 4, 5 }, 2)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 5 }, 1)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6 }, 0)]
    public void AHintCompletesAMatchWhenTheTrayHasRoom(int[] tray, int moves)
    {
        using var game = TestGame.Light();
        var hint = Flat([.. tray, 1, 1, 1, 5, 5, 5], tray.Length).Hint();

        // For an empty hint LastOrDefault gives a default move, whose IsMatch is false.
        Assert.Equal((moves, moves > 0), (hint.Count, hint.LastOrDefault().IsMatch));
    }

    [Fact]
    public void AShuffleKeepsBlocksAndKindsAndUncoversAMatch()
    {
        using var game = TestGame.Light();
        var level = SheepProxy.GetInstance().CreateLevelData(Read(18));
        level.Select(0);
        int[] Sorted(Func<RTSSheepCard, int> part) => [.. level.GetAllCards().Select(part).Order()];
        // Sorted returns finished arrays, so these hold the state before the shuffle and are not
        // changed by it.
        var (blocks, kinds) = (Sorted(card => card.BlockIndex), Sorted(card => card.Value));

        level.Shuffle();

        Assert.Equal(blocks, Sorted(card => card.BlockIndex));
        Assert.Equal(kinds, Sorted(card => card.Value));
        var uncovered = level.GetAllCards().Where(card => !level.IsDark(card.BlockIndex));
        // CountBy pairs each kind with its number of uncovered cards, so at least one kind must
        // have three within reach.
        Assert.Contains(uncovered.CountBy(card => card.Value), kind => kind.Value >= 3);
    }

    [Fact]
    public void AHeapSurvivesARestartAndItsWinIsPaidWithTheLastMove()
    {
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek.AddDays(7));
        Enter(game);
        game.TapInTurn("Card0", "Card1");
        // Copied into a list, because the comparison comes after the restart, when another level
        // object is in use.
        var tray = SheepSystem.GetInstance().levelData!.GetAllSelects().ToList();

        game.Restart();
        PurchaseEventTests.ClearStreet(game);
        Enter(game);
        var level = SheepSystem.GetInstance().levelData!;
        Assert.Equal(tray, level.GetAllSelects());
        Give(CURRENCY_TYPE_BLUE_DIAMOND, 10);
        // The first tap finds no undo in stock and leads to the purchase, the second uses it:
        // block 1 goes back to the heap and one card stays in the tray.
        game.TapInTurn("Prop1051", "Buy", "Prop1051");
        Assert.Equal((1, 0), (level.GetAllSelects().Count(), Wallet.GetNumber(CURRENCY_TYPE_SHEEP_REVOKE)));

        // Runs from block 1, which the undo returned, to the last but one, leaving a single card
        // for the hint to play.
        foreach (var block in Enumerable.Range(1, level.Config.cards.Count - 2))
        {
            game.Tap($"Card{block}");
            game.Play(0.7);
        }

        Give(CURRENCY_TYPE_SHEEP_HINT, 1);
        game.Tap("Prop1052");
        // Checked without letting time pass, so the win has to be booked with the move itself and
        // not when its view appears.
        Assert.Equal((2, true), (Event.CurrentLevel, Event.HasCoins));
        Assert.Contains(game.Events, sent => $"{sent}".EndsWith("result=1 cost1=1 cost2=1 cost3=0 buylife=0"));

        game.Play(1.5);
        game.TapInTurn("Continue", "Start");
        game.Play(1);
        Assert.Equal(2, SheepSystem.GetInstance().levelData!.levelId);
        game.TapInTurn("UISheepMainView/Close", "Exit", "UIPurchaseEventSheepSelectView/Close");
        Assert.Equal((GAME_STATE_LEVEL, true), (game.StateId, game.IsShown(nameof(UIPurchaseEventSheepMainView))));

        // Wins until the event makes the player pause; the wait must then be at least a second and
        // at most half a day.
        while (PurchaseEventSheepProxy.GetInstance().CanPlay().CanPlay)
        {
            Event.Win();
        }

        Assert.InRange(PurchaseEventSheepProxy.GetInstance().CanPlay().WaitSeconds, 1, TimeHelper.SecondsPerDay / 2);
    }

    [Fact]
    public void AWinOfTheLastSecondIsShownBeforeTheEndOfTheEvent()
    {
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek.AddDays(7));
        Enter(game);
        var last = SheepSystem.GetInstance().levelData!.Config.cards.Count - 1;
        foreach (var block in Enumerable.Range(0, last))
        {
            game.Tap($"Card{block}");
            game.Play(0.7);
        }

        // Leaves one second of the event for the winning card. The four that follow run past the
        // end, yet the prizes must show first and the closing notice only after Continue.
        game.Skip(TimeSpan.FromSeconds(Event.SecondsLeft - 1));
        game.Tap($"Card{last}");
        game.Play(4);
        Assert.Equal((true, true, false), (Event.HasCoins, game.IsShown("UIPurchaseEventSheepSuccessedView/Prizes"),
            game.IsShown(nameof(UICommonPopupTipsView))));

        game.TapInTurn("Continue", "UICommonPopupTipsView/Confirm");
        game.Play(1);
        Assert.Equal((GAME_STATE_LEVEL, false), (game.StateId, game.IsShown(nameof(UIPurchaseEventSheepSelectView))));
    }

    /// <summary>
    /// The two December 2026 dates are two weeks apart and belong to different runs, so being in
    /// December is not enough.
    /// </summary>
    [Theory]
    [InlineData("2025-12-20", true)]
    [InlineData("2026-01-03", false)]
    [InlineData("2026-12-05", false)]
    [InlineData("2026-12-19", true)]
    public void OneRunAYearIsDressedUpForChristmas(string day, bool isSpecial)
    {
        using var game = TestGame.Light(DateTimeOffset.Parse($"{day}T12:00:00Z"));
        Event.Record.Id = ActivityTimeProxy.GetInstance().GetCurrentActivity(ActivityTimeProxy.ActivityType.Sheep)!.id;

        Assert.Equal(isSpecial, Event.IsSpeAct);
    }

    [Fact]
    public void AHeapWithoutAFileLeadsBackToTheMainScreen()
    {
        using var game = TestGame.Boot(PurchaseEventTests.StompWeek);
        // Registered before the message is posted, since loading level 99 reports both errors.
        game.Expect("[.json] Not Exists", "cannot play level 99");
        MSG_SHEEP_LEVEL_SELECT.Post(99);
        game.UntilState(GAME_STATE_SHEEP);
        game.UntilState(GAME_STATE_LEVEL);
    }

    [Fact]
    public void GivingUpInTheScheduledActivityFallsBackToASavePointAndStaminaReturns()
    {
        using var game = TestGame.Boot(PurchaseEventTests.StompWeek.AddDays(1));
        var store = SheepLevelSelectProxy.GetInstance();
        game.Until(() => store.Running != null, "the activity");
        store.GiveUp();
        Assert.Equal(1, store.CurrentLevel);

        // Seven wins lead from level 1 to 8, and giving up falls back to 6. Level 6 has been won
        // before, so winning it again pays nothing.
        Assert.All(Enumerable.Range(1, 7), _ => Assert.NotEmpty(store.Win().Items));
        store.GiveUp();
        Assert.Equal((6, 3), (store.CurrentLevel, Wallet.GetNumber(CURRENCY_TYPE_SHEEP_PHYSICAL)));
        Assert.Empty(store.Win().Items);
        // Evaluated in order: the box of level 3 opens once, its second try is empty, and level 9
        // has not been reached.
        Assert.Equal([true, false, false], ((int[])[3, 3, 9]).Select(level => store.OpenBox(level).Items.Count > 0));

        store.SetCompletedLevel(10);
        store.ReceiveFinalReward();
        store.ReceiveFinalReward();
        Assert.Equal((10, true, false), (store.CurrentLevel, store.Data.HasReceivedFinalReward, store.HasFinalReward));

        // Long enough for one point of stamina, from 3 to 4.
        game.Skip(TimeSpan.FromMinutes(45));
        game.Play(2);
        Assert.Equal(4, Wallet.GetNumber(CURRENCY_TYPE_SHEEP_PHYSICAL));

        MSG_SERVER_ACTIVITY_CLEAR_DATA.Post(store.Data.ActiveID);
        // After the clearing message the same user cannot start the activity again; it takes
        // ChangeUser before TryStart has an effect.
        store.TryStart(7);
        Assert.Equal((-1, 0), (store.Data.ActiveID, store.Data.CompletedLevel));
        store.ChangeUser();
        store.TryStart(7);
        Assert.Equal(7, store.Data.ActiveID);
    }

    [Fact]
    public void TheScheduledActivityIsPlayedAlsoWhileTheEventRests()
    {
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek.AddDays(1));
        var store = SheepLevelSelectProxy.GetInstance();
        game.Until(() => store.Running != null, "the activity");
        // Makes sure that the purchase event is over, so that all that follows rests on the
        // scheduled activity alone.
        Assert.Equal(EventRun.Over, SheepEvent.Current.SalePeriod);
        store.ShowMap(isAfterWin: false);
        game.Play(1);
        game.TapInTurn("UISheepSelectView/Help", "UISheepHelperView/Close", "UISheepSelectView/Start");
        game.UntilState(GAME_STATE_SHEEP);
        game.Play(2);
        game.TapInTurn("UISheepMainView/Close", "UISheepExitView/Continue");
        store.ShowResult(new UISheepResultModel(store.CurrentLevel, isWon: false, new DropResult()));
        game.Play(1);
        game.Tap("UISheepFailView/Exit");
        game.Until(() => game.IsShown(nameof(UISheepSelectView)), "the map");
    }

    /// <summary>
    /// Finds the heap's file through the Res column of the level table, so the tests read the same
    /// data as the game's content.
    /// </summary>
    private static SheepLevelConfig Read(int id)
    {
        var path = GameContent.PathOf($"streaming/config_common/Json/{TableDatas.GetData("sheep_level", id, "Res")}.json");
        return new SheepLevelConfig(id, JsonSerializer.Deserialize<DataAsset>(File.ReadAllText(path))!);
    }

    /// <summary>A heap of cards, each written "x y floor kind".</summary>
    private static SheepLevelConfig Heap(params string[] cards) => new(99, new DataAsset([.. cards
        .Select(card => Array.ConvertAll(card.Split(' '), int.Parse)).Select(card => new CardAsset(card[0], card[1], card[2], card[3]))]));

    /// <summary>
    /// Needs the main screen free of pop-ups, as it begins with a tap on the event's entry.
    /// </summary>
    private static void Enter(TestGame game)
    {
        game.TapInTurn(nameof(UIPurchaseEventSheepEntryView), "Play", "Start");
        game.Play(1);
    }

    /// <summary>
    /// Lays the cards side by side on floor 0, so none covers another, then takes the first ones in
    /// order. Block index and position in kinds are the same.
    /// </summary>
    private static SheepLevelData Flat(int[] kinds, int taken)
    {
        var level = SheepProxy.GetInstance().CreateLevelData(Heap([.. kinds.Select((kind, x) => $"{x} 0 0 {kind}")]));
        Assert.All(Enumerable.Range(0, taken), block => Assert.NotNull(level.Select(block)));
        return level;
    }
}
