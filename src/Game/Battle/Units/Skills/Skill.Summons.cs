/*
 * Lets a skill cast others by building a Summoner around a skill id and handing it to a proxy
 * manager, which is updated and reset along with its SkillManager. One path takes the summon's
 * count, life time and mounts from the skill's own data. The other answers a customize type,
 * either by ending a target's cool-downs or by casting a skill through a temporary summon.
 */
namespace Game.Battle;

public sealed partial class Skill
{
    private const float TemporarySummonSeconds = 15;

    /// <summary>Casts a skill that the unit does not have, through an unseen summon that uses the unit's mount points.</summary>
    public void UseTempSkillBySummoner(int skillId)
    {
        var (mount, position) = (dummyConfig.GetDummy(DummyConfig.Temporary), dummyConfig.GetDummpPos(DummyConfig.Temporary));
        skillManager.proxyManager.AddProxy(new Summoner(this, TemporarySummonSeconds, skillId, "", mount, position, dummyConfig));
    }

    private void OnSummonerSkill(Node? receiver)
    {
        var data = (SummonerData)skillData.subData;
        var host = skillData.targetCheck ? ProxyHelper.UnitOf(receiver) : null;
        var mounts = skillData.targetCheck ? host?.dummyConfig : dummyConfig;
        // Only a summon attached to a target goes to the target's manager. A missing unit, or for
        // attaching a dying one, whose manager is null, leads to the return below.
        var keeper = skillData.targetCheck && data.dummyAttach ? host?.skillManager : skillManager;
        if (mounts == null || keeper == null)
        {
            return;
        }

        for (var left = GetCount(VariableType.SUMMONER_COUNT); left > 0; left--)
        {
            var name = data.GetDummyName();
            if (!skillData.targetCheck && name.Contains(DummyConfig.Summoner))
            {
                name = mounts.GetUsableSummonDummyName();
            }

            // An empty name ends the whole loop, not just this pass; summons already added stay.
            if (name.Length == 0)
            {
                return;
            }

            var mount = data.dummyAttach ? mounts.GetDummy(name) : null;
            var lifeTime = GetValue(VariableType.SUMMONER_TIME);
            keeper.proxyManager.AddProxy(new Summoner(this, lifeTime, data.skillId, data.prefabName, mount, mounts.GetDummpPos(name)));
        }
    }

    private void OnCustomizeSkill(BaseSprite target)
    {
        var data = (CustomizeData)skillData.subData;
        switch (data.customizeType)
        {
            case CustomizeType.RESET_TO_CD:
                target.skillManager?.ForceToUsable();
                break;
            case CustomizeType.USE_TARGET_SKILL:
                UseTempSkillBySummoner(data.param1);
                break;
            // The guard keeps Pick from an empty list: with no skill of that quality, nothing is
            // cast.
            case CustomizeType.USE_SKILL_BY_QUALITY when SkillPropsOfQuality(data.param1) is { Count: > 0 } ids:
                UseTempSkillBySummoner(Rng.Pick(ids));
                break;
        }
    }

    private static IReadOnlyList<int> SkillPropsOfQuality(int quality) =>
        PropTableDatas.GetInstance().GetAllPropByQuality(GameConstants.PROP_TYPE_SKILL, quality);
}
