namespace Game.Assets;

/// <summary>The version file: which resources version the cached files have, and for which client.</summary>
public sealed record ResourcesVersion(string clientVersion, int resourcesVersion);
