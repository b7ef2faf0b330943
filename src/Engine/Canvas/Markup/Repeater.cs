using System.Collections;

namespace Engine.Canvas;

/// <summary>The copies of a template in their parent, made as needed and reused; the surplus is hidden.</summary>
public sealed class Repeater<TItem>(Widget parent) : IReadOnlyList<TItem> where TItem : ViewComponents, IViewComponents<TItem>
{
    private readonly List<TItem> _items = [];

    public Widget Parent { get; } = parent;

    /// <summary>How many copies are shown.</summary>
    public int Count
    {
        get;
        set
        {
            while (_items.Count < value)
            {
                _items.Add(TItem.Create(Parent));
            }

            for (var i = 0; i < _items.Count; i++)
            {
                _items[i].Root.Active = i < value;
            }

            field = value;
        }
    }

    public TItem this[int index] => _items[index];

    /// <summary>Shows one copy for each value; wire clicks with <c>Clicked.Set</c>, as the copies are reused.</summary>
    public void Show<TValue>(IReadOnlyList<TValue> values, Action<TItem, TValue> fill)
    {
        Count = values.Count;
        for (var i = 0; i < values.Count; i++)
        {
            _items[i].Root.Means(values[i]);
            fill(_items[i], values[i]);
        }
    }

    /// <summary>Shows one more copy.</summary>
    public TItem Add() => _items[Count++];

    public IEnumerator<TItem> GetEnumerator() => _items.Take(Count).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
