/*
 * Goes through the skills, the units and the behaviour trees and returns a line of text for each
 * broken rule, or nothing if all of them hold. Each group has its own method that names the fault,
 * while FindProblems puts the table and id in front for skills and units. The small helpers at the
 * end follow links from skill to skill and find the picture or the cast skill that a skill's
 * subData refers to.
 */
using BehaviorTree;

namespace Game.Battle;

/// <summary>The rules of the unit and skill tables that a column title cannot state. Breaking one would fail silently in a fight.</summary>
public sealed class UnitTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems() =>
    [
        .. TableDatas.GetRows(SkillConfig.TableName).SelectMany(row => SkillProblems(row).Select(fault => $"skill {row.ID}: {fault}")),
        .. Rows<SpriteRow>.All.SelectMany(row => UnitProblems(row).Select(fault => $"sprite_new {row.ID}: {fault}")),
        .. DataCenter.BehaviorData.Trees.SelectMany(TreeProblems),
    ];

    private static IEnumerable<string> SkillProblems(TableDatas.RowHandle row)
    {
        // A row that cannot be read yields this one fault, since the rules below all need its
        // data.
        if (SkillConfig.GetSkillData(row.IntID) is not { } skill)
        {
            return ["cannot be read"];
        }

        (bool IsBroken, string Fault)[] rules =
        [
            (LeadsBack(skill, next => next.attachId), "AttachId leads back to it"),
            (LeadsBack(skill, next => next.descRelevantId), "DescRelevantId leads back to it"),
            (LeadsBack(skill, CastSkill), "its summons lead back to it"),
            (CastSkill(skill) != 0 && SkillConfig.GetSkillData(CastSkill(skill)) == null, $"casts {CastSkill(skill)}, which is no skill"),
            (!skill.targetCheck && NeedsTarget(skill.skillAction), $"{skill.skillAction} needs TargetCheck 1"),
            ((skill.targetCheck || skill.releaseCheck) && skill.targetMask == 0, "TargetMask names no unit layer"),
            (skill.skillAction != SkillAction.AURA && skill.releaseLimit < 1, "ReleaseLimit allows no hit"),
            (!skill.triggerData.IsCompleteFor(skill.triggerType), $"TriggerData is too short for {skill.triggerType}"),
            (skill.subData is SummonerData { dummyName: [] }, "Param2 names no mount point"),
            (skill.subData is BuffData { marks: [{ IsValid: false }] }, "Param1 names no attribute"),
            (Effects.Find(skill.impactEffectName) is { Loops: true }, $"the hit effect \"{skill.impactEffectName}\" would never end"),
            (skill.skillPowerType == 0 && PassesInAFight(skill), "SkillPowerType must be 1 for what comes and goes"),
            (SwingsCombatPower(skill), "Param1 raises what combat power reads from partners"),
            (!IsTemplate(skill), $"there is no picture \"{Template(skill)}\""),
        ];
        // One skill can report several faults. Conditions and texts are all worked out before this
        // filter, so a new rule must not throw for a skill that it does not concern.
        return rules.Where(rule => rule.IsBroken).Select(rule => rule.Fault);
    }

    private static IEnumerable<string> UnitProblems(SpriteRow row)
    {
        if (row.GraphicType == GraphicManager.FigurePicture && UnitLook.Find(row.ResourcesName) == null)
        {
            yield return $"there is no look \"{row.ResourcesName}\"";
        }

        // With an offset of 1000, copy 1005 needs a row 5; without it CopyRoleSprite would find no
        // skills.
        if (row.Type == GameConstants.SPRITE_TYPE_BIOLOGY_ROLE_COPY && Rows<SpriteRow>.Find(row.ID - CopyRoleSprite.IdOffset) == null)
        {
            yield return "is the copy of no role";
        }

        // A skill that is missing or has nothing attached counts as 0 and is filtered out. If a
        // unit has skills 11 and 12, and 11 attaches 13, then 13 is reported, and just once even
        // if 12 attaches it too.
        var attached = row.SkillIds.Select(id => SkillConfig.GetSkillData(id)?.attachId ?? 0);
        foreach (var id in attached.Where(id => id > 0).Except(row.SkillIds))
        {
            yield return $"SkillManifest lacks the attached skill {id}";
        }
    }

    /// <summary>
    /// Looks at the settings for waiting times alone: their value is a name, which must lead to a
    /// number in the table of seconds.
    /// </summary>
    private static IEnumerable<string> TreeProblems(BehaviorTreeData tree) => tree.nodeList
        .SelectMany(node => node.parameterList)
        .Where(setting => setting.parameterName == BTParameterDefine.TimeWattingConfigStr)
        .Where(setting => !GameServer.GetInstance().BTTableCache.TryGetFloatConfig(setting.stringValue, out _))
        .Select(setting => $"tree {tree.fileName}: {BTTableDataCache.TableName} has no seconds named \"{setting.stringValue}\"");

    private static bool NeedsTarget(SkillAction action) =>
        action is SkillAction.IMPACT or SkillAction.RECOVER or SkillAction.SHIELD or SkillAction.INVINCIBLE;

    /// <summary>
    /// True for a buff that heeds its time and for an aura that transfers properties.
    /// </summary>
    private static bool PassesInAFight(SkillData skill) =>
        skill.subData is BuffData { ignoreTime: false } or AuraData { auraType: AuraType.PROPERTY_TRANSFER };

    /// <summary>
    /// A single mark is enough, but it must both affect a partner and change an attribute that
    /// combat power reads from partners.
    /// </summary>
    private static bool SwingsCombatPower(SkillData skill) => skill.subData is BuffData { ignoreTime: false } buff
        && buff.marks.Any(mark => IsPartner(mark.affectedRoleType) && FightingCapacity.ReadFromPartners.Contains(mark.affectedAttributeID));

    private static bool IsPartner(int roleType) =>
        roleType == GameConstants.SPRITE_TYPE_BIOLOGY_PARTNER || GameConstants.SET_PARTNER_TAG.Contains(roleType);

    /// <summary>
    /// Follows one kind of link until it ends, returns to the start or meets a skill for the second
    /// time. With A to B to A the answer is true for both. With A to B to C to B it is false for A,
    /// where the seen set stops the loop, and true for B and C.
    /// </summary>
    private static bool LeadsBack(SkillData start, Func<SkillData, int> next)
    {
        var seen = new HashSet<SkillData>();
        var skill = SkillConfig.GetSkillData(next(start));
        while (skill != null && skill != start && seen.Add(skill))
        {
            skill = SkillConfig.GetSkillData(next(skill));
        }

        return skill == start;
    }

    /// <summary>
    /// The result 0 means that nothing is cast, and the rule about missing skills passes over it.
    /// </summary>
    private static int CastSkill(SkillData skill) => skill.subData switch
    {
        SummonerData summon => summon.skillId,
        CustomizeData { customizeType: CustomizeType.USE_TARGET_SKILL } custom => custom.param1,
        _ => 0,
    };

    /// <summary>
    /// An empty name stands for a skill without a picture, which IsTemplate accepts.
    /// </summary>
    private static string Template(SkillData skill) => skill.subData switch
    {
        BulletData bullet => bullet.prefabName,
        SummonerData summon => summon.prefabName,
        BuffData buff => buff.prefabName,
        ShieldData shield => shield.prefabName,
        InvincibleData invincible => invincible.prefabName,
        _ => "",
    };

    /// <summary>
    /// A name must belong to an effect; for a summons the look of a unit will do as well.
    /// </summary>
    private static bool IsTemplate(SkillData skill) => Template(skill) is var name
        && (name.Length == 0 || Effects.Find(name) != null || (skill.subData is SummonerData && UnitLook.Find(name) != null));
}
