using System.Collections;

namespace Game.Assets;

/// <summary>
/// Brings in a bundle from the content server, or the built-in copy when that is the same or the server cannot be reached.
/// </summary>
public sealed class BundleOperation
{
    public const string Folder = "AssetBundles";

    private readonly IEnumerator _loading;
    private BundleRequest? _request;

    public BundleOperation(string bundleName)
    {
        this.bundleName = bundleName;
        _loading = Load();
    }

    public string bundleName { get; }

    /// <summary>Null until it is loaded, and when there is no such bundle.</summary>
    public AssetBundle? bundle { get; private set; }

    /// <summary>How many assets need the bundle.</summary>
    internal int RefCount { get; set; }

    public static BundleRequest Fetch(Bundle record, string url) =>
        BundleRequest.Fetch(HotfixProcessTask.AdjustUrl(Settings.Join(url, record.bundleName)), record.hash, record.crc);

    /// <summary>Takes the next step of loading; false once that has ended.</summary>
    public bool Step() => _loading.MoveNext();

    /// <summary>Blocks until loading has ended.</summary>
    public void Finish()
    {
        while (Step())
        {
            _request?.Finish();
        }
    }

    private static BundleRequest OpenBuiltIn(Bundle record) =>
        BundleRequest.Open(Settings.GetBuildInAssetPath(Settings.Join(Folder, record.bundleName)));

    private IEnumerator Load()
    {
        var manager = AssetManager.GetInstance();
        if (manager.GetProperBundle(bundleName, out var useBuildIn) is not { } record)
        {
            yield break;
        }

        for (var builtIn = useBuildIn; bundle == null; builtIn = true)
        {
            using (_request = builtIn ? OpenBuiltIn(record) : Fetch(record, manager.bundleUrl))
            {
                while (!_request.IsDone)
                {
                    yield return null;
                }

                bundle = _request.Bundle;
                AssetLogger.Log($"加载AB ： {bundleName} {_request.Error}");
            }

            if (builtIn)
            {
                yield break;
            }
        }
    }
}
