/*
 * Times OnSaveStep on the calling thread while a wallet-sized store stands behind each table name
 * and one module changes before each call.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>What the save pump costs the main thread with every module in use and one of them dirty.</summary>
public sealed class SavePumpBenchmark : Benchmark
{
    private const int Saves = 2000;
    /// <summary>
    /// A frame lasts about 33,000 µs at 30 a second, so the limit is 1,650 µs.
    /// </summary>
    private const double TwentiethOfAFrame = 33_000 / 20.0;

    public override void Run()
    {
        using var host = new HeadlessHost();
        var stores = GameConstants.GAME_TABLES_SET.ToDictionary(name => name, _ => new WalletSizedStore());
        var manager = RTSManager.GetInstance();
        foreach (var (name, store) in stores)
        {
            manager.RegisterStorageTable(name, store);
        }

        manager.StartEmpty();
        var wallet = stores[RTSCoin.PathArchivesRoot].Data;
        var costs = new List<double>();
        for (var save = 0; save < Saves; save++)
        {
            Input.Post(new InputEvent(InputKind.PointerDown));
            host.Step();
            // The number differs in each round, so the module has changed again before each timed
            // call.
            wallet.Numbers[GameConstants.CURRENCY_TYPE_DIAMOND] = save;
            var started = Stopwatch.GetTimestamp();
            manager.OnSaveStep();
            costs.Add(Stopwatch.GetElapsedTime(started).TotalMicroseconds);
        }

        Print("plain serialization of the module", Measure(500, () => FastJsonSerializer.Serialize(wallet)));
        Print("pump with nothing to save", Measure(5000, manager.OnSaveStep));
        // Of 2,000 sorted costs, index 1,000 is the median, which a few slow calls hardly move.
        AtMost($"pump with 1 of {stores.Count} modules dirty, median µs", costs.Order().ElementAt(Saves / 2), TwentiethOfAFrame);
    }
}
