/*
 * Gives benchmarks their shared way to time an action and to hold a figure against a limit. A
 * subclass calls Measure inside Run, then passes figures to AtMost or AtLeast, which print a
 * verdict and count failures in Missed instead of throwing, so later bars are still judged.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>One speed bar of the game; every subclass is found and run by the program.</summary>
public abstract class Benchmark
{
    private const int Rounds = 7;
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(0.6);

    public int Missed { get; protected set; }

    public abstract void Run();

    /// <summary>The cost of one call in the best of several rounds, once the compiler has settled.</summary>
    protected static Cost Measure(int calls, Action action)
    {
        var started = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(started) < WarmUp)
        {
            action();
        }

        var best = new Cost(double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            // Counts this thread's allocations only; garbage made by other threads stays out of
            // the figure.
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            started = Stopwatch.GetTimestamp();
            for (var call = 0; call < calls; call++)
            {
                action();
            }

            // Time and bytes keep separate minima, which may come from different rounds. One round
            // without garbage is therefore enough for zero bytes.
            best = new Cost(
                Math.Min(best.Microseconds, Stopwatch.GetElapsedTime(started).TotalMicroseconds / calls),
                Math.Min(best.Bytes, (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)calls));
        }

        return best;
    }

    protected static void Print(string what, object figure) => Console.WriteLine($"  {what}: {figure}");

    /// <summary>
    /// The limit itself passes. A NaN value compares false and so counts as missed.
    /// </summary>
    protected void AtMost(string what, double value, double limit) => Judge(what, value, $"at most {limit:0.##}", value <= limit);

    protected void AtLeast(string what, double value, double limit) => Judge(what, value, $"at least {limit:0.##}", value >= limit);

    private void Judge(string what, double value, string bar, bool met)
    {
        Print(what, $"{value:0.##} ({bar}) {(met ? "ok" : "MISSED")}");
        if (!met)
        {
            Missed++;
        }
    }
}
