using System.Collections;

namespace VURUD.Util;

/// <summary>
/// Lets any thread hand work to the main thread, and the main thread hand work to others. Its first use must be on the main thread.
/// </summary>
public sealed class LoomUtil : Component
{
    private const string NodeName = "HXLoom";

    private static readonly Queue<Action> FrameQueue = [];
    private static LoomUtil? _current;

    private readonly Lock _gate = new();
    private readonly List<Action> _actions = [];
    private readonly List<DelayedQueueItem> _delayed = [];
    private readonly List<Action> _pass = [];
    private int _mainThreadId = Environment.CurrentManagedThreadId;

    static LoomUtil() => Stage.Resetting += FrameQueue.Clear;

    public static LoomUtil Current
    {
        get
        {
            Initialize();
            return _current!;
        }
    }

    public static bool IsMainThread => Environment.CurrentManagedThreadId == Current._mainThreadId;

    public static void Initialize() => _current ??= new Node(NodeName).Add<LoomUtil>();

    /// <summary>
    /// Runs an action on the main thread after a delay in game time; without one, at once when called there with nothing waiting,
    /// or else in the next frame.
    /// </summary>
    public static void QueueOnMainThread(Action? action, float time = 0)
    {
        if (action is null)
        {
            return;
        }

        if (time > 0)
        {
            Current.Delay(action, time);
        }
        else if (IsMainThread && Current._actions.Count == 0)
        {
            Guard.Run(action);
        }
        else
        {
            Current.Enqueue(action);
        }
    }

    /// <summary>Runs an action at once on the main thread, even before those that wait, and in the next frame from any other.</summary>
    public static void RunOnUI(Action? action)
    {
        if (action is null)
        {
            return;
        }

        if (IsMainThread)
        {
            Guard.Run(action);
        }
        else
        {
            Current.Enqueue(action);
        }
    }

    /// <summary>Runs an action on a worker thread.</summary>
    public static void RunAsync(Action? action) => _ = RunTask(action);

    /// <summary>Runs an action on a worker thread; the task fails with it, and is cancelled when there is none.</summary>
    public static Task RunTask(Action? action)
    {
        Initialize();
        return action is null ? Task.FromCanceled(new CancellationToken(canceled: true)) : Background.Run(() => RunLogged(action));
    }

    /// <summary>Runs an action at once on the main thread; the task fails with it.</summary>
    public static Task RunUITask(Action action)
    {
        try
        {
            action();
            return Task.CompletedTask;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return Task.FromException(error);
        }
    }

    /// <summary>Runs a routine; the task ends or fails with it.</summary>
    public static Task RunUITask(IEnumerator routine)
    {
        var end = new TaskCompletionSource();
        Current.Node.StartRoutine(Follow(routine, end));
        return end.Task;
    }

    /// <summary>Queues an action for a frame of its own.</summary>
    public static void AddFrameQueue(Action action)
    {
        Initialize();
        FrameQueue.Enqueue(action);
    }

    protected override void OnUpdate()
    {
        // While a window opens, the game may have started on another thread.
        _mainThreadId = Environment.CurrentManagedThreadId;
        lock (_gate)
        {
            _pass.AddRange(_actions);
            _actions.Clear();
        }

        RunPass();
        lock (_gate)
        {
            TakeDue();
        }

        RunPass();
        if (FrameQueue.TryDequeue(out var action))
        {
            Guard.Run(action);
        }
    }

    protected override void OnDisable()
    {
        if (_current == this)
        {
            _current = null;
        }
    }

    private static void RunLogged(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Error(error.ToString());
            throw;
        }
    }

    private static IEnumerator Follow(IEnumerator routine, TaskCompletionSource end)
    {
        yield return Steps(routine, end);
        end.TrySetResult();
    }

    private static IEnumerator Steps(IEnumerator routine, TaskCompletionSource end)
    {
        while (MoveNext(routine, end))
        {
            yield return routine.Current is IEnumerator nested ? Steps(nested, end) : routine.Current;
        }
    }

    // A failure in a nested routine ends those around it too.
    private static bool MoveNext(IEnumerator routine, TaskCompletionSource end)
    {
        try
        {
            return !end.Task.IsCompleted && routine.MoveNext();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            end.SetException(error);
            return false;
        }
    }

    private void Enqueue(Action action)
    {
        lock (_gate)
        {
            _actions.Add(action);
        }
    }

    private void Delay(Action action, float time)
    {
        lock (_gate)
        {
            _delayed.Add(new DelayedQueueItem(Time.Now + time, action));
        }
    }

    private void TakeDue()
    {
        foreach (var item in _delayed)
        {
            if (item.IsDue)
            {
                _pass.Add(item.Action);
            }
        }

        _delayed.RemoveAll(static item => item.IsDue);
    }

    // No lock is held here, so an action may queue others.
    private void RunPass()
    {
        foreach (var action in _pass)
        {
            Guard.Run(action);
        }

        _pass.Clear();
    }

    private readonly record struct DelayedQueueItem(double Time, Action Action)
    {
        public bool IsDue => Time <= Engine.Time.Now;
    }
}
