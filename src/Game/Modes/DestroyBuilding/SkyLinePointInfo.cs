namespace Game.Modes.DestroyBuilding;

/// <summary>A chest that opens once the day's best damage reaches its threshold.</summary>
[Table("skyline_points")]
public sealed record SkyLinePointInfo(int Id, int SkylineId, float DamageValue, int DamagePower, int RewardIDs, int level)
{
    public OperationData Damage => OperationData.Create(DamageValue, DamagePower);
}
