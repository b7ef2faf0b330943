using System.Collections;

namespace Game.Assets;

/// <summary>The ways to start the asset runtime without the content server.</summary>
public static class HotfixOperation
{
    public const string AssetSummary = "asset_summary.json";
    public const string BundleSummary = "bundle_summary.json";

    private const string ShaderBundle = "all_shaders";

    /// <summary>For a game without bundles.</summary>
    public static IEnumerator Start()
    {
        AssetManager.GetInstance().Init();
        yield break;
    }

    /// <summary>For a game whose bundles are all built in.</summary>
    public static IEnumerator InitWithStreamingBundle()
    {
        var summaries = new LocalInitBundleTask();
        for (var steps = summaries.Execude(); steps.MoveNext();)
        {
            yield return null;
        }

        for (var shaders = TaskHelper<List<Shader>>.Run(CacheShader); !summaries.isError && shaders.MoveNext();)
        {
            yield return null;
        }
    }

    /// <summary>Loads the shaders that all bundles share, for the rest of the run.</summary>
    public static IEnumerator CacheShader(TaskHelper<List<Shader>> helper)
    {
        var loading = new BundleOperation(ShaderBundle);
        while (loading.Step())
        {
            yield return null;
        }

        if (loading.bundle is not { } bundle)
        {
            yield break;
        }

        var reading = Background.Run(bundle.LoadAll<Shader>);
        while (!reading.IsCompleted)
        {
            yield return null;
        }

        AssetManager.GetInstance().CacheShaders(helper.Result = reading.Result);
        helper.Succeed = true;
    }

    public static bool BundleEquals(Bundle a, Bundle b) => (a.bundleName, a.crc, a.hash) == (b.bundleName, b.crc, b.hash);
}
