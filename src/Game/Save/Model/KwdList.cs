/*
 * Keeps the items in a dictionary under long keys and, in _list, those keys in order of position,
 * so KeyAt turns an index into a key and the key finds the item. Only the dictionary is saved, so
 * listMappingLoading has to rebuild _list after reading before indexes work. Writes pass models
 * through ExchangeChild first, then change the collections, then mark the container and its root
 * dirty.
 */
using System.Collections;
using Newtonsoft.Json;

namespace Game.Save;

/// <summary>
/// A saved list. It is stored as a map from ascending keys to items, so that an item keeps its path while others come and go.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class KwdList<T> : ArchivesModelBase, IEnumerable<T>
{
    private const string Segment = "_kwdRealList.";

    private readonly List<long> _list = [];

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    private readonly Dictionary<long, T> _kwdRealList = [];

    protected override IEnumerable<Child> Children => typeof(T).IsValueType
        ? []
        : _kwdRealList.Select(entry => new Child(Segment + entry.Key, entry.Value as ArchivesModelBase));

    public T this[int index]
    {
        get => Get(index);
        set => Modify(index, value);
    }

    public override object? ValueOf(string member) => member == nameof(_kwdRealList) ? _kwdRealList : base.ValueOf(member);

    public int Count() => _list.Count;

    public T Get(int index) => _kwdRealList[KeyAt(index)];

    public bool Contains(T item) => this.IndexOf(item) >= 0;

    public void Add(T item)
    {
        // Above every key in use, so the item also comes last after a reload. Keys 0, 1, 2 without
        // the middle one leave 0 and 2, and the next is 3; an empty list starts at -1 + 1 = 0.
        var key = LargestKey() + 1;
        ExchangeChild(default, item, Segment, key);
        _kwdRealList.Add(key, item);
        _list.Add(key);
        MarkContainerDirty();
    }

    public void Modify(int index, T newItem)
    {
        // Resolved first, so that a bad index throws before the tree or the dictionary changes.
        var key = KeyAt(index);
        ExchangeChild(_kwdRealList[key], newItem, Segment, key);
        _kwdRealList[key] = newItem;
        MarkContainerDirty();
    }

    public bool Remove(T item)
    {
        var index = this.IndexOf(item);
        if (index >= 0)
        {
            RemoveAt(index);
        }

        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        var key = KeyAt(index);
        ExchangeChild(_kwdRealList[key], default, Segment, key);
        _kwdRealList.Remove(key);
        _list.RemoveAt(index);
        MarkContainerDirty();
    }

    public void Clear()
    {
        RemoveChildren();
        _kwdRealList.Clear();
        _list.Clear();
        MarkContainerDirty();
    }

    public override void listMappingLoading()
    {
        _list.Clear();
        _list.AddRange(_kwdRealList.Keys);
        // A position is the rank of its key, and a dictionary promises no enumeration order: keys
        // 5, 0, 2 become positions 2, 0, 1.
        _list.Sort();
        base.listMappingLoading();
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // The order is incomplete between reading and listMappingLoading.
    private long LargestKey() => _list.Count < _kwdRealList.Count ? _kwdRealList.Keys.Max() : _list.Count == 0 ? -1 : _list[^1];

    private long KeyAt(int index) =>
        index >= 0 && index < _list.Count ? _list[index] : throw new IndexOutOfRangeException("The index is out of range.");

    public struct Enumerator(KwdList<T> list) : IEnumerator<T>
    {
        private int _index = -1;

        public readonly T Current => list.Get(_index);

        readonly object? IEnumerator.Current => Current;

        /// <summary>
        /// Counts the live list and detects no changes: removing the current item inside a loop
        /// skips the one after it.
        /// </summary>
        public bool MoveNext() => ++_index < list.Count();

        public void Reset() => _index = -1;

        public readonly void Dispose()
        {
        }
    }
}
