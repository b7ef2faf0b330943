namespace Game.Assets;

/// <summary>An entry of "bundle_summary.json"; bundles with equal hashes are equal.</summary>
public sealed record Bundle(string bundleName, uint crc, string hash, string pathFile);
