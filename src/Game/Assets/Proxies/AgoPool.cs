namespace Game.Assets;

/// <summary>Keeps given-up instances of the registered templates for their next use.</summary>
public sealed class AgoPool
{
    private readonly Dictionary<string, PoolEnity> _poolMap = [];

    /// <summary>Lets so many instances of a template be kept; the first word on a template counts.</summary>
    public void Register(string? prefabName, int capacity)
    {
        if (!string.IsNullOrEmpty(prefabName))
        {
            _poolMap.TryAdd(prefabName, new PoolEnity([], capacity));
        }
    }

    /// <summary>Keeps no more instances of a template, and gives up those that wait.</summary>
    public void Unregister(string prefabName)
    {
        if (!_poolMap.Remove(prefabName, out var entry))
        {
            return;
        }

        foreach (var ago in entry.Data)
        {
            ago.IsPooled = false;
            ago.Dispose();
        }
    }

    public void UnregisterAll() => _poolMap.Keys.ToList().ForEach(Unregister);

    public bool HasSpace(string prefabName) => _poolMap.TryGetValue(prefabName, out var entry) && entry.Data.Count < entry.Capacity;

    public void Recycle(AsyncGameObject ago) => _poolMap.GetValueOrDefault(ago.prefabName)?.Data.Add(ago);

    /// <summary>The instance that was given up last, or null.</summary>
    public AsyncGameObject? Get(string prefabName)
    {
        if (!_poolMap.TryGetValue(prefabName, out var entry) || entry.Data.Count == 0)
        {
            return null;
        }

        var ago = entry.Data[^1];
        entry.Data.RemoveAt(entry.Data.Count - 1);
        return ago;
    }

    private sealed record PoolEnity(List<AsyncGameObject> Data, int Capacity);
}
