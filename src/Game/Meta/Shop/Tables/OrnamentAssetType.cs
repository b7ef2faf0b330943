namespace Game.Meta;

/// <summary>What stands beside a package's goods: a sprite or a moving figure.</summary>
public enum OrnamentAssetType
{
    None = -1,
    picture = 1,
    animation = 2,
}
