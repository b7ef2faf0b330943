namespace Protocol;

/// <summary>A player's collection stars.</summary>
public sealed class Constellation
{
    public NewLightKwdRealDic Data { get; set; } = new();
}
