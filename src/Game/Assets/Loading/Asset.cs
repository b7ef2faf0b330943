namespace Game.Assets;

/// <summary>An entry of "asset_summary.json": which bundle holds an asset, and what it needs and is needed by.</summary>
public sealed record Asset(string assetPath, string bundleName, string[]? dependences, string[]? beDepended)
{
    public override string ToString() => $"{assetPath} {bundleName}";
}
