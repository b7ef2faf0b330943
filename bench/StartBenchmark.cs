/*
 * Starts an empty window and the published game several times as child processes and judges the
 * game's best times as multiples of the window's. TimeUntil starts its clock just before the
 * process and reads it at an awaited line of output, so the start of the runtime counts too. The
 * window is this same program: Program calls WasEmptyWindow first, which answers to the variable
 * that TimeUntil sets. Other benchmarks use the helpers for builds and players as well, and
 * whoever asks for a copy or a player must delete the folder.
 */
using System.Diagnostics;
using Desktop;
using Game.Debug;

namespace Bench;

/// <summary>Process start to loading screen and street, of the build of ./play, against that of an empty window.</summary>
public sealed class StartBenchmark : Benchmark
{
    private const string ChildVariable = "BENCH_EMPTY_WINDOW";
    private const string ShownLine = "The first frame is shown.";
    private const string PictureLine = "The first picture is shown.";
    private const string StreetLine = " GameLevel";
    private const string LateLine = "late frame: ";
    private const int Starts = 5;
    private const int SeasonedLevel = 200;

    /// <summary>Whether this process is the empty window, which then has been shown.</summary>
    public static bool WasEmptyWindow()
    {
        if (Environment.GetEnvironmentVariable(ChildVariable) is null)
        {
            return false;
        }

        Sdl.ChooseVideoDriver();
        using var window = new EmptyWindow(window =>
        {
            Console.WriteLine(ShownLine);
            window.Exit();
        });
        window.Run();
        return true;
    }

    public override void Run()
    {
        if (FindPlayersBuild() is not { } build)
        {
            return;
        }

        var (empty, game) = (PrecompiledCopy(build), Path.Combine(build, "TremorTown.dll"));
        // Index 0 is the new player and index 1 the seasoned one; streets keeps the same order.
        var folders = new[] { 0, SeasonedLevel }.Select(PlayerAt).ToList();
        var (window, loading) = (double.MaxValue, double.MaxValue);
        var streets = folders.Select(_ => double.MaxValue).ToArray();
        var longest = double.MaxValue;
        for (var start = 0; start < Starts; start++)
        {
            window = Math.Min(window, TimeUntil(ShownLine, empty).Milliseconds);
            var picture = TimeUntil(PictureLine, game, "--first-frame", "--size", "540x960", "--data", folders[0]);
            loading = Math.Min(loading, picture.Milliseconds);
            for (var player = 0; player < folders.Count; player++)
            {
                var street = TimeUntil(StreetLine, game, "--enter", "--timing", "--size", "540x960", "--data", folders[player]);
                streets[player] = Math.Min(streets[player], street.Milliseconds);
                // Each run yields its longest frame, and the least of these over all runs of both
                // players is judged, so a single hiccup of the machine does not count.
                longest = Math.Min(longest, street.LongestFrame);
            }
        }

        // The copy holds links to the build's files. Deleting removes the links without following
        // them, so the published game stays whole.
        folders.Append(Path.GetDirectoryName(empty)!).ToList().ForEach(folder => Directory.Delete(folder, recursive: true));
        Print("empty window", $"{window:0} ms");
        AtMost($"loading screen ({loading:0} ms), times the empty window", loading / window, 2.5);
        AtMost($"street of a new player ({streets[0]:0} ms), times the empty window", streets[0] / window, 7);
        AtMost($"street at level {SeasonedLevel} ({streets[1]:0} ms), times the empty window", streets[1] / window, 7);
        AtMost("longest frame on the way, ms", longest, 200);
    }

    /// <summary>The folder in which ./play has published the game.</summary>
    public static string? FindPlayersBuild()
    {
        var build = Path.GetFullPath(GameContent.PathOf("../publish/play"));
        var ownGame = typeof(GameRoot).Assembly.Location;
        // A missing file reports a write time in the year 1601, so a game that was never published
        // fails this test just as an outdated one does.
        if (File.GetLastWriteTimeUtc(Path.Combine(build, Path.GetFileName(ownGame))) >= File.GetLastWriteTimeUtc(ownGame))
        {
            return build;
        }

        Print("the game", "not built of this code; run ./play, which precompiles it once your change is committed");
        return null;
    }

    /// <summary>This program with the libraries, the content and the runtime's settings of the player's game.</summary>
    public static string PrecompiledGame(string build)
    {
        var bench = PrecompiledCopy(build);
        // PrecompiledCopy has already put the benchmark's own settings under this name, so the
        // copy must overwrite them.
        File.Copy(Path.Combine(build, "TremorTown.runtimeconfig.json"), Path.ChangeExtension(bench, "runtimeconfig.json"), overwrite: true);
        foreach (var name in (string[])["content", "settings.json"])
        {
            File.CreateSymbolicLink(Path.Combine(Path.GetDirectoryName(bench)!, name), Path.Combine(build, name));
        }

        return bench;
    }

    // The window's libraries are those of the game's own build, so both start equally precompiled.
    public static string PrecompiledCopy(string build)
    {
        var folder = Directory.CreateTempSubdirectory("empty-window-").FullName;
        // Only files directly in the build are linked, which is why PrecompiledGame adds the
        // content folder itself. JSON files are left out because the copy gets its own runtime
        // settings below.
        foreach (var library in Directory.GetFiles(build).Where(file => Path.GetExtension(file) != ".json"))
        {
            File.CreateSymbolicLink(Path.Combine(folder, Path.GetFileName(library)), library);
        }

        var bench = typeof(StartBenchmark).Assembly.Location;
        File.Copy(Path.ChangeExtension(bench, "runtimeconfig.json"), Path.Combine(folder, "Bench.runtimeconfig.json"));
        File.Copy(bench, Path.Combine(folder, "Bench.dll"));
        return Path.Combine(folder, "Bench.dll");
    }

    /// <summary>
    /// Plays a login without a window, saving into a new folder that outlives the host and can be
    /// handed to other processes. Level 0 skips the fast-forward and leaves a new player.
    /// </summary>
    public static string PlayerAt(int level)
    {
        var folder = Directory.CreateTempSubdirectory("start-").FullName;
        using var host = new HeadlessHost(folder);
        using var server = LocalServer.Start();
        GameRoot.Launch();
        var login = QuickStart.Begin();
        host.RunUntil(() => login.IsDone);
        if (level > 0)
        {
            FastForward.PastLevel(level);
        }

        host.Advance(10);
        Stage.Quit();
        return folder;
    }

    private static (double Milliseconds, double LongestFrame) TimeUntil(string awaited, params string[] command)
    {
        var info = new ProcessStartInfo("dotnet", command) { RedirectStandardOutput = true, RedirectStandardError = true };
        info.Environment[ChildVariable] = "1";
        var clock = Stopwatch.StartNew();
        using var process = Process.Start(info)!;
        // Errors are read alongside the output, because a child that fills an unread pipe would
        // stall and never print the awaited line.
        var errors = process.StandardError.ReadToEndAsync();
        var longest = 0.0;
        double? time = null;
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.IndexOf(LateLine, StringComparison.Ordinal) is var at and >= 0)
            {
                // A line that ends in "late frame: 52 ms" gives 52: the text after the mark, up to
                // the next space.
                longest = Math.Max(longest, double.Parse(line[(at + LateLine.Length)..].Split(' ')[0]));
            }

            // What the game says of the awaited frame itself comes one line later.
            if (time != null)
            {
                break;
            }

            // The clock is read when the awaited line arrives, so the one further line that the
            // loop reads can raise longest but not the time. If the output ends without the
            // awaited line, time stays null and the method throws with the child's errors.
            time = line.EndsWith(awaited, StringComparison.Ordinal) ? clock.Elapsed.TotalMilliseconds : null;
        }

        process.Kill();
        process.WaitForExit();
        return time is { } reached
            ? (reached, longest)
            : throw new InvalidOperationException($"{command[0]} did not come to '{awaited}': {errors.Result}");
    }
}
