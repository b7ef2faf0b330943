namespace Protocol;

/// <summary>A player's fighting capacity and the main role's headline attributes.</summary>
public sealed class FightInfo
{
    public FightData? Fight { get; set; }
    public FightData? Attack { get; set; }
    public FightData? CriRatio { get; set; }
    public FightData? Critical { get; set; }
    public FightData? Dodge { get; set; }
}
