using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>A zip archive of assets, held in memory: views, drawings, pictures, shaders, texts and whatever else.</summary>
public sealed class AssetBundle
{
    private readonly Dictionary<string, byte[]> _files = new(StringComparer.OrdinalIgnoreCase);

    public AssetBundle(byte[] zip)
    {
        using var archive = new ZipArchive(new MemoryStream(zip));
        foreach (var entry in archive.Entries.Where(entry => entry.Name.Length > 0))
        {
            using var content = new MemoryStream();
            using var packed = entry.Open();
            packed.CopyTo(content);
            _files[entry.FullName] = content.ToArray();
        }
    }

    /// <summary>
    /// What one file of the archive holds, by its path or its bare name: a drawing with its sprites, a view with its template, and so on.
    /// Any thread may call it.
    /// </summary>
    public object[] Load(string name)
    {
        var path = _files.ContainsKey(name) ? name : _files.Keys.FirstOrDefault(path => BareName(path) == BareName(name));
        return path is null ? [] : Read(path, _files[path]);
    }

    /// <summary>Everything of one type that is in the archive. Any thread may call it.</summary>
    public List<T> LoadAll<T>() => [.. _files.SelectMany(file => Read(file.Key, file.Value)).OfType<T>()];

    private static string BareName(string path) => Path.GetFileNameWithoutExtension(path).ToLowerInvariant();

    private static object[] Read(string path, byte[] bytes)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        switch (Path.GetExtension(path).ToLowerInvariant())
        {
            case Art.Extension:
                var drawing = VectorDrawing.Read(bytes);
                return [drawing, drawing.MakeSprite(), .. drawing.Groups.Skip(1).Select(group => drawing.MakeSprite(group.Name)!)];
            case ".xml":
                var view = Markup.Parse(Encoding.UTF8.GetString(bytes), path);
                return [view, ObjectTemplate.Of(name, view)];
            case Shader.Extension:
                return [.. Shader.Parse(ScriptLine.Split(path, Encoding.UTF8.GetString(bytes)))];
            case ".png" or ".jpg" or ".webp":
                return Sprite.FromImage(name, bytes) is { } sprite ? [sprite] : [];
            case ".txt" or ".csv" or ".json":
                return [Encoding.UTF8.GetString(bytes)];
            default:
                return [bytes];
        }
    }
}
