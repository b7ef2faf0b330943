namespace Game.Assets;

/// <summary>One downloadable file in a summary: its name, MD5, length and path below the root of the downloadable files.</summary>
public sealed record RawAsset(string name, string hash, long size, string directory);
