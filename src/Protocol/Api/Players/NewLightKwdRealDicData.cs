namespace Protocol;

/// <summary>One collection's stars by promotion-level id; 1 means lit.</summary>
public sealed class NewLightKwdRealDicData
{
    public Dictionary<int, int> Data { get; set; } = [];
}
