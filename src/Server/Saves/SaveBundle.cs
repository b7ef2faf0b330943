using System.Text.Json.Serialization;

namespace Server.Saves;

/// <summary>A player's whole progress: one JSON text for each module of the game.</summary>
public sealed class SaveBundle
{
    /// <summary>The <see cref="UUID"/> that tells a client to start afresh, whatever its device holds.</summary>
    public const string NewAccount = "NEW-ACCOUNT";

    [JsonRequired]
    public string UserID { get; set; } = "";

    public string? UUID { get; set; } = "";
    public double TimeStamp { get; set; }
    public string? Version { get; set; } = "";

    [JsonRequired]
    public Dictionary<string, string?> Modules { get; set; } = [];
}
