/*
 * Times the opening of each view, once fresh and then three times more, and judges the times in
 * frames of 33.3 ms. Run first starts a copy of this program on the libraries of the published
 * build, with a variable set that sends the child's own Run into OpenAll. The parent passes on
 * what the child prints and adds its exit code to the misses. In the child, WatchStreet paints
 * some frames before each view, and TimeOpening measures one opening and closes the view again.
 */
using System.Diagnostics;
using Desktop;
using Game.Debug;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Bench;

/// <summary>How long every screen of the game takes to open, the first time and later, for a player who owns everything.</summary>
public sealed class ViewsBenchmark : Benchmark
{
    private const string ChildVariable = "BENCH_VIEWS";
    private const double FrameMilliseconds = 1000.0 / 30;
    private const double SecondsOpen = 0.4;
    private const int LaterOpenings = 3;
    private const int Slowest = 8;
    private const int FramesBetween = 30;

    private readonly Xna.Color[] _onePixel = new Xna.Color[1];

    public override void Run()
    {
        if (Environment.GetEnvironmentVariable(ChildVariable) != null)
        {
            OpenAll();
        }
        else if (StartBenchmark.FindPlayersBuild() is { } build)
        {
            RunPrecompiled(StartBenchmark.PrecompiledGame(build));
        }
    }

    // Half of a first opening would otherwise be the compiler's, which the player has been spared.
    private void RunPrecompiled(string bench)
    {
        // The class name is passed as the argument by which Program picks its benchmarks, so the
        // child runs this one.
        var info = new ProcessStartInfo("dotnet", [bench, nameof(ViewsBenchmark)]) { RedirectStandardOutput = true };
        info.Environment[ChildVariable] = "1";
        using var process = Process.Start(info)!;
        // The child's first line is the benchmark's name, which the parent's Program has already
        // printed, so it is dropped.
        process.StandardOutput.ReadLine();
        while (process.StandardOutput.ReadLine() is { } line)
        {
            Console.WriteLine(line);
        }

        process.WaitForExit();
        Missed += process.ExitCode;
        // The child runs from this folder, so it can go only after the exit.
        Directory.Delete(Path.GetDirectoryName(bench)!, recursive: true);
    }

    private void OpenAll() => Offscreen.Use(gpu =>
    {
        using var host = new HeadlessHost();
        using var server = LocalServer.Start();
        GameRoot.Launch();
        var login = QuickStart.Begin();
        host.RunUntil(() => login.IsDone);
        FastForward.OwnEverything();
        host.Advance(5);

        var openings = new UIViewDefine().Names.Select(name =>
        {
            WatchStreet(host, gpu);
            var first = TimeOpening(host, gpu, name);
            // Members of a tuple are evaluated in order and first is timed above, so no later
            // opening can warm up the view beforehand. The least of the three later times counts.
            return (Name: name, First: first, Later: Enumerable.Range(0, LaterOpenings).Min(_ => TimeOpening(host, gpu, name)));
        }).ToList();
        foreach (var (name, first, later) in openings.OrderByDescending(opening => opening.First).Take(Slowest))
        {
            Print(name, $"{first:0} ms, later {later:0} ms");
        }

        // A first opening of 60 ms is 1.8 frames and passes; one of 70 ms is 2.1 and misses.
        AtMost("frames for the slowest first opening", openings.Max(opening => opening.First) / FrameMilliseconds, 2);
        AtLeast("share within one frame", openings.Count(opening => opening.First <= FrameMilliseconds) / (double)openings.Count, 0.9);
        AtMost("frames for the slowest later opening", openings.Max(opening => opening.Later) / FrameMilliseconds, 1);
        return true;
    });

    // Nobody opens one screen after the other without a second on the street.
    private void WatchStreet(HeadlessHost host, Offscreen gpu)
    {
        for (var frame = 0; frame < FramesBetween; frame++)
        {
            var target = gpu.Aim();
            host.Step();
            gpu.Painter.PaintLiveFrame();
            AwaitDriver(gpu, target);
        }
    }

    private void AwaitDriver(Offscreen gpu, RenderTarget2D target)
    {
        gpu.GraphicsDevice.SetRenderTarget(null);
        // Reading a pixel back waits until the target has been drawn, so work left over from one
        // frame is not charged to the next timed one. The pixel's colour is not used.
        target.GetData(0, new Xna.Rectangle(0, 0, 1, 1), _onePixel, 0, 1);
    }

    /// <summary>The milliseconds of the first frame with the view, until it is handed to the driver.</summary>
    private double TimeOpening(HeadlessHost host, Offscreen gpu, string name)
    {
        var target = gpu.Aim();
        var started = Stopwatch.GetTimestamp();
        Guard.Run(() => UIManager.GetInstance().OpenSample(name), name);
        host.Step();
        gpu.Painter.PaintLiveFrame();
        // The time is taken before AwaitDriver, so the wait for the graphics card is left out.
        var milliseconds = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        AwaitDriver(gpu, target);

        // The view gets time to open and to close, and must be gone before the next call, or a
        // later opening would time a view that is already there.
        host.Advance(SecondsOpen);
        UIManager.GetInstance().Close(name);
        host.Advance(SecondsOpen);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        return milliseconds;
    }
}
