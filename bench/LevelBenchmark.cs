using System.Diagnostics;
using Desktop;
using static Game.Config.GameConstants;
using Xna = Microsoft.Xna.Framework;

namespace Bench;

/// <summary>The main level in the real game: what a frame costs and where, and how fast a hundred levels pass without a window.</summary>
public sealed class LevelBenchmark : Benchmark
{
    private const int FirstLevel = 10101;
    private const int BusyLevel = FirstLevel + 37;
    private const int Frames = 900;
    private const double Megabyte = 1 << 20;

    private readonly Xna.Color[] _onePixel = new Xna.Color[1];

    public override void Run()
    {
        InGame(PlayHundredLevels);
        Offscreen.Use(gpu =>
        {
            InGame(host => MeasureFrame(host, gpu));
            return true;
        });
    }

    private static void InGame(Action<HeadlessHost> play)
    {
        using var host = new HeadlessHost();
        using var server = LocalServer.Start();
        GameRoot.Launch();
        var login = QuickStart.Begin();
        host.RunUntil(() => login.IsDone);
        play(host);
    }

    // The hero is kept a few times as strong as the level, so that every fight is fought and won.
    private static void Enter(int level, Scope stay)
    {
        var buffs = SystemsManager.GetInstance().buff;
        var (mantissa, power) = PropertyTableDatas.GetInstance().GetLevelDiffHp(level, 0);
        foreach (var attribute in new[] { COMBAT_ATTRIBUTE_ATTACK_POWER, COMBAT_ATTRIBUTE_HP_MAX })
        {
            var buff = buffs.AddBuff($"1&{attribute}&225", 2 * mantissa * MathF.Pow(10, power), 3600);
            stay.Defer(() => buffs.RemoveBuff(buff));
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        LevelData.GetInstance().CurrentEpisodeMode = LEVEL_MODEL_SEQUENCE;
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(level);
    }

    private void PlayHundredLevels(HeadlessHost host)
    {
        var clock = Stopwatch.StartNew();
        long halfway = 0;
        var won = 0;
        for (var level = FirstLevel; level < FirstLevel + 100; level++)
        {
            using var stay = new Scope();
            Enter(level, stay);
            won += host.RunUntil(() => LevelReminder.GetInstance().PassCount(level) > 0, 120) ? 1 : 0;
            halfway = level == FirstLevel + 50 ? GC.GetTotalMemory(forceFullCollection: true) : halfway;
        }

        AtLeast("levels won", won, 100);
        AtMost("seconds for a hundred levels", clock.Elapsed.TotalSeconds, 60);
        AtMost("megabytes gained in the second half", (GC.GetTotalMemory(forceFullCollection: true) - halfway) / Megabyte, 5);
    }

    private void MeasureFrame(HeadlessHost host, Offscreen gpu)
    {
        // The first round draws every picture for the first time.
        Play(host, gpu);
        var (step, drawing) = Play(host, gpu);
        UIManagerExtension.CloseDefaultMainViews();
        var simulation = Math.Min(step, Play(host, null).Step);
        var frame = step + drawing;
        Print("simulation", $"{simulation:0.00} ms, {simulation / frame:P0}");
        Print("views", $"{step - simulation:0.00} ms, {(step - simulation) / frame:P0}");
        Print("drawing", $"{drawing:0.00} ms, {drawing / frame:P0}");
        AtLeast("frames a second at 540x960", 1000 / frame, 30);
    }

    /// <summary>The mean milliseconds of a frame's step and of its drawing, over the opening of a busy level.</summary>
    private (double Step, double Drawing) Play(HeadlessHost host, Offscreen? gpu)
    {
        using var stay = new Scope();
        Enter(BusyLevel, stay);
        Stopwatch step = new(), drawing = new();
        for (var frame = 0; frame < Frames; frame++)
        {
            step.Start();
            host.Step();
            step.Stop();
            if (gpu != null)
            {
                drawing.Start();
                Draw(gpu);
                drawing.Stop();
            }
        }

        return (step.Elapsed.TotalMilliseconds / Frames, drawing.Elapsed.TotalMilliseconds / Frames);
    }

    private void Draw(Offscreen gpu)
    {
        var target = gpu.Aim();
        gpu.Painter.PaintFrame();
        gpu.GraphicsDevice.SetRenderTarget(null);

        // Reading a pixel back waits until the driver has really drawn.
        target.GetData(0, new Xna.Rectangle(0, 0, 1, 1), _onePixel, 0, 1);
    }
}
