/*
 * Carries one impact from its dice to the target's HP. The constructor draws critical and block
 * once, so all hits of the impact share them. Strike then deals the hits, takes the share of HP,
 * may stun, and posts MSG_SKILL_DAMAGE even if every hit missed. DealHits splits the damage, and
 * Land takes each hit that was not dodged through absorption and defense.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>One skill striking one unit. Chance is drawn in a fixed order: critical, block, once for each hit, effect.</summary>
public readonly struct SkillImpact
{
    // Past this an impact deals its damage in larger hits, so that a huge attack speed cannot stall a frame.
    private const int MostHits = 64;

    private static readonly OperationData BlockedShare = 0.5f;

    private readonly Skill _skill;
    private readonly BaseSprite _target;
    private readonly RoleProperty _attack;
    private readonly RoleProperty _defense;
    private readonly bool _critical;
    private readonly bool _blocked;

    private SkillImpact(Skill skill, BaseSprite target)
    {
        _skill = skill;
        _target = target;
        _attack = skill.skillManager.originSprite.SpriteProperties;
        _defense = target.SpriteProperties;
        _critical = Rng.Chance(Odds(COMBAT_ATTRIBUTE_CRIT_RATE, COMBAT_ATTRIBUTE_RESIST_CRITIAL_STRIKES_RATE));
        // The draw is for getting through, hence the negation: a penetrate rate of 1 against a
        // block rate of 0.25 leaves odds of 0.75, so about one impact in four is blocked.
        _blocked = !Rng.Chance(Odds(COMBAT_ATTRIBUTE_PENETRATE_RATE, COMBAT_ATTRIBUTE_BLOCK_RATE));
    }

    private SkillData Data => _skill.skillData;

    public static void Apply(Skill skill, BaseSprite target) => new SkillImpact(skill, target).Strike();

    private void Strike()
    {
        // Counted before the hits, once for each unit struck, so an impact that misses counts too.
        if (DamageFormula.IsPartner(_attack))
        {
            SkillTriggerAnalyze.GetInstance().AddPartnerAttackCount(_attack.RoleType);
        }

        if (Data.skillAction == SkillAction.IMPACT)
        {
            EffectManager.GetInstance().AddToWorld(Data.impactEffectName, _target.dummyConfig.GetDummpPos(DummyConfig.Root));
        }

        if (DealHits())
        {
            HitFeel.Play(_skill, _target, _critical);
        }

        // Runs after the hits and takes its share of what they left: with 1000 HP, hits of 400 and
        // a share of 0.1 it takes 60, not 100. Neither this nor the stun depends on a hit having
        // landed.
        TakeShareOfHp();
        if (Data.effectType == EffectType.DIZZINESS && Rng.Chance(_skill.GetValue(VariableType.EFFECT_PR)))
        {
            _target.AIBlackBoard.AddStun(_skill.GetValue(VariableType.EFFECT_TIME), Data.stunLook);
        }

        MSG_SKILL_DAMAGE.Post(Data.id, _target.SpriteID);
    }

    /// <summary>Splits the damage into hits and tells whether any of them hurt.</summary>
    private bool DealHits()
    {
        // A release time of 2 at an attack speed of 1.3 gives 2.6, dealt as 3 hits of 2.6 / 3 of
        // the damage each, so the total holds apart from rounding. At 200 the limit makes it 64
        // hits of 3.125 times the damage. Snapping keeps a float just above 3 from becoming a
        // fourth hit.
        var multi = Data.multiDamage ? Data.GetReleaseTime(_skill.GetRelevantLevel()) * AttackSpeed() : 1;
        var times = (int)Math.Clamp(Math.Ceiling(DamageFormula.SnapToWhole(multi)), 1, MostHits);
        var hit = DamageFormula.HandleOperationData(Damage() * (OperationData)(multi / times));
        var hitChance = Odds(COMBAT_ATTRIBUTE_HIT_RATE, COMBAT_ATTRIBUTE_DODGE_RATE);
        var hurt = false;
        for (var i = 0; i < times; i++)
        {
            if (Rng.Chance(hitChance))
            {
                // The operator |= calls Land every time; a short-circuiting || would skip the hits
                // after the first that hurt.
                hurt |= Land(hit);
            }
            else
            {
                MSG_HUD_MISS.Post(_target.SpriteID);
            }
        }

        return hurt;
    }

    private OperationData Damage()
    {
        // Call this once for each impact, since GetIncreaseDamage moves its counter on. With an
        // increaseValue of 0.1 and an increaseCount of 3, successive impacts add 0, 0.1, 0.2 and
        // then 0 again.
        var addition = _skill.GetValue(VariableType.DAMAGE_ADDITION) + ((Data.subData as ImpactData)?.GetIncreaseDamage() ?? 0);
        var againstBoss = _target is MonsterSprite { IsBoss: true };
        var damage = DamageFormula.Damage(AttackPower() * (OperationData)addition, _attack, Data.skillType, againstBoss, _critical);
        return _blocked ? damage * BlockedShare : damage;
    }

    /// <summary>
    /// Returns false for an absorbed hit, so an impact absorbed whole plays no HitFeel.
    /// </summary>
    private bool Land(OperationData hit)
    {
        if (_defense.RoleType == SPRITE_TYPE_BIOLOGY_ROLE)
        {
            SkillTriggerAnalyze.GetInstance().AddPlayerAttacked();
        }

        (_target as NormalBuildingSprite)?.BeAttacked(hit, _critical);
        var absorbed = _target.skillManager?.proxyManager.Absorb(hit) ?? false;
        var loss = DamageFormula.Loss(hit, _attack, _defense);
        if (DamageFormula.IsRole(_attack) || DamageFormula.IsPartner(_attack))
        {
            BattleHooks.GetInstance().ReportTeamDamage(_target, loss);
        }

        if (Debug_SKill)
        {
            BattleHooks.GetInstance().ReportTestedHit(
                Data, loss, $"skill {Data.id}: {hit} on {_target.go.Name}, critical {_critical}, blocked {_blocked}, loss {loss}");
        }

        if (absorbed)
        {
            MSG_HUD_ABSORB.Post(_target.SpriteID);
            return false;
        }

        _target.Hp -= loss;
        // The message carries the hit before defense and damage increase, so the number shown can
        // differ from the HP lost.
        MSG_HUD_ON_CAUSING_DAMAGE.Post(_target.SpriteID, _target.SpriteType, hit, _critical, _blocked);
        return true;
    }

    private void TakeShareOfHp()
    {
        // A share of an HP below zero would heal the fallen unit, and one of an endless HP would be an absurd number.
        var share = _skill.GetValue(VariableType.DAMAGE_PR);
        if (share > 0 && _target.Hp.GreaterThanZero && !BattleHooks.CountsDamage)
        {
            var loss = _target.Hp * (OperationData)share;
            _target.Hp -= loss;
            MSG_HUD_ON_CAUSING_DAMAGE.Post(_target.SpriteID, _target.SpriteType, loss, false, false);
        }
    }

    /// <summary>
    /// Not clamped: the difference can fall below 0 or rise above 1.
    /// </summary>
    private float Odds(int attackerAttribute, int targetAttribute) =>
        _attack[attackerAttribute].ToFloat() - _defense[targetAttribute].ToFloat();

    /// <summary>
    /// For a partner the second attribute is a factor, so 1 leaves the speed unchanged.
    /// </summary>
    private float AttackSpeed() =>
        _attack[COMBAT_ATTRIBUTE_ATTACK_SPEED].ToFloat()
        * (DamageFormula.IsPartner(_attack) ? _attack[COMBAT_ATTRIBUTE_PARTNER_ATTACK_SPEED_INCREASED].ToFloat() : 1);

    private OperationData AttackPower()
    {
        if (Data.impactSource == ImpactSource.SELF)
        {
            // A copy of the role strikes with the main role's attack power, and with its own only
            // when there is no main role.
            var source = _attack.RoleType == SPRITE_TYPE_BIOLOGY_ROLE_COPY ? Battlefield.MainRoleProperty ?? _attack : _attack;
            return source[COMBAT_ATTRIBUTE_ATTACK_POWER];
        }

        var sum = OperationData.Zero;
        // Empty partner slots count as zero, and a source other than SELF or PARTNERS yields zero.
        foreach (var partner in Data.impactSource == ImpactSource.PARTNERS ? Battlefield.Partners : [])
        {
            sum += partner?.SpriteProperties[COMBAT_ATTRIBUTE_ATTACK_POWER] ?? OperationData.Zero;
        }

        return sum;
    }
}
