using System.Text.Json;

namespace Game.Assets;

/// <summary>The build definition: content/define.json with the digest of the built-in files added by the packer.</summary>
public sealed class GameDefineJson
{
    public bool debug_mode { get; set; }
    public int version1 { get; set; }
    public int version2 { get; set; }
    public int version3 { get; set; }
    public string bundleHash { get; set; } = "";

    /// <summary>Reads what the packer wrote. The first picture waits for it, and a serializer would take longer to get ready.</summary>
    public static GameDefineJson Read(string text)
    {
        using var json = JsonDocument.Parse(text);
        var define = json.RootElement;
        return new GameDefineJson
        {
            debug_mode = define.GetProperty(nameof(debug_mode)).GetBoolean(),
            version1 = define.GetProperty(nameof(version1)).GetInt32(),
            version2 = define.GetProperty(nameof(version2)).GetInt32(),
            version3 = define.GetProperty(nameof(version3)).GetInt32(),
            bundleHash = define.GetProperty(nameof(bundleHash)).GetString()!,
        };
    }
}
