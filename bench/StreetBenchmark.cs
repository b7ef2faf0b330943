/*
 * Plays ten minutes of game time on a street at three levels, each with its own headless host and
 * local server. Play lets the game settle, takes its first readings, then steps frame by frame and
 * judges the differences. A save is noticed by a new string object under the bundle key.
 * SecondsToDisk comes last, so its purchase and the save that follows stay out of the other
 * figures.
 */
using System.Diagnostics;
using Desktop;
using Game.Debug;

namespace Bench;

/// <summary>A street that nobody watches, with screen and saving: the speed of a fight, its garbage and what it writes.</summary>
public sealed class StreetBenchmark : Benchmark
{
    private const int Minutes = 10;

    /// <summary>The game stays open all day, so it is judged once the runtime has compiled what the fight uses.</summary>
    private const int SettlingMinutes = 40;

    public override void Run()
    {
        foreach (var level in (int[])[1, 100, 200])
        {
            Play(level);
        }
    }

    /// <summary>
    /// The old reference is read before the second argument assigns the new one, so one call both
    /// compares and moves last on. Comparing references spares a look through the whole text in
    /// each frame.
    /// </summary>
    private static bool IsSaved(ref string last) => !ReferenceEquals(last, last = Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY));

    private void Play(int level)
    {
        using var host = new HeadlessHost();
        using var server = LocalServer.Start();
        GameRoot.Launch();
        var login = QuickStart.Begin();
        host.RunUntil(() => login.IsDone);
        FastForward.PastLevel(level);
        host.Advance(SettlingMinutes * 60);

        var (frames, saves, written, save) = (new List<double>(), 0, 0L, Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY));
        var collections = GC.CollectionCount(0);
        var cpu = Process.GetCurrentProcess().TotalProcessorTime;
        for (var end = Time.RealTime + (Minutes * 60); Time.RealTime < end;)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            host.Step();
            // The argument is computed before Add runs, so when the list grows, that memory falls
            // between two readings and is charged to no frame.
            frames.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            if (IsSaved(ref save))
            {
                saves++;
                written += save.Length;
            }
        }

        cpu = Process.GetCurrentProcess().TotalProcessorTime - cpu;
        // Ten minutes are 600 seconds of play, so a factor of 300 leaves 2 seconds of processor
        // time.
        AtLeast($"level {level}, times real time on one core", Minutes * 60 / cpu.TotalSeconds, 300);
        // A median of 0 needs more than half of the frames to allocate nothing; the mean below
        // bounds the rest.
        AtMost($"level {level}, median frame, bytes", frames.Order().ElementAt(frames.Count / 2), 0);
        AtMost($"level {level}, mean frame, bytes", frames.Average(), 4096);
        AtMost($"level {level}, collections a minute", (GC.CollectionCount(0) - collections) / (double)Minutes, 3);
        AtMost($"level {level}, saves a minute", saves / (double)Minutes, 15);
        AtMost($"level {level}, kilobytes saved a minute", written / 1024.0 / Minutes, 500);
        AtMost($"level {level}, seconds until a purchase is on the disk", SecondsToDisk(host), 0.5);
    }

    private static double SecondsToDisk(HeadlessHost host)
    {
        var (started, save) = (Time.RealTime, Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY));
        Input.Post(new InputEvent(InputKind.PointerDown));
        CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_DIAMOND, 1, CurrencyObtainPass.Default);
        host.RunUntil(() => !ReferenceEquals(save, Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY)));
        return Time.RealTime - started;
    }
}
