/*
 * Gives a summoned proxy a skill manager of its own, holding the one skill that its SummonerData
 * names. The constructor equips, resets and starts that skill with the caster's mirror and target.
 * Update drives look, skill and lifetime, and its answer ends the summoned one.
 */
namespace Game.Replay.Pvp;

/// <summary>A summoned figure or thing, which joins in with a skill of its own until its time is over.</summary>
public sealed class Summoner : SkillProxy
{
    private readonly PvpSkillManager _skillManager;

    public Summoner(Skill originSkill, SummonerData data, Vector2 worldPosition, Node? mount = null)
        : base(originSkill, data.templateName, worldPosition, mount)
    {
        TotalTime = data.lifeTime;
        var caster = originSkill.skillManager;
        if (mount == null && caster.mirror)
        {
            Go.LocalScale *= new Vector2(-1, 1);
        }

        _skillManager = new PvpSkillManager(Go, Graphic) { mirror = caster.mirror, targetPosition = caster.targetPosition };
        _skillManager.EquipSkill(data.skillId, skillLevel: 0);
        _skillManager.Reset();
        _skillManager.UseSkillById(data.skillId);
    }

    public override bool Update(float delta)
    {
        Graphic?.Update(delta);
        _skillManager.UseSkill();
        _skillManager.UpdateLogic(delta);
        return CheckLifeTime(delta);
    }

    public override void Destroy()
    {
        // The manager was built on Go, so it is reset before the base destroys that node.
        _skillManager.Reset();
        base.Destroy();
    }
}
