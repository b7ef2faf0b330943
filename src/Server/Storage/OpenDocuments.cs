using Newtonsoft.Json;

namespace Server.Storage;

/// <summary>The documents that one piece of work asks for, each read when it is first needed.</summary>
public sealed class OpenDocuments<T>(Func<long, string?> read)
    where T : class
{
    private readonly Dictionary<long, (T? Document, string? Stored)> _open = [];

    public T? Find(long userId)
    {
        if (!_open.TryGetValue(userId, out var entry))
        {
            var stored = read(userId);
            _open[userId] = entry = (stored is null ? null : JsonConvert.DeserializeObject<T>(stored), stored);
        }

        return entry.Document;
    }

    public T Add(long userId, T document)
    {
        _open[userId] = (document, null);
        return document;
    }

    /// <summary>Everybody who has been asked for, as the stored documents do not show their changes yet.</summary>
    public List<long> Opened => [.. _open.Keys];

    internal IEnumerable<(long UserId, string Text)> Changes() =>
        from entry in _open
        where entry.Value.Document is not null
        let text = JsonConvert.SerializeObject(entry.Value.Document)
        where text != entry.Value.Stored
        select (entry.Key, text);
}
