using System.Globalization;

namespace Engine;

/// <summary>Brings in an asset bundle, from the cache if it holds one of the same content; poll it or yield it from a routine.</summary>
public sealed class BundleRequest : IWaitable, IDisposable
{
    private const string CacheFolder = "bundles";

    private readonly WebRequest? _download;
    private readonly Func<AssetBundle> _open;
    private Task<AssetBundle>? _opening;

    private BundleRequest(Func<AssetBundle> open, WebRequest? download = null)
    {
        (_open, _download) = (open, download);
        _opening = download is null ? Background.Run(open) : null;
    }

    public bool IsDone
    {
        get
        {
            if (_opening is null && _download!.IsDone)
            {
                _opening = _download.Error is { } error
                    ? Task.FromException<AssetBundle>(new IOException($"{error} [{_download.Url}]"))
                    : Background.Run(_open);
            }

            return _opening is { IsCompleted: true };
        }
    }

    /// <summary>The bundle once the request is done, or null if it failed.</summary>
    public AssetBundle? Bundle => IsDone && _opening!.IsCompletedSuccessfully ? _opening.Result : null;

    /// <summary>Why the request failed, or null.</summary>
    public string? Error => IsDone ? _opening!.Exception?.GetBaseException().Message : null;

    /// <summary>Opens a file of the device.</summary>
    public static BundleRequest Open(string file) => new(() => new AssetBundle(File.ReadAllBytes(file)));

    /// <summary>
    /// Downloads a bundle unless the cache holds one with the hash, which is written as 32 hexadecimal digits. A download with another
    /// checksum is refused.
    /// </summary>
    public static BundleRequest Fetch(string url, string hash, uint crc)
    {
        if (!UInt128.TryParse(hash, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var key))
        {
            return new BundleRequest(() => throw new FormatException($"'{hash}' is not the hash of a bundle."));
        }

        var cached = Path.Combine(Device.Current.CacheFolder, CacheFolder, key.ToString("x32", CultureInfo.InvariantCulture));
        if (File.Exists(cached))
        {
            return new BundleRequest(() => OpenCached(cached));
        }

        var arrival = $"{cached}.{Guid.NewGuid():N}";
        return new BundleRequest(() => Install(arrival, cached, crc), WebRequest.Download(url, arrival));
    }

    /// <summary>Blocks until the request has ended, for the rare caller that cannot go on without the bundle.</summary>
    public void Finish()
    {
        _download?.Finish();
        if (!IsDone)
        {
            Task.WaitAny(_opening!);
        }
    }

    /// <summary>Abandons a download that is still running.</summary>
    public void Dispose() => _download?.Dispose();

    // A damaged copy must not stand in the way of a new download.
    private static AssetBundle OpenCached(string file)
    {
        try
        {
            return new AssetBundle(File.ReadAllBytes(file));
        }
        catch (InvalidDataException)
        {
            File.Delete(file);
            throw;
        }
    }

    private static AssetBundle Install(string arrival, string cached, uint crc)
    {
        try
        {
            var content = File.ReadAllBytes(arrival);
            if (Crc32.Of(content) != crc)
            {
                throw new InvalidDataException("The bundle arrived with another checksum.");
            }

            var bundle = new AssetBundle(content);
            File.Move(arrival, cached, overwrite: true);
            return bundle;
        }
        finally
        {
            File.Delete(arrival);
        }
    }
}
