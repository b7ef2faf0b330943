namespace Protocol;

/// <summary>The reply of "saverecord"; <c>except</c> tells the client that its login has ended.</summary>
public sealed class SaveResult
{
    public bool success { get; set; }
    public bool except { get; set; }
    public string info { get; set; } = "";
}
