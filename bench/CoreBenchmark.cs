/*
 * Checks that posting a message, updating idle timers and calculating with big numbers allocate
 * nothing. Listeners and timers are registered on the game scope before measuring, so their own
 * setup garbage is not counted.
 */
namespace Bench;

/// <summary>Messages, idle timers and big numbers are used every frame and must make no garbage.</summary>
public sealed class CoreBenchmark : Benchmark
{
    private const int Listeners = 10;
    private const int IdleTimers = 1000;
    private const long OneHour = 3_600_000;

    public override void Run()
    {
        using var host = new HeadlessHost();
        // Shared by the listeners, the timers and the arithmetic below, which gives each result a
        // use.
        var heard = 0;
        for (var i = 0; i < Listeners; i++)
        {
            ENUM_MSG_TYPE.MSG_EPISODE_JUDGE.Listen(SingletonManager.GameScope, (_, judge) => heard += judge);
        }

        for (var i = 0; i < IdleTimers; i++)
        {
            // An hour in milliseconds is far beyond the benchmark's length, so updates meet timers
            // that are still waiting.
            SingletonManager.GameScope.After(OneHour, () => heard++);
        }

        var gold = OperationData.Create(1.234f, 40);
        var price = OperationData.Create(5.5f, 37);
        WithoutGarbage("message with ten listeners", Measure(100_000, () => ENUM_MSG_TYPE.MSG_EPISODE_JUDGE.Post(1, 1)));
        WithoutGarbage("tick of 1,000 idle timers", Measure(1000, Scheduler.Scheduler.GetInstance().Update));
        WithoutGarbage("big-number multiply, subtract and compare",
            Measure(100_000, () => heard += gold - (price * 1.07f) > price ? 1 : 0));
    }

    /// <summary>
    /// Prints the time for information only; the verdict rests on the bytes.
    /// </summary>
    private void WithoutGarbage(string what, Cost cost)
    {
        Print(what, cost);
        AtMost("bytes", cost.Bytes, 0);
    }
}
