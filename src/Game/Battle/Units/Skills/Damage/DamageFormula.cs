using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The arithmetic of an impact, free of chance and of side effects.</summary>
public static class DamageFormula
{
    private const int WholeHitLimit = 1000;
    private const int WholeLossLimit = 10000;

    // Big numbers carry float mantissas, so a whole value can come back a hair above or below itself.
    private const double WholeTolerance = 1e-5;

    /// <summary>The damage of an impact before blocking, from its attack power times its damage addition.</summary>
    public static OperationData Damage(OperationData power, RoleProperty attacker, SkillType skillType, bool againstBoss, bool critical)
    {
        var damage = critical ? power.Raised(attacker[COMBAT_ATTRIBUTE_CRITIAL_DAMAGE]) : power;
        if (SET_CAMP_ENEMY_GROUP.Contains(attacker.RoleType))
        {
            return damage;
        }

        damage = damage
            .Raised(attacker[againstBoss ? COMBAT_ATTRIBUTE_BOSS_DAMAGE : COMBAT_ATTRIBUTE_NORMAL_ENEMY_DAMAGE])
            .Raised(attacker[COMBAT_ATTRIBUTE_ADVANCED_ATTACK_POWER]);
        if (skillType != SkillType.COMMON)
        {
            damage = damage.Raised(attacker[COMBAT_ATTRIBUTE_SKILL_DAMAGE]);
        }

        if (IsPartner(attacker))
        {
            return damage.Raised(attacker[COMBAT_ATTRIBUTE_PARTNER_DAMAGE]).Raised(attacker[COMBAT_ATTRIBUTE_PARTNER_BASIC_ATTACK_DAMAGE]);
        }

        if (skillType == SkillType.COMMON)
        {
            damage = damage.Raised(attacker[COMBAT_ATTRIBUTE_BASIC_ATTACK_DAMAGE]);
        }

        return IsRole(attacker) ? damage * BattleHooks.GetInstance().RoleDamageFactor() : OperationData.Zero;
    }

    /// <summary>The value of one hit as it is shown: whole and rounded up, or three digits from a thousand on.</summary>
    public static OperationData HandleOperationData(OperationData value)
    {
        var plain = value.ToDouble();
        return plain < WholeHitLimit
            ? (float)Math.Ceiling(SnapToWhole(plain))
            : OperationData.Create((float)Math.Round((decimal)value.number, 2, MidpointRounding.AwayFromZero), value.exponent);
    }

    /// <summary>The HP that a landed hit takes; never less than 1.</summary>
    public static OperationData Loss(OperationData hit, RoleProperty attacker, RoleProperty target)
    {
        var loss = hit.Raised(attacker[COMBAT_ATTRIBUTE_DAMAGE_INCREASE]);
        var defense = target[COMBAT_ATTRIBUTE_DEFENSE_POWER];
        if (defense > OperationData.One)
        {
            loss /= defense;
        }

        var plain = loss.ToDouble();
        return plain < WholeLossLimit ? (float)Math.Max(1, Math.Floor(SnapToWhole(plain))) : loss;
    }

    public static bool IsPartner(RoleProperty unit) => SET_PARTNER_TAG.Contains(unit.RoleType);

    public static bool IsRole(RoleProperty unit) => unit.RoleType is SPRITE_TYPE_BIOLOGY_ROLE or SPRITE_TYPE_BIOLOGY_ROLE_COPY;

    public static double SnapToWhole(double value)
    {
        var whole = Math.Round(value);
        return Math.Abs(value - whole) <= Math.Abs(value) * WholeTolerance ? whole : value;
    }

    private static OperationData Raised(this OperationData value, OperationData share) =>
        share.IsZero ? value : value * (OperationData.One + share);
}
