/*
 * Turns the attributes of the main role and the partners into one number. Init must come first:
 * until it has supplied the role, GetFCV and GetFCV_2 give zero. The role is read through its
 * capacity values, which hold only what counts for this number, while partners are read live. The
 * list of partners is a snapshot, retaken by Init and on each partner message.
 */
using System.Collections.Frozen;
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The one number that sums up the strength of the main role and the partners on the field.</summary>
public sealed class FightingCapacity
{
    /// <summary>What counts of a partner just as it stands, so that a bonus of a few seconds would make the number swing.</summary>
    public static readonly FrozenSet<int> ReadFromPartners =
    [
        COMBAT_ATTRIBUTE_ATTACK_POWER, COMBAT_ATTRIBUTE_ATTACK_SPEED, COMBAT_ATTRIBUTE_PARTNER_ATTACK_SPEED_INCREASED,
        COMBAT_ATTRIBUTE_PARTNER_DAMAGE, COMBAT_ATTRIBUTE_PARTNER_BASIC_ATTACK_DAMAGE,
    ];

    private const int HitFactorConfig = 351;
    private const int PenetrationFactorConfig = 352;

    private readonly List<RoleProperty> _partners = [];
    private RoleProperty? _role;
    private OperationData _hitFactor;
    private OperationData _penetrationFactor;

    public FightingCapacity() => MSG_PARTNER_PRESENT_UPDATE.Listen(SingletonManager.GameScope, RefreshPartnerPropertyDic);

    public bool IsActivityTheme { get; private set; }

    private static OperationData One => OperationData.One;

    public void Init(RoleProperty mainRoleProperty, bool isActivityTheme)
    {
        _role = mainRoleProperty;
        IsActivityTheme = isActivityTheme;
        _hitFactor = BaseConfig.Float(HitFactorConfig);
        _penetrationFactor = BaseConfig.Float(PenetrationFactorConfig);
        // The refresh compares the theme flag with the current mode, so it has to run after the
        // flag is set.
        RefreshPartnerPropertyDic();
    }

    public void RefreshPartnerPropertyDic()
    {
        // In the other mode the list keeps the partners it last had, rather than taking in those
        // now on the field.
        if (IsActivityTheme != PropertyManager.GetInstance().IsInTheme)
        {
            return;
        }

        _partners.Clear();
        _partners.AddRange(Battlefield.Partners.ToArray().Select(partner => partner?.SpriteProperties).OfType<RoleProperty>());
    }

    public OperationData GetFCV()
    {
        if (_role is null)
        {
            return OperationData.Zero;
        }

        var critical = (Value(COMBAT_ATTRIBUTE_CRIT_RATE) + Value(COMBAT_ATTRIBUTE_RESIST_CRITIAL_STRIKES_RATE))
            * Value(COMBAT_ATTRIBUTE_CRITIAL_DAMAGE);
        // Hit and penetration each go under a root below, so fourfold hit only doubles the
        // offence. At 0 either one wipes out the offence and leaves the maximum HP alone.
        var hit = Value(COMBAT_ATTRIBUTE_HIT_RATE) * Factor(COMBAT_ATTRIBUTE_DODGE_RATE) * _hitFactor;
        var penetration = Value(COMBAT_ATTRIBUTE_PENETRATE_RATE) * Factor(COMBAT_ATTRIBUTE_BLOCK_RATE) * _penetrationFactor;
        var offence = DamageRate() * (One + critical) * Factor(COMBAT_ATTRIBUTE_BOSS_DAMAGE);
        return offence * hit.Sqrt() * penetration.Sqrt() + Value(COMBAT_ATTRIBUTE_HP_MAX);
    }

    public string GetFCVStr() => GetFCV().ToString();

    /// <summary>The offensive part alone.</summary>
    public OperationData GetFCV_2()
    {
        var critical = Value(COMBAT_ATTRIBUTE_CRIT_RATE) * Value(COMBAT_ATTRIBUTE_CRITIAL_DAMAGE);
        return _role is null ? OperationData.Zero : DamageRate() * (One + critical) * Factor(COMBAT_ATTRIBUTE_BOSS_DAMAGE);
    }

    /// <summary>The partners' damage rate; one without partners. The last partner's damage bonuses count for all.</summary>
    public OperationData GetPartnerValue()
    {
        if (_partners is not [.., var last])
        {
            return One;
        }

        var sum = OperationData.Zero;
        foreach (var partner in _partners)
        {
            sum += partner[COMBAT_ATTRIBUTE_ATTACK_POWER] * partner[COMBAT_ATTRIBUTE_ATTACK_SPEED]
                * partner[COMBAT_ATTRIBUTE_PARTNER_ATTACK_SPEED_INCREASED];
        }

        // Partners of 10 * 2 * 1 and 5 * 2 * 1, the last one with bonuses of 0.5 and 0, give 30 *
        // 1.5 = 45.
        return sum * ((One + last[COMBAT_ATTRIBUTE_PARTNER_DAMAGE]) * (One + last[COMBAT_ATTRIBUTE_PARTNER_BASIC_ATTACK_DAMAGE]));
    }

    /// <summary>
    /// Bonuses joined by a plus share one factor, so combo rates of 0.2 and 0.1 give 1.3, while
    /// separate lines multiply. The partners are added last: the factors here do not raise their
    /// share, but the callers' critical and boss factors do.
    /// </summary>
    private OperationData DamageRate()
    {
        var rate = Value(COMBAT_ATTRIBUTE_ATTACK_POWER) * Value(COMBAT_ATTRIBUTE_ATTACK_SPEED);
        rate *= Factor(COMBAT_ATTRIBUTE_2_COMBOS_RATE) + Value(COMBAT_ATTRIBUTE_3_COMBOS_RATE);
        rate *= Factor(COMBAT_ATTRIBUTE_BASIC_ATTACK_DAMAGE) + Value(COMBAT_ATTRIBUTE_SKILL_DAMAGE);
        rate *= Factor(COMBAT_ATTRIBUTE_ADVANCED_ATTACK_POWER);
        rate *= Factor(COMBAT_ATTRIBUTE_NORMAL_ENEMY_DAMAGE);
        return rate + GetPartnerValue();
    }

    /// <summary>
    /// A missing role or capacity value counts as zero, which Factor turns into a neutral one.
    /// </summary>
    private OperationData Value(int attributeID) => _role?.FindCapacity(attributeID)?.value ?? OperationData.Zero;

    private OperationData Factor(int attributeID) => One + Value(attributeID);
}
