using System.Diagnostics;
using Desktop;
using static ENUM_MSG_TYPE;

namespace Bench;

/// <summary>What the main screen adds to a frame with every feature unlocked, and how long its tabs take to open.</summary>
public sealed class HomeBenchmark : Benchmark
{
    private const double FrameMilliseconds = 1000.0 / 60;
    private const int Frames = 120;
    private const int Openings = 10;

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

        void Frame()
        {
            host.Step();
            gpu.Aim();
            gpu.Painter.PaintFrame();
        }

        MeasureTabs(Frame);
        MeasureShare(() => host.Step(), Frame, gpu);
        return true;
    });

    private static double TimeOpening(MainTab tab, Action frame)
    {
        var started = Stopwatch.GetTimestamp();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)tab, null);
        frame();
        var milliseconds = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
        for (var i = 0; i < 15; i++)
        {
            frame();
        }

        return milliseconds;
    }

    private void MeasureTabs(Action frame)
    {
        foreach (var tab in UIManager.GetInstance().GetPanelView<UIMainView>().Dock.Tabs.Where(tab => tab.Active))
        {
            Print($"{tab.Tab}, first opening", $"{TimeOpening(tab.Tab, frame):0} ms");
            var times = Enumerable.Range(0, Openings).Select(_ => TimeOpening(tab.Tab, frame)).Order().ToList();
            AtMost($"{tab.Tab}, frames for a later opening", times[Openings / 2] / FrameMilliseconds, 2);
        }
    }

    private void MeasureShare(Action step, Action frame, Offscreen gpu)
    {
        var (stepWith, with, callsWith) = (Measure(Frames, step), Measure(Frames, frame), gpu.Painter.DrawCalls);
        UIManager.GetInstance().Close<UIMainView>();
        UIManager.GetInstance().Close<UISystemEntrancesView>();
        var (stepWithout, without) = (Measure(Frames, step), Measure(Frames, frame));
        Print("with the main screen", $"step {stepWith}; with drawing {with}; {callsWith} draw calls");
        Print("without", $"step {stepWithout}; with drawing {without}; {gpu.Painter.DrawCalls} draw calls");
        AtMost("share of a frame at 60 Hz that it adds", (with.Microseconds - without.Microseconds) / 1000 / FrameMilliseconds, 0.1);
    }
}
