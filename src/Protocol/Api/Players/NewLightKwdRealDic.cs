namespace Protocol;

/// <summary>Collection stars by collection id.</summary>
public sealed class NewLightKwdRealDic
{
    public Dictionary<int, NewLightKwdRealDicData> Data { get; set; } = [];
}
