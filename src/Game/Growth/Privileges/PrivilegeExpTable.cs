namespace Game.Growth;

/// <summary>VIP experience for sale.</summary>
[Table("vip_item")]
public sealed record PrivilegeExpTable(int ID, int Currency, int Exp, int CostId, int Cost);
