namespace Game.Assets;

/// <summary>Where the <see cref="AssetManager"/> knows assets from.</summary>
public enum InitStatus
{
    NotInited = 0,
    Hotfix = 1,
    Streaming = 2,
    Resources = 3,
}
