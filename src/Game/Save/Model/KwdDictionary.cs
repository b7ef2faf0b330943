/*
 * Wraps a plain dictionary so that its values can be models in a save tree. Reads go straight to
 * the inner dictionary, while the indexer, Add and GetOrAddDefault write through Modify, and
 * TryRemove removes through Remove. A write first has ExchangeChild move models out of and into
 * the tree, then changes the dictionary, then marks the container and its root dirty, which is the
 * flag the save pump looks for.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Game.Save;

/// <summary>A saved dictionary with integer or text keys.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class KwdDictionary<TKey, TValue> : ArchivesModelBase, IEnumerable<KeyValuePair<TKey, TValue>> where TKey : notnull
{
    private const string Segment = "_kwdRealDic.";

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    private readonly Dictionary<TKey, TValue> _kwdRealDic = [];

    /// <summary>
    /// A value type can't be a model, so the walk is skipped; for other values, such as strings,
    /// the cast gives null and callers pass over them.
    /// </summary>
    protected override IEnumerable<Child> Children => typeof(TValue).IsValueType
        ? []
        : _kwdRealDic.Select(entry => new Child(Segment + entry.Key, entry.Value as ArchivesModelBase));

    public TValue this[TKey key]
    {
        get => Get(key);
        set => Modify(key, value);
    }

    public override object? ValueOf(string member) => member == nameof(_kwdRealDic) ? _kwdRealDic : base.ValueOf(member);

    public int Count() => _kwdRealDic.Count;

    public Dictionary<TKey, TValue>.KeyCollection Keys() => _kwdRealDic.Keys;

    public Dictionary<TKey, TValue>.ValueCollection Values() => _kwdRealDic.Values;

    public bool ContainsKey(TKey key) => _kwdRealDic.ContainsKey(key);

    public bool ContainsValue(TValue value) => _kwdRealDic.ContainsValue(value);

    public TValue Get(TKey key) => _kwdRealDic[key];

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _kwdRealDic.TryGetValue(key, out value);

    public TValue? GetValueOrDefault(TKey key) => _kwdRealDic.GetValueOrDefault(key);

    public TValue GetValueOrDefault(TKey key, TValue defaultValue) => _kwdRealDic.GetValueOrDefault(key, defaultValue);

    /// <summary>For what the save lists from the first time that it is asked for.</summary>
    public TValue? GetOrAddDefault(TKey key)
    {
        if (!ContainsKey(key))
        {
            // Asking for an absent key changes the save: a missing int is stored as 0, a missing
            // model as null.
            Modify(key, default!);
        }

        return Get(key);
    }

    public void Add(TKey key, TValue value)
    {
        if (ContainsKey(key))
        {
            throw new ArgumentException($"An item with the same key has already been added. Key: {key}");
        }

        Modify(key, value);
    }

    /// <summary>Adds the entry or replaces its value.</summary>
    public void Modify(TKey key, TValue value)
    {
        // Must precede the write: a model that already has another place in a tree makes this
        // throw, and the dictionary is then still unchanged. Under key 1002 a joining model gets a
        // path ending in "_kwdRealDic.1002".
        ExchangeChild(GetValueOrDefault(key), value, Segment, key);
        _kwdRealDic[key] = value;
        MarkContainerDirty();
    }

    /// <summary>The key must be present; see <see cref="TryRemove"/>.</summary>
    public void Remove(TKey key)
    {
        ExchangeChild(Get(key), default, Segment, key);
        _kwdRealDic.Remove(key);
        MarkContainerDirty();
    }

    public bool TryRemove(TKey key)
    {
        var present = ContainsKey(key);
        if (present)
        {
            Remove(key);
        }

        return present;
    }

    public void Clear()
    {
        // Children reads the dictionary, so models must leave the tree before it is emptied.
        RemoveChildren();
        _kwdRealDic.Clear();
        MarkContainerDirty();
    }

    public Dictionary<TKey, TValue>.Enumerator GetEnumerator() => _kwdRealDic.GetEnumerator();

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
