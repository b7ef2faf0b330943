/*
 * Runs an empty window and then the game with a player at level 150, each in its own process, and
 * compares what they cost. The variable set in Open tells the child which of the two to be, and
 * Program hands over to GameWindow before it picks any benchmark. The child prints a line for each
 * state, which Open turns into costs that Run looks up by state.
 */
using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>What the game in its window asks of a machine that it shares all day, against an empty window.</summary>
public sealed class WindowBenchmark : Benchmark
{
    private const int Level = 150;

    public override void Run()
    {
        if (StartBenchmark.FindPlayersBuild() is not { } build)
        {
            return;
        }

        var (bench, player) = (StartBenchmark.PrecompiledGame(build), StartBenchmark.PlayerAt(Level));
        // Both sequences are lazy, so the second process starts only after the first has ended,
        // and neither disturbs the other's figures. ToDictionary runs them to the end before the
        // folders are deleted, and throws if a state is reported twice.
        var costs = Open(bench, GameWindow.Empty).Concat(Open(bench, player)).ToDictionary();
        Directory.Delete(Path.GetDirectoryName(bench)!, recursive: true);
        Directory.Delete(player, recursive: true);

        var empty = costs[GameWindow.Empty];
        foreach (var (state, cost) in costs)
        {
            Print(state, $"{cost.Processor:P1} of a core, {cost.LateFrames:P1} of the frames late, {cost.Megabytes:0} MB");
        }

        // The share is a fraction, so 0.004 becomes 0.4 percent.
        AtMost("late frames on the street, percent", 100 * costs[GameWindow.Street].LateFrames, 1);
        AtMost("processor time asleep, times the empty window", costs[GameWindow.Sleep].Processor / empty.Processor, 3);
        AtMost("memory on the street, times the empty window", costs[GameWindow.Street].Megabytes / empty.Megabytes, 3.5);
        AtMost("memory after every view, times the empty window", costs[GameWindow.Tour].Megabytes / empty.Megabytes, 5);
    }

    private static IEnumerable<KeyValuePair<string, WindowCost>> Open(string bench, string folder)
    {
        var info = new ProcessStartInfo("dotnet", [bench]) { RedirectStandardOutput = true };
        info.Environment[GameWindow.Variable] = folder;
        using var process = Process.Start(info)!;
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(GameWindow.Report, StringComparison.Ordinal))
            {
                // After the mark, "Name 0.05 0.01 180" reads as state Name with 5 percent of a
                // core, 1 percent late frames and 180 MB. A state's name can hold no space.
                var words = line[GameWindow.Report.Length..].Split(' ');
                var figures = Array.ConvertAll(words[1..], word => double.Parse(word, CultureInfo.InvariantCulture));
                yield return new(words[0], new WindowCost(figures[0], figures[1], figures[2]));
            }
        }

        process.WaitForExit();
    }

    /// <summary>Cores kept busy, the share of late frames, and what stays resident.</summary>
    private readonly record struct WindowCost(double Processor, double LateFrames, double Megabytes);
}
