using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using com.archive.pb;
using Server.Http;
using Server.Storage;

namespace Server.Archive;

/// <summary>One tree of values for each user, written and read by dotted paths. Each root of a tree is a row of its own.</summary>
[Service]
public sealed class ArchiveStore
{
    private const char Separator = '.';

    // A real archive takes less than a tenth of one message.
    private const long MostBytesOfAUser = 4 * ArchiveService.MaxMessageBytes;

    private static readonly JsonDocumentOptions NewValues =
        new() { MaxDepth = ArchiveService.MaxTreeDepth - ArchiveService.MaxPathDepth, AllowDuplicateProperties = false };

    private static readonly JsonDocumentOptions StoredValues = new() { MaxDepth = ArchiveService.MaxTreeDepth };

    private static readonly JsonSerializerOptions Compact =
        new() { MaxDepth = StoredValues.MaxDepth, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Database _database;

    public ArchiveStore(Database database)
    {
        _database = database;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS archive_roots (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                root TEXT NOT NULL,
                value TEXT NOT NULL,
                PRIMARY KEY (user_id, root));
            """);
    }

    /// <summary>Applies every change or, when one does not fit, none. Applying the same changes again leaves the same tree.</summary>
    public void Apply(long userId, IReadOnlyCollection<Row> rows) => _database.Transaction(() =>
    {
        var changes = rows.Where(row => row.type is OperateType.SAVE or OperateType.DELETE).ToList();
        var roots = changes.Select(change => change.key.Split(Separator)[0]).Distinct().ToList();
        var tree = Read(userId, roots);
        foreach (var change in changes)
        {
            Apply(tree, change);
        }

        foreach (var root in roots)
        {
            Write(userId, root, tree);
        }

        var bytes = changes.Count == 0 ? 0 : _database.Number(
            "SELECT sum(octet_length(root) + octet_length(value)) FROM archive_roots WHERE user_id = ?1", userId);
        return bytes <= MostBytesOfAUser || bytes is null ? changes.Count : throw new RefusedException("The archive is full.");
    });

    /// <summary>Those of the roots that have a value, with it.</summary>
    public JsonObject Read(long userId, IEnumerable<string> roots)
    {
        var tree = new JsonObject();
        foreach (var root in roots.Distinct())
        {
            var stored = _database.Query(
                "SELECT value FROM archive_roots WHERE user_id = ?1 AND root = ?2", row => row.GetString(0), userId, root);
            if (stored is [var text])
            {
                tree[root] = JsonNode.Parse(text, documentOptions: StoredValues);
            }
        }

        return tree;
    }

    /// <summary>The JSON text of the value at a path, "null" when there is none.</summary>
    public string ReadPath(long userId, string path)
    {
        var names = path.Split(Separator);
        JsonNode? node = Read(userId, names[..1]);
        foreach (var name in names)
        {
            node = (node as JsonObject)?[name];
        }

        return TextOf(node);
    }

    public static string TextOf(JsonNode? node) => node?.ToJsonString(Compact) ?? "null";

    private static void Apply(JsonObject tree, Row change)
    {
        var names = change.key.Split(Separator);
        if (names.Length > ArchiveService.MaxPathDepth)
        {
            throw new RefusedException("A path is too deep.");
        }

        var parent = tree;
        foreach (var name in names[..^1])
        {
            if (parent[name] is not JsonObject child)
            {
                if (change.type == OperateType.DELETE)
                {
                    return;
                }

                parent[name] = child = [];
            }

            parent = child;
        }

        if (change.type == OperateType.DELETE)
        {
            parent.Remove(names[^1]);
        }
        else
        {
            parent[names[^1]] = ValueOf(change);
        }
    }

    // A text that is not of its kind is kept as it is: the client would send a refused batch for ever.
    private static JsonNode? ValueOf(Row change)
    {
        if (change.dataType == DataType.Boolean && bool.TryParse(change.data, out var flag))
        {
            return flag;
        }

        if (change.dataType == DataType.String)
        {
            return change.data;
        }

        try
        {
            var value = JsonNode.Parse(change.data, documentOptions: NewValues);

            // Half a character, written as an escape, only shows when it is written again.
            _ = TextOf(value);
            return value;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return change.data;
        }
    }

    private void Write(long userId, string root, JsonObject tree)
    {
        if (!tree.TryGetPropertyValue(root, out var value))
        {
            _database.Execute("DELETE FROM archive_roots WHERE user_id = ?1 AND root = ?2", userId, root);
        }
        else if (0 == _database.Execute(
            "INSERT OR REPLACE INTO archive_roots SELECT user_id, ?2, ?3 FROM accounts WHERE user_id = ?1", userId, root, TextOf(value)))
        {
            throw new RefusedException("The account has been deleted.");
        }
    }
}
