using System.Collections;

namespace Game.Battle;

/// <summary>Walks a live list from its end to its start, without a copy, so that items may come and go meanwhile.</summary>
public struct NewestFirst<T>(List<T> items) : IEnumerable<T>, IEnumerator<T>
{
    private int _index = int.MaxValue;

    public T Current { get; private set; } = default!;

    readonly object? IEnumerator.Current => Current;

    public bool MoveNext()
    {
        _index = Math.Min(_index, items.Count) - 1;
        if (_index >= 0)
        {
            Current = items[_index];
        }

        return _index >= 0;
    }

    public readonly NewestFirst<T> GetEnumerator() => new(items);

    public void Reset() => _index = int.MaxValue;

    public readonly void Dispose()
    {
    }

    readonly IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
