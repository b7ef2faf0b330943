using System.Collections;

namespace Game.Assets;

/// <summary>Loads assets by name through the <see cref="ResourceManager"/>.</summary>
public sealed class ResourceAssetProvider : AssetProvider
{
    public override AssetOperation Provide<T>(string path, bool sync)
    {
        if (Find(path, typeof(T)) is not { } operation)
        {
            operation = Add(path, typeof(T));
            operation.Begin(Load<T>(operation));
        }

        // An asset that somebody else is waiting for may be wanted at once.
        if (sync && !operation.isDone)
        {
            Finish(operation, ResourceManager.GetInstance().LoadAssets<T>(NameOf<T>(path)));
        }

        Hold(operation);
        return operation;
    }

    protected override void Destroy(AssetOperation operation)
    {
        if (operation.asset == null)
        {
            Log.Error($"Asset at : {operation.path} is Null");
        }

        base.Destroy(operation);
    }

    // Packed files go by their path, and everything else by its bare name.
    private static string NameOf<T>(string path) =>
        typeof(T) == typeof(string) || typeof(T) == typeof(byte[]) ? path : Path.GetFileNameWithoutExtension(path);

    private IEnumerator Load<T>(AssetOperation operation) where T : class
    {
        ResourceManager.GetInstance().LoadAssets<T>(NameOf<T>(operation.path), asset => Finish(operation, asset));
        yield break;
    }

    private void Finish<T>(AssetOperation operation, T? asset) where T : class =>
        Finish(operation, asset, asset == null ? [] : [asset]);
}
