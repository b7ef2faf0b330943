namespace Game.Union;

/// <summary>What one member has done to a boss.</summary>
public sealed class UnionBossDamageRank : ServerRank
{
    public FightData? Damage { get; set; }

    /// <summary>The shields broken.</summary>
    public long Shield { get; set; }

    /// <summary>The player's own row, with their present look.</summary>
    public static UnionBossDamageRank GetMyInfo(FightData? damage, long shield)
    {
        var row = GetMyInfo<UnionBossDamageRank>();
        (row.Damage, row.Shield) = (damage, shield);
        return row;
    }
}
