/*
 * Finds what the main screen costs by timing full frames with it open and again after closing it.
 * Run logs in, unlocks the features, quiets the rest of the game and warms up before MeasureShare
 * takes both readings. Each reading gives the step alone, the median whole frame and the draw
 * calls, and the difference between the medians is set against a 60 Hz frame.
 */
using System.Diagnostics;
using Desktop;
using Game.Debug;
using Xna = Microsoft.Xna.Framework;

namespace Bench;

/// <summary>What the main screen adds to a frame with every feature unlocked.</summary>
public sealed class HomeBenchmark : Benchmark
{
    private const double FrameMilliseconds = 1000.0 / 60;
    private const int AllUnlocked = 150;
    private const int Frames = 240;

    // A player's window has long been compiled; with fewer, the runtime's compiler is measured too.
    private const int WarmUpFrames = 900;

    private readonly Xna.Color[] _onePixel = new Xna.Color[1];

    public override void Run() => Offscreen.Use(gpu =>
    {
        using var host = new HeadlessHost { FrameSeconds = FrameMilliseconds / 1000 };
        using var server = LocalServer.Start();
        GameRoot.Launch();
        var login = QuickStart.Begin();
        host.RunUntil(() => login.IsDone);
        FastForward.PastLevel(AllUnlocked);
        SystemManagement.GetInstance().OpenSystemByGM();
        host.Advance(2);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        // The pause and the stopped input come after the setup, so that little besides the screen
        // changes between the two readings.
        MSG_EPISODE_PAUSE.Post(true);
        InputDetector.GetInstance().Stop();
        for (var frame = 0; frame < WarmUpFrames; frame++)
        {
            TimeFrame(host, gpu);
        }

        MeasureShare(host, gpu);
        return true;
    });

    /// <summary>
    /// Sorts the samples and takes the middle one, so a few slow frames do not move the result. An
    /// even count yields the upper middle, index 120 of 240.
    /// </summary>
    private static double Median(int times, Func<double> measure) =>
        Enumerable.Range(0, times).Select(_ => measure()).Order().ElementAt(times / 2);

    private void MeasureShare(HeadlessHost host, Offscreen gpu)
    {
        // Returns the whole frame's time for the subtraction below; the step is only printed. The
        // draw calls are those of the last frame timed.
        double Report(string what)
        {
            var step = Measure(Frames, () => host.Step());
            var frame = Median(Frames, () => TimeFrame(host, gpu));
            Print(what, $"{frame:0.00} ms, of which the step with its red points {step}");
            AtMost($"{what}, draw calls", gpu.Painter.DrawCalls, 60);
            return frame;
        }

        var with = Report("frame with the main screen");
        UIManager.GetInstance().Close<UIMainView>();
        UIManager.GetInstance().Close<UISystemEntrancesView>();
        // The second reading is taken inside this expression, after both views are closed. With 5
        // ms before and 4 ms after, the share is 1 / 16.67, or 0.06; the limit allows about 1.67
        // ms.
        AtMost("share of a frame at 60 Hz that it adds", (with - Report("frame without")) / FrameMilliseconds, 0.1);
    }

    /// <summary>The milliseconds until a frame is handed to the driver; filling its pixels is the graphics card's time.</summary>
    private double TimeFrame(HeadlessHost host, Offscreen gpu)
    {
        var target = gpu.Aim();
        var started = Stopwatch.GetTimestamp();
        host.Step();
        gpu.Painter.PaintFrame();
        var milliseconds = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        gpu.GraphicsDevice.SetRenderTarget(null);
        // Read after the clock has stopped, this makes the driver finish now, so its backlog does
        // not slow the next timed frame.
        target.GetData(0, new Xna.Rectangle(0, 0, 1, 1), _onePixel, 0, 1);
        return milliseconds;
    }
}
