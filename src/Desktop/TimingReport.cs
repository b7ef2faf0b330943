/*
 * WindowRun calls Add with the cost of each shown frame, which prints changes of state and late
 * frames at once and collects the frames of play. Dispose then prints what 50, 95 and 99 percent
 * of those stayed within. Times count from the start of the process, so they include the runtime's
 * own start.
 */
using System.Diagnostics;

namespace Desktop;

/// <summary>Prints what happens when in a window: the states of the game, late frames, sounds, and at the end the usual frame.</summary>
internal sealed class TimingReport : IDisposable
{
    private readonly DateTime _processStart = Process.GetCurrentProcess().StartTime;
    private readonly List<FrameCost> _playFrames = [];
    private string? _state;

    public void Add(FrameCost cost)
    {
        // Behind the curtain the next state is being entered, but cannot be seen yet.
        var isBehindCurtain = Stage.Curtain != null && GameControl.GetCurrentStateId() >= GameConstants.GAME_STATE_LEVEL;
        var state = isBehindCurtain ? _state : GameControl.GetInstance().GameStateMachine.CurrentState?.GetType().Name ?? "first frame";
        // No state is recorded before the first frame; once one is, the handler is not added
        // again.
        if (_state is null)
        {
            Mixer.Current.Started.Add(clip => Print($"sound {clip.Name}"));
        }

        if (state != _state)
        {
            Print(_state = state!);
        }

        // At a target of 60 frames a second, this is a frame over 16.7 ms.
        if (cost.Total.TotalSeconds > 1.0 / Time.TargetFrameRate)
        {
            Print($"late frame: {Describe(part => part(cost))}");
        }

        if (GameControl.GetCurrentStateId() >= GameConstants.GAME_STATE_LEVEL && !isBehindCurtain)
        {
            _playFrames.Add(cost);
        }
    }

    public void Dispose()
    {
        foreach (var percent in _playFrames.Count > 0 ? (int[])[50, 95, 99] : [])
        {
            // An index into the sorted costs: 200 frames give 100, 190 and 198. It stays below the
            // count because each percentage is under 100.
            var rank = _playFrames.Count * percent / 100;
            // Each part is sorted by itself, so step, paint and present may come from different
            // frames and need not add up to the total.
            Print($"{percent}% of {_playFrames.Count} frames within: {Describe(part => _playFrames.Select(part).Order().ElementAt(rank))}");
        }
    }

    private static string Describe(Func<Func<FrameCost, TimeSpan>, TimeSpan> measure) =>
        $"{measure(cost => cost.Total).TotalMilliseconds:0.0} ms (step {measure(cost => cost.Step).TotalMilliseconds:0.0}, " +
        $"paint {measure(cost => cost.Paint).TotalMilliseconds:0.0}, present {measure(cost => cost.Present).TotalMilliseconds:0.0})";

    private void Print(string text) => Console.WriteLine($"{(DateTime.Now - _processStart).TotalSeconds,8:0.000} {text}");
}
