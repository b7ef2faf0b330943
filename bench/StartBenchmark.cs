using System.Diagnostics;
using Xna = Microsoft.Xna.Framework;

namespace Bench;

/// <summary>Process start to first frame: the build of ./play against an empty window, which is this program run again.</summary>
public sealed class StartBenchmark : Benchmark
{
    private const string ChildVariable = "BENCH_EMPTY_WINDOW";
    private const string ShownLine = "The first frame is shown.";
    private const string PictureLine = "The first picture is shown.";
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
        var (empty, full) = (times.Min(time => time.Empty.Frame), times.Min(time => time.Game.Frame));
        var picture = times.Min(time => time.Game.Picture);
        Print("empty window", $"{empty:0} ms");
        Print("the game's plain first frame", $"{full:0} ms");
        Print("its loading screen", $"{picture:0} ms, {picture / empty:0.00} times the empty window");
        AtMost("times the empty window", full / empty, 2);
    }

    private static (double Frame, double Picture) TimeStart(params string[] arguments)
    {
        var info = new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        info.Environment[ChildVariable] = "1";
        var clock = Stopwatch.StartNew();
        using var process = Process.Start(info)!;
        var errors = process.StandardError.ReadToEndAsync();
        double frame = 0, picture = 0;
        while (process.StandardOutput.ReadLine() is { } line)
        {
            frame = line == ShownLine ? clock.Elapsed.TotalMilliseconds : frame;
            picture = line == PictureLine ? clock.Elapsed.TotalMilliseconds : picture;
        }
        process.WaitForExit();
        return frame == 0
            ? throw new InvalidOperationException($"{arguments[0]} showed no frame: {errors.Result}")
            : (frame, picture);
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
