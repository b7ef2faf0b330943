/*
 * Boots one game on a fixed Friday and leads it through a story of restarts, nights asleep and
 * jumps of the clock. After each step it tries to take every daily reward and expects all of them
 * on a new day and none otherwise. On the other steps the ids of the running events must also
 * equal those noted before the step. The steps share the one game and its clock, so each starts
 * where the last one ended and their order matters.
 */
using Game.Debug;
using Game.Events.RiRe;
using Game.Events.Sprint;
using Game.Modes.BlocWar;
using Game.Modes.Manor;
using Game.Modes.StarryBase;
using Game.Modes.Towers;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A player with every feature running meets what a calendar and a computer can do to a game.</summary>
public sealed class LatePlayerTests : IDisposable
{
    private const int FreeDailyPackage = 1400006;

    // The step back then leads from a Monday into the week before, and so into the last run of every weekly event.
    private static readonly DateTimeOffset Friday = new(2026, 3, 6, 10, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Each Take claims its reward and tells whether it was still to be had, so a second call on
    /// the same day is expected to give false.
    /// </summary>
    private static readonly (string Name, Func<bool> Take)[] DailyRewards =
    [
        ("tower box", TakeTowerBox),
        ("daily flag", TakeDailyFlag),
        ("free package", TakeFreePackage),
        ("ware", TakeWare),
        ("dungeon keys", TakeKeys),
    ];

    private readonly TestGame _game = TestGame.Boot(Friday);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// From Friday 6 March 2026 the steps lead to Saturday the 7th, Sunday the 15th and, 400 days
    /// on, Monday 19 April 2027. The day back is then a Sunday, and the last step returns to that
    /// Monday, whose rewards are already taken.
    /// </summary>
    [Fact]
    public void EveryNewDayPaysOnce_AndNoRestartOrJumpOfTheClockBringsADayOrAnEventBack()
    {
        (string Name, Action Happen, bool IsNewDay)[] story =
        [
            ("the first day", () => FastForward.PastLevel(150), true),
            ("a restart", () => _game.Restart(), false),
            ("a logout", LogOutAndIn, false),
            ("a night asleep", () => _game.Skip(TimeSpan.FromDays(1)), true),
            ("eight days asleep", () => _game.Skip(TimeSpan.FromDays(8)), true),
            ("400 days away", () => _game.Restart(TimeSpan.FromDays(400)), true),
            ("a day back", () => RestartOn(-1), false),
            ("the clock set right", () => RestartOn(1), false),
        ];

        foreach (var (name, happen, isNewDay) in story)
        {
            var events = RunningEvents();
            happen();
            TestGame.PauseFight();
            _game.Play(5);

            // Nothing is claimed yet: the query runs when the names are joined below. Going
            // through it twice would claim twice and find nothing the second time.
            var taken = DailyRewards.Where(reward => reward.Take()).Select(reward => reward.Name);
            var due = DailyRewards.Where(_ => isNewDay).Select(reward => reward.Name);
            Assert.Equal($"{name}: {string.Join(", ", due)}", $"{name}: {string.Join(", ", taken)}");
            // A new day may change the events, so both sides then read the present ones. Only the
            // other steps are held to the ids from before.
            Assert.Equal((name, isNewDay ? RunningEvents() : events), (name, RunningEvents()));
            Assert.Empty(_game.Host.Logged.Where(line => line.Level >= LogLevel.Error).Distinct());
        }
    }

    /// <summary>
    /// The ids stand in a fixed order, with 0 for a type that has no current activity, so two
    /// strings can be compared as they are.
    /// </summary>
    private static string RunningEvents() => string.Join(' ', (int[])
    [
        BlocWarProxy.GetInstance().Data.Id, StarryBaseProxy.GetInstance().Data.Id, RiReProxy.GetInstance().Data.Id,
        ManorProxy.CurrentStorageHelper.ActivityID, .. SprintTimeProxy.GetCurrentActivity().Select(run => run.id),
        .. Enum.GetValues<ActivityTimeProxy.ActivityType>()
            .Select(type => ActivityTimeProxy.GetInstance().GetCurrentActivity(type)?.id ?? 0),
    ]);

    private static bool TakeTowerBox()
    {
        // Asked before collecting, which would change the answer.
        var isWaiting = TowerSystem.GetInstance().EnableCollectDailyBox();
        TowerSystem.GetInstance().CollectDailyBox();
        return isWaiting;
    }

    private static bool TakeDailyFlag()
    {
        var isTaken = Player.GetInstance().GetPlayerFlag_Daily(Player.PLAYER_DAILY_UNION_GIFT);
        Player.GetInstance().SetPlayerFlag_Daily(Player.PLAYER_DAILY_UNION_GIFT, true);
        return !isTaken;
    }

    private static bool TakeFreePackage()
    {
        var isBought = false;
        // The result is read as soon as Buy returns, so only a callback that runs within the call
        // counts.
        ShopSystem.GetInstance().Buy(-1, FreeDailyPackage, (_, success) => isBought = success);
        return isBought;
    }

    private static bool TakeWare()
    {
        // The money comes first, so that a refusal means the ware is gone and not that it can't be
        // paid for.
        Wallet.Gain(CURRENCY_TYPE_BLUE_DIAMOND, 10_000, default);
        var shop = new PVPShop("", PVPActivityShopType.BlueDiamond, ShopProxy.GetInstance().GetBlueDiamdondShopData());
        return shop.BuyWare(1, shop.RandomWare(refresh: false)[1]);
    }

    private static bool TakeKeys()
    {
        var (wallet, key) = (Wallet, CURRENCY_TYPE_KEY_GROUP.Min());
        // Spends all the keys there are, so that a count above zero on a later step means new ones
        // were handed out. With none left it gives false without spending.
        return wallet.GetKeyCount(key) is > 0 and var count && wallet.TrySpend(key, count, default);
    }

    private void LogOutAndIn()
    {
        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        _game.UntilState(GAME_STATE_LOGIN);
        _game.LogIn();
    }

    private void RestartOn(int daysFromToday)
    {
        // The clock moves before the restart, so the game already starts on the other day.
        _game.Host.Clock.UtcNow += TimeSpan.FromDays(daysFromToday);
        _game.Restart();
    }
}
