/*
 * Keeps a list of actions for each container and calls them once per run. Requests only land in
 * _pending, so registering from inside an action does not alter the lists being walked;
 * ApplyPending merges them when the next run starts. A container's first action also gives it a
 * Cleaner, through which the container's end reaches CleanAll.
 */
namespace LogicUtils;

/// <summary>Runs the per-frame actions of components and services. Changes take effect at the start of its next run.</summary>
public abstract class SchedulerUpdate(int order) : LogicScheduler
{
    private readonly OrderedDictionary<IAutoCleanerContainer, List<Action>> _actions = [];

    // True registers, false unregisters; the last request for a pair decides.
    private readonly OrderedDictionary<(IAutoCleanerContainer Container, Action Action), bool> _pending = [];

    public override int Order => order;

    public bool Valid => !Invalid;

    /// <summary>Calls the action every frame while its container is valid. Ignored before this scheduler is initialized.</summary>
    public void RegisterUpdate(IAutoCleanerContainer? container, Action? action) => Request(container, action, register: true);

    public void UnregisterUpdate(IAutoCleanerContainer? container, Action? action) => Request(container, action, register: false);

    /// <summary>Drops the container's actions at once.</summary>
    public void CleanAll(IAutoCleanerContainer? container)
    {
        if (container != null && _actions.TryGetValue(container, out var actions))
        {
            // Empties the list but keeps the container's entry, so the positions that OnUpdate
            // counts through do not shift.
            actions.Clear();
        }
    }

    protected override void OnUpdate()
    {
        ApplyPending();
        for (var i = 0; i < _actions.Count; i++)
        {
            var (container, actions) = _actions.GetAt(i);
            // Count and Valid are read again before each action, so one that ends its own
            // container also stops the actions behind it.
            for (var j = 0; j < actions.Count && container.Valid; j++)
            {
                actions[j]();
            }
        }
    }

    protected override void OnDispose()
    {
        _actions.Clear();
        _pending.Clear();
    }

    private void Request(IAutoCleanerContainer? container, Action? action, bool register)
    {
        if (Valid && container != null && action != null)
        {
            // A repeated pair overwrites its value but keeps its first place in the order.
            _pending[(container, action)] = register;
        }
    }

    private void ApplyPending()
    {
        foreach (var ((container, action), register) in _pending)
        {
            if (register)
            {
                RegisterUpdateImmediately(container, action);
            }
            else if (_actions.TryGetValue(container, out var actions))
            {
                // Delegates match by target and method, so a new delegate for the same method of
                // the same object removes the old one.
                actions.Remove(action);
            }
        }

        _pending.Clear();
    }

    private void RegisterUpdateImmediately(IAutoCleanerContainer container, Action action)
    {
        if (!_actions.TryGetValue(container, out var actions))
        {
            _actions[container] = actions = [];
            container.RegisterAutoCleaner(new Cleaner(this));
        }

        if (!actions.Contains(action))
        {
            actions.Add(action);
        }
    }

    /// <summary>
    /// As a record, two cleaners with the same owner are equal, and AutoCleanerHelper keeps just
    /// one.
    /// </summary>
    private sealed record Cleaner(SchedulerUpdate Owner) : IAutoCleaner
    {
        public void Clean(IAutoCleanerContainer container) => Owner.CleanAll(container);
    }
}
