/*
 * Runs the life cycle of a component. Attach sets the node, picks the update lists and calls
 * OnCreate; from then on Refresh compares what should run with IsRunning and calls SwitchOn or
 * SwitchOff only on a change. Switching on joins the lists, queues the start if there was none yet
 * and calls OnEnable. Destroy goes through the same Refresh, so a running component gets OnDisable
 * before OnDestroy.
 */
using System.Reflection;

namespace Engine;

/// <summary>Behaviour attached to a node; it is called in a frame only while it runs, and only for the hooks it overrides.</summary>
public abstract class Component
{
    private static readonly Dictionary<Type, UpdateList[]> ListsByType = [];

    private UpdateList[] _lists = [];
    /// <summary>
    /// Null until Scope is first read; Destroy fills it with Scope.Closed if it still is, so later
    /// reads make no new one.
    /// </summary>
    private Scope? _scope;

    public Node Node { get; private set; } = null!;

    public bool Enabled
    {
        get;
        set
        {
            // Before Attach there is no node, so Refresh changes nothing and the value is only
            // stored.
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>Enabled, on a node that is active in the tree.</summary>
    public bool IsRunning { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Owns what must end when the component is destroyed.</summary>
    public Scope Scope => _scope ??= new Scope();

    internal bool HasStarted { get; private set; }

    internal int Activation { get; private set; }

    /// <summary>Takes the component off its node at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }

        // Set before the hooks run, so a call to Destroy from within them returns at once.
        IsDestroyed = true;
        Refresh();
        Guard.Run(static it => it.OnDestroy(), this, this);
        (_scope ??= Scope.Closed).Close();
        Node.Forget(this);
    }

    public override string ToString() => $"{GetType().Name} on '{Node?.Name}'";

    internal void Attach(Node node)
    {
        if (Node is not null)
        {
            throw new InvalidOperationException($"{this} is attached already.");
        }

        Node = node;
        // Needed before OnCreate, which may set Enabled and so switch the component on already.
        _lists = ListsOf(GetType());
        Guard.Run(static it => it.OnCreate(), this, this);
        Refresh();
    }

    internal void Start()
    {
        // If it was switched off before its turn, HasStarted stays false and the next switch-on
        // queues it again.
        if (HasStarted || !IsRunning)
        {
            return;
        }

        HasStarted = true;
        Guard.Run(static it => it.OnStart(), this, this);
    }

    internal void Refresh()
    {
        var running = Enabled && !IsDestroyed && Node is { ActiveInTree: true };
        if (running == IsRunning)
        {
            return;
        }

        // Stored before the hooks, so that one which sets Enabled compares against the new state.
        IsRunning = running;
        if (running)
        {
            SwitchOn();
        }
        else
        {
            SwitchOff();
        }
    }

    /// <summary>Called when added to a node, active or not.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Called once, before the first update.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    protected internal virtual void OnFixedUpdate() { }

    protected internal virtual void OnUpdate() { }

    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnFocus(bool focused) { }

    protected internal virtual void OnHidden(bool hidden) { }

    protected internal virtual void OnPause(bool paused) { }

    protected internal virtual void OnQuit() { }

    private static UpdateList[] ListsOf(Type type)
    {
        if (ListsByType.TryGetValue(type, out var lists))
        {
            return lists;
        }

        (string Hook, UpdateList List)[] hooks =
            [(nameof(OnFixedUpdate), Stage.FixedUpdates), (nameof(OnUpdate), Stage.Updates), (nameof(OnLateUpdate), Stage.LateUpdates)];
        return ListsByType[type] = [.. hooks.Where(it => Overrides(type, it.Hook)).Select(it => it.List)];
    }

    /// <summary>
    /// The lookup finds the most derived version. PhysicsWorld declares OnUpdate and joins
    /// Stage.Updates; SolidBody overrides none of the three and gets an empty array.
    /// </summary>
    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType != typeof(Component);

    private void SwitchOn()
    {
        Activation++;
        foreach (var list in _lists)
        {
            list.Add(this);
        }

        if (!HasStarted)
        {
            Stage.QueueStart(this);
        }

        Guard.Run(static it => it.OnEnable(), this, this);
    }

    private void SwitchOff()
    {
        foreach (var list in _lists)
        {
            // The list is not told which component stopped, only that one did.
            list.NoteRemoval();
        }

        Guard.Run(static it => it.OnDisable(), this, this);
    }
}
