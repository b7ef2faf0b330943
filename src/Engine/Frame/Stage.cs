using System.Collections.Concurrent;

namespace Engine;

/// <summary>The scene tree and the order of everything within one frame; a host calls it, with or without a window.</summary>
public static class Stage
{
    private static readonly ConcurrentQueue<Action> Posted = new();
    private static readonly Queue<Component> Starting = new();
    private static readonly Queue<Node> Doomed = new();
    private static float _fixedTime;

    /// <summary>
    /// Raised when the stage is torn down, for whatever keeps state beside the tree; listeners stay for the whole process.
    /// </summary>
    public static event Action? Resetting;

    public static Node Root { get; private set; } = Node.CreateRoot();

    /// <summary>Whether the window is the active one; frames go on either way.</summary>
    public static bool HasFocus { get; private set; } = true;

    /// <summary>Whether the window is minimised; frames go on either way.</summary>
    public static bool IsHidden { get; private set; }

    /// <summary>Whether the machine sleeps or the process has been stopped.</summary>
    public static bool IsPaused { get; private set; }

    /// <summary>Set by the game or a signal, from any thread; the host then quits after the frame.</summary>
    public static bool QuitRequested { get; set; }

    /// <summary>What a window shows, in motion, while a single frame has long work to do; see <see cref="Breathe"/>.</summary>
    public static Widget? Curtain { get; set; }

    /// <summary>Set by a host that can show a picture in the middle of a frame.</summary>
    internal static Action<Widget>? ShowCurtain { get; set; }

    internal static UpdateList FixedUpdates { get; } = new(static component => component.OnFixedUpdate());

    internal static UpdateList Updates { get; } = new(static component => component.OnUpdate());

    internal static UpdateList LateUpdates { get; } = new(static component => component.OnLateUpdate());

    /// <summary>Runs one frame.</summary>
    public static void Step(double seconds)
    {
        Time.Advance(seconds);
        RunPosted();
        Input.Dispatch();
        RunStarts();
        RunFixedSteps();
        Updates.Run();
        Routine.StepAll();
        Tween.StepAll();
        RunStarts();
        CanvasRoot.StepAll();
        LateUpdates.Run();
        EndFrame();
    }

    /// <summary>
    /// Call it between the pieces of long work. Only the curtain moves on meanwhile, so nothing can come between the pieces.
    /// </summary>
    public static void Breathe()
    {
        if (Curtain is { } curtain)
        {
            ShowCurtain?.Invoke(curtain);
        }
    }

    /// <summary>Ends the long work, and hides what was shown meanwhile.</summary>
    public static void LiftCurtain()
    {
        Curtain?.Active = false;
        Curtain = null;
    }

    /// <summary>Lets the curtain live on by itself, also when the view that it belongs to has been closed.</summary>
    internal static void MoveCurtain(Widget curtain, float seconds)
    {
        var frame = Time.UnscaledDelta;
        Time.UnscaledDelta = seconds;
        curtain.Active = true;
        foreach (var component in curtain.GetAllBelow<Component>().Where(static component => component.IsRunning))
        {
            Guard.Run(static component => component.OnUpdate(), component, component);
        }

        curtain.TickTree(seconds);
        Time.UnscaledDelta = frame;
    }

    /// <summary>Runs an action on the main thread at the start of the next frame; any thread may call it.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    public static void SetFocus(bool focused)
    {
        if (HasFocus == focused)
        {
            return;
        }

        HasFocus = focused;
        if (!focused)
        {
            // Another window may get the release.
            Input.Post(new InputEvent(InputKind.PointerCancel));
        }

        Broadcast(component => component.OnFocus(focused));
    }

    public static void SetHidden(bool hidden)
    {
        if (IsHidden == hidden)
        {
            return;
        }

        IsHidden = hidden;
        Broadcast(component => component.OnHidden(hidden));
    }

    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused)
        {
            return;
        }

        IsPaused = paused;
        Broadcast(component => component.OnPause(paused));
    }

    /// <summary>Tells every component that the program ends.</summary>
    public static void Quit() => Broadcast(static component => component.OnQuit());

    /// <summary>Destroys the tree and forgets all running work, as if the process had just started.</summary>
    public static void Reset()
    {
        Root.DestroyNow();
        Root = Node.CreateRoot();
        foreach (var listener in Delegate.EnumerateInvocationList(Resetting))
        {
            Guard.Run(listener);
        }

        Routine.Reset();
        Tween.Reset();
        Input.Reset();
        Time.Reset();
        Log.Reset();
        ResetFrame();
    }

    internal static void QueueStart(Component component) => Starting.Enqueue(component);

    internal static void QueueDestroy(Node node) => Doomed.Enqueue(node);

    private static void ResetFrame()
    {
        Posted.Clear();
        Starting.Clear();
        Doomed.Clear();
        FixedUpdates.Clear();
        Updates.Clear();
        LateUpdates.Clear();
        _fixedTime = 0;
        HasFocus = true;
        IsHidden = IsPaused = QuitRequested = false;
        Curtain = null;
    }

    private static void RunPosted()
    {
        for (var left = Posted.Count; left > 0 && Posted.TryDequeue(out var action); left--)
        {
            Guard.Run(action);
        }
    }

    private static void RunStarts()
    {
        while (Starting.TryDequeue(out var component))
        {
            component.Start();
        }
    }

    private static void RunFixedSteps()
    {
        for (_fixedTime += Time.Delta; _fixedTime >= Time.FixedDelta; _fixedTime -= Time.FixedDelta)
        {
            FixedUpdates.Run();
        }
    }

    private static void EndFrame()
    {
        while (Doomed.TryDequeue(out var node))
        {
            node.DestroyNow();
        }
    }

    private static void Broadcast(Action<Component> call)
    {
        foreach (var component in Root.GetAllBelow<Component>())
        {
            Guard.Run(call, component, component);
        }
    }
}
