namespace Game.Assets;

/// <summary>Shows sprites on an image or a sprite renderer as their atlases arrive, and holds the atlas of the one it shows.</summary>
public sealed class AsyncImage : IDisposable
{
    private readonly Image? _image;
    private readonly SpriteRenderer? _spriteRenderer;
    private AssetOperation? _ao;
    private int _request;
    private bool _disposed;

    public AsyncImage(Image image) => _image = image;

    public AsyncImage(SpriteRenderer spriteRenderer) => _spriteRenderer = spriteRenderer;

    public string? atlasName { get; private set; }

    public string? spriteName { get; private set; }

    /// <summary>Only the latest of several requests shows its sprite and calls back.</summary>
    public void SetSprite(string atlasName, string spriteName, Action? onLoaded = null)
    {
        if (_disposed || (atlasName == this.atlasName && spriteName == this.spriteName))
        {
            return;
        }

        (this.atlasName, this.spriteName) = (atlasName, spriteName);
        var request = ++_request;
        _ao?.Dispose();
        _ao = ResourceFacade.GetInstance().LoadAsset<SpriteAtlas>(atlasName, atlas =>
        {
            if (request == _request)
            {
                Show(atlas?.GetSprite(spriteName));
                onLoaded?.Invoke();
            }
        });
    }

    public void Dispose()
    {
        if (_disposed)
        {
            return;
        }

        _disposed = true;
        _request++;
        Show(null);
        _ao?.Dispose();
        _ao = null;
    }

    private void Show(Sprite? sprite)
    {
        _image?.Sprite = sprite;
        _spriteRenderer?.Sprite = sprite;
    }
}
