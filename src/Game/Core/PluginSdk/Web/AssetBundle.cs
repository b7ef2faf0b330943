using System.IO.Compression;
using System.Text;

namespace VURUD.Plugin;

/// <summary>A zip archive of assets, each found by the name of its entry.</summary>
public sealed class AssetBundle(byte[] archive)
{
    public const string Extension = ".bundle";

    /// <summary>The text, picture or bytes of that name, or null.</summary>
    public T? Load<T>(string name) where T : class => (T?)Load(typeof(T), name);

    private object? Load(Type kind, string name)
    {
        if (Read(name) is not { } bytes)
        {
            return null;
        }

        return kind switch
        {
            _ when kind == typeof(byte[]) => bytes,
            _ when kind == typeof(string) => Encoding.UTF8.GetString(bytes),
            _ when kind == typeof(Sprite) => Sprite.FromImage(name, bytes),
            _ => throw new NotSupportedException($"{kind.Name} is not a kind of asset."),
        };
    }

    private byte[]? Read(string name)
    {
        using var zip = new ZipArchive(new MemoryStream(archive));
        if (zip.GetEntry(name) is not { } entry)
        {
            return null;
        }

        using var source = entry.Open();
        using var content = new MemoryStream();
        source.CopyTo(content);
        return content.ToArray();
    }
}
