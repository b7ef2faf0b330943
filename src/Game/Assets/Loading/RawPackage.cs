namespace Game.Assets;

/// <summary>Downloadable files that travel together, with the digest of the whole.</summary>
public sealed record RawPackage(string Hash, RawAsset[] Array);
