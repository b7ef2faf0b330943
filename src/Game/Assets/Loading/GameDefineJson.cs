namespace Game.Assets;

/// <summary>The build definition: content/define.json with the digest of the built-in files added by the packer.</summary>
public sealed class GameDefineJson
{
    public bool debug_mode { get; set; }
    public int version1 { get; set; }
    public int version2 { get; set; }
    public int version3 { get; set; }
    public string bundleHash { get; set; } = "";
}
