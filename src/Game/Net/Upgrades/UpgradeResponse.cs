namespace Game.Net;

/// <summary>The version file of the content server.</summary>
public sealed class UpgradeResponse
{
    /// <summary>0 when the file is valid for this client.</summary>
    public int code { get; set; }

    public string? message { get; set; }

    public UpgradeResponseGroup.Data? data { get; set; }
}
