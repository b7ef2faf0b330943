namespace Protocol;

/// <summary>Attribute values by attribute id.</summary>
public sealed class KwdRealDic
{
    public Dictionary<string, FightData> Data { get; set; } = [];
}
