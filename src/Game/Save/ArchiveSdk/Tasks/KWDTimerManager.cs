/*
 * Drives two groups of timers, each ticked once a frame by its own behaviour, whose node Register
 * creates on demand. A new timer waits in a second list until the next Tick of its group takes it
 * over.
 */
namespace Game.Save;

/// <summary>Ticks every <see cref="KWDTimer"/>: those of the current scene and those that outlast it.</summary>
public sealed class KWDTimerManager : CSingleton<KWDTimerManager>
{
    private readonly List<KWDTimer> _dontDestroyTimers = [];
    private readonly List<KWDTimer> _dontDestroyTimersToAdd = [];
    private readonly List<KWDTimer> _autoDestroyTimers = [];
    private readonly List<KWDTimer> _autoDestroyTimersToAdd = [];

    public void Register(KWDTimer timer)
    {
        if (timer.EndsWithScene)
        {
            KWDAutoDestroyTimerBehaviour.Register(OnFrameUpdateAutoDestroy, OnSceneDestroy);
            _autoDestroyTimersToAdd.Add(timer);
        }
        else
        {
            KWDDotDestroyTimerBehaviour.Register(OnFrameUpdateDotDestroy);
            _dontDestroyTimersToAdd.Add(timer);
        }
    }

    private static void Tick(List<KWDTimer> timers, List<KWDTimer> toAdd)
    {
        // Merged before the loop and not during it: a callback may create a timer, and adding to
        // the list under foreach would throw.
        timers.AddRange(toAdd);
        toAdd.Clear();
        foreach (var timer in timers)
        {
            Guard.Run(static it => it.OnFrameUpdate(), timer, timer);
        }

        timers.RemoveAll(static timer => timer.IsDone);
    }

    private void OnFrameUpdateDotDestroy() => Tick(_dontDestroyTimers, _dontDestroyTimersToAdd);

    private void OnFrameUpdateAutoDestroy() => Tick(_autoDestroyTimers, _autoDestroyTimersToAdd);

    /// <summary>
    /// Timers still waiting in _autoDestroyTimersToAdd are kept.
    /// </summary>
    private void OnSceneDestroy() => _autoDestroyTimers.Clear();
}
