/*
 * Turns a side's reported attributes into damage estimates, and these into one power figure.
 * SetProperty fills the table first; the damage properties then compute from it at each read.
 * RefreshRevisionValue needs both sides filled, and writes the attack factor and the health that
 * the replay uses. Until it has run, the factor is 1 and the health is the default value.
 */
using static Game.Config.GameConstants;

namespace Game.Replay.Pvp;

/// <summary>What one side of a replay has in attributes, and how its power compares with the other's.</summary>
public sealed class PvpPropertyUtils
{
    /// <summary>
    /// Filled by SetProperty, one entry per attribute id; before that, GetProperty returns the
    /// caller's default.
    /// </summary>
    private readonly Dictionary<int, OperationData> _baseProperty = [];

    public static StandardizedConfig STANDARDIZED_CONFIG => TableCache.Get<StandardizedConfig>();

    public BattleTeam? BattleTeam { get; private set; }

    public OperationData CriticalDamage { get; private set; }

    /// <summary>What the weaker side's attack is multiplied by; 1 for the stronger one.</summary>
    public OperationData AttackRevisionValue { get; private set; } = OperationData.One;

    public OperationData MaxHpRevision { get; private set; }

    public OperationData AttackValue => GetProperty(COMBAT_ATTRIBUTE_ATTACK_POWER);
    public OperationData AttackPower => GetProperty(COMBAT_ATTRIBUTE_BASIC_ATTACK_DAMAGE);
    public OperationData SkillPower => GetProperty(COMBAT_ATTRIBUTE_SKILL_DAMAGE);
    public OperationData AdvancedPower => GetProperty(COMBAT_ATTRIBUTE_ADVANCED_ATTACK_POWER);
    public OperationData CriticalRate => GetProperty(COMBAT_ATTRIBUTE_CRIT_RATE);
    public OperationData SkillAccelerate => GetProperty(COMBAT_ATTRIBUTE_SKILL_COOLDOWN, OperationData.One);
    public OperationData PetAttackPower => GetProperty(COMBAT_ATTRIBUTE_PARTNER_BASIC_ATTACK_DAMAGE);
    public OperationData PetAttackIncrease => GetProperty(COMBAT_ATTRIBUTE_PARTNER_DAMAGE);

    /// <summary>How many times an average blow hits.</summary>
    public float MultipleDamage
    {
        get
        {
            // A triple is tried first and a double in what remains. With rates of 0.1 and 0.2 that
            // is 3 * 0.1 + 0.9 * (2 * 0.2 + 0.8) = 1.38 hits.
            var triple = GetProperty(COMBAT_ATTRIBUTE_3_COMBOS_RATE).ToClip();
            var twice = GetProperty(COMBAT_ATTRIBUTE_2_COMBOS_RATE).ToClip();
            return (3 * triple) + ((1 - triple) * ((2 * twice) + (1 - twice)));
        }
    }

    public OperationData PetAttackValue
    {
        get
        {
            // A partner without a table row, or with one of the three fields missing, adds
            // nothing. With an attack of 100 and fields of 0.5, 0.1 and 2, a partner adds 100 *
            // 0.6 * 2 = 120.
            var sum = OperationData.Zero;
            foreach (var id in BattleTeam?.Info.PartnerIds ?? [])
            {
                if (TableDatas.TryGetRow("partner", id, out var row) && row.TryGetField("Initial_1", out float first)
                    && row.TryGetField("Increase_1", out float growth) && row.TryGetField("Initial_2", out float second))
                {
                    sum += AttackValue * (first + growth) * second;
                }
            }

            return sum;
        }
    }

    public OperationData AttackDamage
    {
        get
        {
            var damage = AttackValue * Critical * MultipleDamage * (1 + AttackPower) * (1 + AdvancedPower);
            // Logged at each read, so AttackConsultValue writes an entry too; keep the value in a
            // local when it is needed more than once.
            Log.Info($"""
                AttackDamage >>>>   ## AttackValue: {damage} = {AttackValue}
                               * (1 + {CriticalRate} * ({CriticalDamage} - 1))
                               * {MultipleDamage}
                               * (1 + {AttackPower})
                               * (1 + {AdvancedPower})
                """);
            return damage;
        }
    }

    /// <summary>
    /// Divided by the cooldown attribute, which SetProperty sets to 1 when the report lacks it, so
    /// that the division leaves the damage as it is.
    /// </summary>
    public OperationData SkillDamage =>
        AttackValue * Critical * MultipleDamage * (1 + SkillPower) * (1 + AdvancedPower) / SkillAccelerate;

    public OperationData PetAttackDamage => PetAttackValue * (1 + PetAttackPower) * (1 + PetAttackIncrease);

    /// <summary>The side's power in one number, never 0.</summary>
    public OperationData AttackConsultValue
    {
        get
        {
            var sum = (AttackDamage + SkillDamage + PetAttackDamage) * (1 + (STANDARDIZED_CONFIG.CriticalDamage * CriticalRate));
            // RefreshRevisionValue divides by this and takes a logarithm, so a side without power
            // counts as 1.
            return sum.IsZero ? OperationData.One : sum;
        }
    }

    /// <summary>
    /// The average over critical and plain blows: a rate of 0.3 with a critical damage of 2 gives
    /// 1.3.
    /// </summary>
    private OperationData Critical => 1 + (CriticalRate * (CriticalDamage - 1));

    /// <summary>Compares the two sides, the attacker first.</summary>
    public static void RefreshRevisionValue(PvpPropertyUtils me, PvpPropertyUtils other)
    {
        // The order of the arguments matters: the first side gets a fixed health of 10000, the
        // second the greater of the two powers times the configured Health1.
        var (own, theirs) = (me.AttackConsultValue, other.AttackConsultValue);
        var lead = (own / theirs).Log;
        var gap = Math.Abs(lead);
        // Grows from the size of the gap, whichever side leads. With equal powers the gap is 0 and
        // this is 1, so neither attack changes; otherwise the side with the smaller power gets it.
        var help = OperationData.Create(1, 1).Pow(gap) / (1 + (STANDARDIZED_CONFIG.Attack * gap));
        (me.AttackRevisionValue, other.AttackRevisionValue) = lead < 0 ? (help, OperationData.One) : (OperationData.One, help);
        (me.MaxHpRevision, other.MaxHpRevision) = (10000, OperationData.Max(own, theirs) * STANDARDIZED_CONFIG.Health1);
    }

    /// <summary>Takes the attributes from the side's part of the report.</summary>
    public void SetProperty(BattleTeam team)
    {
        BattleTeam = team;
        // Walks the ids as one unbroken range, so an attribute numbered outside it is not read
        // from the report.
        for (var id = COMBAT_ATTRIBUTE_HP; id <= COMBAT_ATTRIBUTE_STAR_TYPE_4; id++)
        {
            // These three start from 1 when the report lacks them, the others from 0.
            var isFactor = id is COMBAT_ATTRIBUTE_ATTACK_SPEED or COMBAT_ATTRIBUTE_SKILL_COOLDOWN or COMBAT_ATTRIBUTE_HIT_RATE;
            _baseProperty[id] = team.GetValue(id, isFactor ? OperationData.One : OperationData.Zero);
        }

        // Fixed here and not read from the report, so a critical blow counts double for both
        // sides.
        CriticalDamage = 2;
    }

    public OperationData GetProperty(int id, OperationData defaultValue = default) => _baseProperty.GetValueOrDefault(id, defaultValue);
}
