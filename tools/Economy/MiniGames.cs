/*
 * Plays four small games through the game's own proxies and messages, and returns for each a Trial
 * of what was won out of what there is. Stomp and Sheep wait until their event runs, then play
 * level after level and go back to the street between games. Fish and Mine instead get as many
 * goes as the visits since the first day of play allow. Progress sits in the game's singletons, so
 * a second run on the same host meets what the first one left.
 */
using Game.Events.PurchaseEvents;
using Game.Events.Sheep;
using Game.Events.Stomp;
using Game.Modes.Fishing;
using Game.Modes.Mining;
using static Game.Config.GameConstants;

namespace Economy;

/// <summary>Plays the small games, in which the player's strength counts for nothing, from their first level to the last.</summary>
public sealed class MiniGames(HeadlessHost host)
{
    /// <summary>
    /// Measured on Time.RealTime, so the pace of the stomps does not hang on how often RunUntil
    /// asks its condition.
    /// </summary>
    private const double SecondsBetweenStomps = 0.45;
    private const float FieldRadius = 7;
    private const double LongestGame = 300;
    private const double LongestWait = 10;
    private const double LongestCatch = 600;
    /// <summary>
    /// Counts failures in a row at one level, not over the whole game.
    /// </summary>
    private const int Tries = 20;

    /// <summary>
    /// A third of a day, to match the three visits of Playthrough.VisitsPerDay; the two have to
    /// change together.
    /// </summary>
    private static readonly TimeSpan Away = TimeSpan.FromHours(8);

    /// <summary>Of somebody who has looked in three times a day so far.</summary>
    private static int Visits => Playthrough.VisitsPerDay
        * (Time.Clock.GetUtcNow().UtcDateTime - TimeProxy.GetInstance().ZeroTime_FirstPlayDay).Days;

    /// <summary>The shelter grows by what the levels pay.</summary>
    public Trial Stomp()
    {
        var (store, won) = (PurchaseEventMonsterStompProxy.GetInstance(), 0);
        var levels = Await(store.Event).GetMaxLevel();
        // A win sets tries to -1 and the loop's step makes it 0, so the next level starts with its
        // full 20 tries. A game that reaches LongestGame undecided is not a win and uses up a try.
        for (var tries = 0; won < levels && tries < Tries; tries++)
        {
            MSG_GAMESTATE_TRANS_2_MONSTER_STOMP.Post(won + 1);
            host.RunUntil(() => store.Game.Logic is { Gaming: true }, LongestWait);
            var (game, next) = (store.Game.Logic!, 0.0);
            // The condition also plays: each time it is asked it may stomp on the nearest raider,
            // and only then tells whether the game is decided.
            host.RunUntil(() =>
            {
                if (Time.RealTime >= next && game.Nearest(default, FieldRadius) is { } raider)
                {
                    next = Time.RealTime + SecondsBetweenStomps;
                    game.Player.OnStomp(raider.CurrentPosition);
                }

                return game.Win || game.Lose;
            }, LongestGame);
            (won, tries) = game.Win ? (won + 1, -1) : (won, tries);
            Return();
            // The call does the work, so the body is empty; it repeats until an upgrade is
            // refused.
            while (store.UpgradeShelter())
            {
            }
        }

        return new Trial(won, levels);
    }

    /// <summary>Clears the heaps without props, each as soon as it opens.</summary>
    public Trial Sheep()
    {
        var (store, won) = (PurchaseEventSheepProxy.GetInstance(), 0);
        var levels = Await(store.Event).GetMaxLevel();
        for (var tries = 0; won < levels && tries < Tries; tries++)
        {
            // The next heap may still be shut, so the clock jumps over the wait first.
            host.Skip(TimeSpan.FromSeconds(store.CanPlay().WaitSeconds));
            MSG_SHEEP_LEVEL_SELECT.Post(store.Event.CurrentHeap);
            host.RunUntil(() => SheepSystem.GetInstance().levelData is not null, LongestWait);
            var heap = SheepSystem.GetInstance().levelData!;
            while (!heap.IsOver())
            {
                heap.Select(Choose(heap));
            }

            (won, tries) = heap.IsWin() ? (won + 1, -1) : (won, tries);
            SheepSystem.GetInstance().EndIfDecided();
            Return();
        }

        return new Trial(won, levels);
    }

    /// <summary>Sails to the farthest open pond at each visit, and fills the hold.</summary>
    public Trial Fish()
    {
        var (boat, ponds) = (FishProxy.GetInstance(), DataCenter.FishingLevelsConfigData.Data.Keys);
        int Open() => ponds.Count(FishPondProxy.GetInstance().IsUnlocked);
        // Visits is read once, before the skips move the clock: ten days of play give 30 visits.
        // Open() is counted afresh, so the sailing stops early once all ponds are open.
        for (var visits = Visits; visits > 0 && Open() < ponds.Count; visits--)
        {
            boat.Start(FishPondProxy.GetInstance().UnlockedMaxFishPond);
            host.Skip(Away);
            AutoFishing.Begin();
            host.RunUntil(() => boat.BoatMax, LongestCatch);
            boat.GoHome();
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        }

        return new Trial(Open(), ponds.Count);
    }

    /// <summary>Digs straight down, with all the pickaxes that have grown back between visits.</summary>
    public static Trial Mine()
    {
        // Hands out the pickaxes of all past visits at once: after 7 days, 21 times the full
        // stock.
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_PICKAXE, Visits * PickaxeHelper.GetMaxCount(), CurrencyObtainPass.GM);
        var map = MiningRoot.GetInstance().region.tilemaps;
        // The cell is looked up again for each blow, because the digging changes which soil is
        // visible; the loop ends when Explode returns false.
        while (ExplodeHelper.Explode(map, map.clickBound.Cells.Last(cell => SoilHelper.IsSoilTileVisible(map, cell))))
        {
        }

        var prizes = Rows<DepthReward>.All;
        return new Trial(prizes.Count(prize => prize.Depth <= MiningProxy.GetInstance().Depth), prizes.Count);
    }

    // The kind that needs the fewest cards to match, and can be matched now; else the card that lies highest.
    private static int Choose(SheepLevelData heap)
    {
        var (free, tray) = (heap.GetAllCards().Where(card => !heap.IsDark(card.BlockIndex)).ToList(), heap.GetAllSelects().ToList());
        var missing = free.Select(card => card.Value).Distinct()
            .ToDictionary(kind => kind, kind => SheepLevelData.MatchSize - tray.Count(card => card == kind));
        // False sorts before true, so kinds with enough free cards to complete a match come first.
        // Then fewer missing cards win: if MatchSize is 3, a kind with two in the tray misses one
        // and goes before a kind with none there. Height only settles ties in that number, and
        // chance settles the rest.
        return free.OrderBy(card => free.Count(other => other.Value == card.Value) < missing[card.Value])
            .ThenBy(card => missing[card.Value])
            .ThenByDescending(card => heap.Config.GetBlockCoord(card.BlockIndex).z)
            .ThenBy(_ => Rng.Value)
            .First().BlockIndex;
    }

    /// <summary>
    /// Moves the clock on by the hour until the event runs, with no limit on the wait, then closes
    /// the views that have opened meanwhile.
    /// </summary>
    private MonsterStompLevelProgressProxy Await(PurchaseEvent purchaseEvent)
    {
        while (!purchaseEvent.IsRunning)
        {
            host.Skip(TimeSpan.FromHours(1));
            host.Advance(1);
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        return purchaseEvent.LevelProgressProxy;
    }

    private void Return()
    {
        host.ReturnToStreet();
        host.Advance(1);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }
}
