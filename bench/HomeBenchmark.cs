using System.Diagnostics;
using Desktop;
using Game.Debug;
using static Game.Core.ENUM_MSG_TYPE;
using Xna = Microsoft.Xna.Framework;

namespace Bench;

/// <summary>What the main screen adds to a frame with every feature unlocked, and how long its screens take to open.</summary>
public sealed class HomeBenchmark : Benchmark
{
    private const double FrameMilliseconds = 1000.0 / 60;
    private const int AllUnlocked = 150;
    private const int Frames = 240;
    private const int Openings = 9;
    private const int FramesToClose = 15;

    private static readonly string[] Screens =
    [
        nameof(UISettingView), nameof(UIWorldMapView), nameof(UIOnHookAwardView), nameof(UIResearchView), nameof(UIAlchemyView),
        nameof(UIBlessingBuffView), nameof(UISacrificeView),
    ];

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
        MSG_EPISODE_PAUSE.Post(true);
        MeasureOpenings(host, gpu);
        MeasureShare(host, gpu);
        return true;
    });

    private static double Median(int times, Func<double> measure) =>
        Enumerable.Range(0, times).Select(_ => measure()).Order().ElementAt(times / 2);

    private void MeasureOpenings(HeadlessHost host, Offscreen gpu)
    {
        var views = UIManager.GetInstance();
        foreach (var tab in views.GetPanelView<UIMainView>().Dock.Tabs.Where(tab => tab.Active))
        {
            Time($"{tab.Tab}", () => MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)tab.Tab, null));
        }

        Array.ForEach(Screens, name => Time(name, () => views.Open(name)));

        void Time(string what, Action open)
        {
            Print($"{what}, first opening", $"{TimeOpening(open):0} ms");
            AtMost($"{what}, frames for a later opening", Median(Openings, () => TimeOpening(open)) / FrameMilliseconds, 2);
        }

        double TimeOpening(Action open)
        {
            var milliseconds = TimeFrame(host, gpu, open);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            host.Step(FramesToClose);
            return milliseconds;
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
