namespace Game.Battle;

/// <summary>Counts events by key. A check that succeeds uses the count up at the end of the frame, so every skill sees it.</summary>
public sealed class EventCounter
{
    private readonly Dictionary<int, int> _counts = [];
    private readonly HashSet<int> _used = [];

    public void Add(int key = 0) => _counts[key] = _counts.GetValueOrDefault(key) + 1;

    public bool Check(int key = 0, int atLeast = 1)
    {
        if (_counts.GetValueOrDefault(key) < atLeast)
        {
            return false;
        }

        MarkUsed(key);
        return true;
    }

    public void MarkUsed(int key = 0) => _used.Add(key);

    public void AfterUpdate()
    {
        foreach (var key in _used)
        {
            _counts.Remove(key);
        }

        _used.Clear();
    }

    public void Reset()
    {
        _counts.Clear();
        _used.Clear();
    }
}
