using System.Diagnostics;
using Xna = Microsoft.Xna.Framework;

namespace Bench;

/// <summary>Process start to first frame: the game as ./play builds it against an empty window, which is this program started again.</summary>
public sealed class StartBenchmark : Benchmark
{
    private const string ChildVariable = "BENCH_EMPTY_WINDOW";
    private const string ShownLine = "The first frame is shown.";
    private const int Starts = 5;

    public override void Run()
    {
        if (Environment.GetEnvironmentVariable(ChildVariable) is not null)
        {
            Sdl.ChooseVideoDriver();
            using var window = new EmptyWindow();
            window.Run();
            return;
        }

        var game = Path.GetFullPath(GameContent.PathOf("../publish/play/TremorTown.dll"));
        if (!File.Exists(game))
        {
            Print("the game", "not built; run ./play once");
            return;
        }

        var data = Directory.CreateTempSubdirectory("start-");
        var times = Enumerable.Range(0, Starts)
            .Select(_ => (
                Empty: TimeStart(typeof(StartBenchmark).Assembly.Location, nameof(StartBenchmark)),
                Game: TimeStart(game, "--first-frame", "--size", "540x960", "--data", data.FullName)))
            .ToList();
        data.Delete(recursive: true);
        var (empty, full) = (times.Min(time => time.Empty), times.Min(time => time.Game));
        Print("empty window", $"{empty:0} ms");
        Print("the game", $"{full:0} ms");
        AtMost("times the empty window", full / empty, 2);
    }

    private static double TimeStart(params string[] arguments)
    {
        var info = new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        info.Environment[ChildVariable] = "1";
        var clock = Stopwatch.StartNew();
        using var process = Process.Start(info)!;
        var errors = process.StandardError.ReadToEndAsync();
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line == ShownLine)
                clock.Stop();
        }
        process.WaitForExit();
        return clock.IsRunning
            ? throw new InvalidOperationException($"{arguments[0]} showed no frame: {errors.Result}")
            : clock.Elapsed.TotalMilliseconds;
    }

    private sealed class EmptyWindow : Xna.Game
    {
        public EmptyWindow() => _ = new Xna.GraphicsDeviceManager(this) { PreferredBackBufferWidth = 540, PreferredBackBufferHeight = 960 };

        protected override void Draw(Xna.GameTime gameTime) => GraphicsDevice.Clear(Xna.Color.Black);

        protected override void EndDraw()
        {
            base.EndDraw();
            Console.WriteLine(ShownLine);
            Exit();
        }
    }
}
