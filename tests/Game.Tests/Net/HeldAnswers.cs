namespace Game.Tests;

/// <summary>
/// Answers that come late, in another order, or never. The server does at once what it is asked: only the way back is slow.
/// </summary>
public sealed class HeldAnswers(TestGame game)
{
    private readonly List<(string Api, TaskCompletionSource Arrival)> _held = [];

    /// <summary>Holds each answer of these APIs until it is released.</summary>
    public void Hold(params string[] apis) => Array.ForEach(apis, api => Answer(api, () =>
    {
        var arrival = new TaskCompletionSource();
        _held.Add((api, arrival));
        return arrival.Task;
    }));

    /// <summary>Gives every answer of an API the same delay; one of endless seconds never comes.</summary>
    public void Delay(string api, double seconds) => Answer(api, () =>
    {
        var arrival = new TaskCompletionSource();
        if (double.IsFinite(seconds))
        {
            SingletonManager.GameScope.After((long)(seconds * TimeHelper.MillisecondsPerSecond), () => Arrive(arrival));
        }

        return arrival.Task;
    });

    /// <summary>Lets an answer arrive, by default the oldest on hold.</summary>
    public void Release(string api, int index = 0)
    {
        var answer = _held.Where(answer => answer.Api == api).ElementAt(index);
        _held.Remove(answer);
        Arrive(answer.Arrival);
        game.Play(0.2);
    }

    // With the test's own context, the rest of the way would be left to another thread and some later frame.
    private static void Arrive(TaskCompletionSource arrival)
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        arrival.SetResult();
        SynchronizationContext.SetSynchronizationContext(context);
    }

    // Whatever answers now does so later.
    private void Answer(string api, Func<Task> wait)
    {
        var answer = game.Network.Overrides.GetValueOrDefault(api, server => server());
        game.Network.Overrides[api] = async server =>
        {
            var arrival = wait();
            var reply = await answer(server).ConfigureAwait(false);
            await arrival.ConfigureAwait(false);
            return reply;
        };
    }
}
