namespace Protocol;

/// <summary>The card of one role in a PvP team.</summary>
public sealed class RoleInfo
{
    public FightData? FightData { get; set; }
    public ItemData? ItemData { get; set; }
}
