namespace Game.Assets;

/// <summary>Loads assets one after another, one in each frame; a missing one does not stop the chain.</summary>
public sealed class SequenceAsyncLoader(Action? onComplete)
{
    private readonly Queue<Action> _loads = [];

    public void AddTask<T>(string path, Action<T?, object?> onLoaded, object? userdata = null) where T : class =>
        _loads.Enqueue(() => ResourceManager.GetInstance().LoadAssets<T>(path, asset =>
        {
            onLoaded(asset, userdata);
            Start();
        }));

    public void Start() => (_loads.TryDequeue(out var load) ? load : onComplete)?.Invoke();
}
