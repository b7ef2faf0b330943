/*
 * Turns each report of a missing drawing into a sequence of its own, which Update steps until the
 * bundle index is ready, the drawing is loaded and Art has been given it.
 */
using System.Collections;

namespace Game.Assets;

/// <summary>Brings drawings that the packed content lacks from the bundles, as soon as these are known.</summary>
public sealed class AtlasOperation
{
    private readonly AssetProvider _bundles;
    private readonly LinkedList<IEnumerator> _iters = [];

    public AtlasOperation(AssetProvider bundles)
    {
        _bundles = bundles;
        Art.Missing += name => _iters.AddLast(Supply(name));
    }

    public void Update() => AssetUtils.UpdateCoroutine(_iters);

    private IEnumerator Supply(string name)
    {
        var manager = AssetManager.GetInstance();
        while (!manager.IsInited)
        {
            yield return null;
        }

        // HasAsset only answers whether the name is known, where GetAsset would log an error for
        // an unknown one.
        if (!manager.HasAsset(name))
        {
            yield break;
        }

        var loading = _bundles.Provide<VectorDrawing>(name, sync: false);
        while (!loading.isDone)
        {
            yield return null;
        }

        if (loading.Get<VectorDrawing>() is { } drawing)
        {
            Art.Supply(drawing);
        }
    }
}
