/*
 * Carries out a skill's hit: strike effect and screen shake first, then the action, either on each
 * chosen target or without one. OnSkillAction is where an action takes effect, be it on a unit at
 * once or through a new proxy that the proxy manager steps from then on. Bullets call it again
 * with IMPACT when they touch something, so their damage comes after the hit that fired them. The
 * target list is reused, so a choice holds only until the next one.
 */
namespace Game.Battle;

public sealed partial class Skill
{
    private readonly List<BoxCollider> _targets = [];

    /// <summary>The centre of the skill's scope and the muzzle of its bullets.</summary>
    public Vector2 ScopePoint => dummyConfig.GetDummpPos(skillData.scopeDummy);

    /// <summary>Applies an action to one receiver, which is the node of a unit's collider.</summary>
    public void OnSkillAction(SkillAction action, Node? receiver)
    {
        // Impact, recovery and customize need a living unit behind the receiver; when the lookup
        // gives null, no case matches and nothing happens. Buffs and guards ignore the receiver
        // and go to the caster.
        switch (action)
        {
            case SkillAction.IMPACT when ProxyHelper.UnitOf(receiver) is { } target:
                SkillImpact.Apply(this, target);
                break;
            case SkillAction.RECOVER when ProxyHelper.UnitOf(receiver) is { } target:
                OnRecoverSkill(target);
                break;
            case SkillAction.CUSTOMIZE when ProxyHelper.UnitOf(receiver) is { } target:
                OnCustomizeSkill(target);
                break;
            case SkillAction.BULLET:
                skillManager.proxyManager.AddProxy(Bullet.Fire(this, receiver));
                break;
            case SkillAction.SUMMONER:
                OnSummonerSkill(receiver);
                break;
            case SkillAction.BUFF:
                skillManager.proxyManager.AddProxy(new Buff(this));
                break;
            case SkillAction.SHIELD:
                skillManager.proxyManager.AddProxy(new Shield(this));
                break;
            case SkillAction.INVINCIBLE:
                skillManager.proxyManager.AddProxy(new Invincible(this));
                break;
        }
    }

    internal void Hit()
    {
        skillManager.PlayEffect(skillData.strikeEffectName, skillData.effectDummyName);
        if (skillData.shakeScreen)
        {
            Battlefield.Shake(skillData.shakeDuration, skillData.shakeStren);
        }

        if (skillData.targetCheck)
        {
            HitTargets();
        }
        else
        {
            HitWithoutTarget();
        }
    }

    private void HitTargets()
    {
        var targets = ChooseTargets();
        // The count is an upper limit: with a count of 3 and two targets found, the action runs
        // twice.
        for (var i = 0; i < Math.Min(skillData.targetCount, targets.Count); i++)
        {
            OnSkillAction(skillData.skillAction, targets[i].Node);
        }

        // Sounds once per hit at the first target, however many were struck; the count check
        // guards the index.
        if (targets.Count > 0 && skillData.skillAction == SkillAction.IMPACT)
        {
            Battlefield.PlaySound(skillData.impactAudioName, targets[0].Node.Position);
        }
    }

    private void HitWithoutTarget()
    {
        switch (skillData.subData)
        {
            case ImpactData:
                Log.Error("Skill config error : All impact skill need target");
                break;
            case RecoverData:
                Log.Error("Skill config error : All recover skill need target");
                break;
            case BulletData bullet:
                var targets = ChooseTargets();
                // Here the count is exact: with a count of 3 and one target found, one bullet is
                // aimed and two are fired without a receiver. Continuous bullets are never aimed.
                for (var i = 0; i < skillData.targetCount; i++)
                {
                    OnSkillAction(SkillAction.BULLET, i < targets.Count && !bullet.continuous ? targets[i].Node : null);
                }

                break;
            case SummonerData or BuffData or CustomizeData:
                // The owner is passed because CUSTOMIZE does nothing without a receiver.
                OnSkillAction(skillData.skillAction, skillManager.Owner);
                break;
        }
    }

    private bool SelectScope(List<BoxCollider>? found) =>
        SkillScopeFactory.DoSelect(skillData.scopeType, ScopePoint, skillData.scopeSize, skillData.targetMask, found);

    /// <summary>
    /// The scope has to fill the list before the choose type can work on it in place.
    /// </summary>
    private List<BoxCollider> ChooseTargets()
    {
        SelectScope(_targets);
        SkillChooseFactory.DoSelect(skillData.chooseType, ScopePoint, _targets);
        return _targets;
    }

    private void OnRecoverSkill(BaseSprite target)
    {
        // The share is of the target's own maximum, not the caster's: 0.2 heals a target with 1000
        // by 200.
        target.Heal(target.HpMax * (OperationData)GetValue(VariableType.RECOVER_PR));
        target.AddEffect(skillData.impactEffectName, DummyConfig.Center);
    }
}
