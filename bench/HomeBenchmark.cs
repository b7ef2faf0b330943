using System.Diagnostics;
using Desktop;
using Xna = Microsoft.Xna.Framework;
using static ENUM_MSG_TYPE;

namespace Bench;

/// <summary>What the main screen adds to a frame with every feature unlocked, and how long its tabs take to open.</summary>
public sealed class HomeBenchmark : Benchmark
{
    private const double FrameMilliseconds = 1000.0 / 60;
    private const int Frames = 240;
    private const int Openings = 9;
    private const int FramesToClose = 15;

    private readonly Xna.Color[] _onePixel = new Xna.Color[1];

    public override void Run() => Offscreen.Use(gpu =>
    {
        using var host = new HeadlessHost { FrameSeconds = FrameMilliseconds / 1000 };
        using var server = LocalServer.Start();
        GameRoot.Launch();
        var login = QuickStart.Begin();
        host.RunUntil(() => login.IsDone);
        SystemManagement.GetInstance().OpenSystemByGM();
        host.Advance(2);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        MSG_EPISODE_PAUSE.Post(true);
        MeasureTabs(host, gpu);
        MeasureShare(host, gpu);
        return true;
    });

    private static double Median(int times, Func<double> measure) =>
        Enumerable.Range(0, times).Select(_ => measure()).Order().ElementAt(times / 2);

    private void MeasureTabs(HeadlessHost host, Offscreen gpu)
    {
        double TimeOpening(MainTab tab)
        {
            var milliseconds = TimeFrame(host, gpu, () => MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)tab, null));
            MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
            host.Step(FramesToClose);
            return milliseconds;
        }

        foreach (var tab in UIManager.GetInstance().GetPanelView<UIMainView>().Dock.Tabs.Where(tab => tab.Active))
        {
            Print($"{tab.Tab}, first opening", $"{TimeOpening(tab.Tab):0} ms");
            AtMost($"{tab.Tab}, frames for a later opening", Median(Openings, () => TimeOpening(tab.Tab)) / FrameMilliseconds, 2);
        }
    }

    private void MeasureShare(HeadlessHost host, Offscreen gpu)
    {
        double Report(string what)
        {
            var step = Measure(Frames, () => host.Step());
            var frame = Median(Frames, () => TimeFrame(host, gpu));
            Print(what, $"{frame:0.00} ms in {gpu.Painter.DrawCalls} draw calls, of which the step with its red points {step}");
            return frame;
        }

        var with = Report("frame with the main screen");
        UIManager.GetInstance().Close<UIMainView>();
        UIManager.GetInstance().Close<UISystemEntrancesView>();
        AtMost("share of a frame at 60 Hz that it adds", (with - Report("frame without")) / FrameMilliseconds, 0.1);
    }

    /// <summary>The milliseconds until a frame is handed to the driver; filling its pixels is the graphics card's time.</summary>
    private double TimeFrame(HeadlessHost host, Offscreen gpu, Action? first = null)
    {
        var target = gpu.Aim();
        var started = Stopwatch.GetTimestamp();
        first?.Invoke();
        host.Step();
        gpu.Painter.PaintFrame();
        var milliseconds = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        gpu.GraphicsDevice.SetRenderTarget(null);
        target.GetData(0, new Xna.Rectangle(0, 0, 1, 1), _onePixel, 0, 1);
        return milliseconds;
    }
}
