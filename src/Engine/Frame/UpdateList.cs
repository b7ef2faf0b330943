namespace Engine;

/// <summary>The running components that want one of the per-frame calls, in the order they were switched on.</summary>
internal sealed class UpdateList(Action<Component> call)
{
    private readonly List<Entry> _entries = [];
    private bool _hasStale;

    public void Add(Component component)
    {
        // Without frames in between, switching a component on and off would pile up entries.
        if (_entries.Count > 0 && _entries[^1].Component == component)
        {
            _entries[^1] = new Entry(component, component.Activation);
        }
        else
        {
            _entries.Add(new Entry(component, component.Activation));
        }
    }

    public void NoteRemoval() => _hasStale = true;

    public void Clear() => _entries.Clear();

    public void Run()
    {
        if (_hasStale)
        {
            _hasStale = false;
            _entries.RemoveAll(static entry => !entry.IsCurrent);
        }

        for (int i = 0, count = _entries.Count; i < count; i++)
        {
            var entry = _entries[i];
            if (entry.IsCurrent && entry.Component.HasStarted)
            {
                Guard.Run(call, entry.Component, entry.Component);
            }
        }
    }

    private readonly record struct Entry(Component Component, int Activation)
    {
        public bool IsCurrent => Component.IsRunning && Component.Activation == Activation;
    }
}
