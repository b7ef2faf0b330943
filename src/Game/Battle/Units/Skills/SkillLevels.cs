namespace Game.Battle;

/// <summary>Knows where each feature keeps the levels of its skills. A skill of a feature that has not registered is at level 1.</summary>
public sealed class SkillLevels : SingletonObject<SkillLevels>
{
    private readonly Dictionary<SystemEnum, Func<int, int>> _sources = new()
    {
        [SystemEnum.ITEM] = id => Battlefield.Systems.PropGrowthSystem.ProxyLogic.GetPropLevel(id),
        [SystemEnum.ROLE] = id => Battlefield.Systems.roleSystem.GetRoleSkillLv(id),
    };

    /// <param name="system">The feature.</param>
    /// <param name="levelOf">Takes a row's "LevelRelevantId"; it answers for the copy of the progress that is being played.</param>
    public void Register(SystemEnum system, Func<int, int> levelOf) => _sources[system] = levelOf;

    /// <summary>The level at which a skill is cast.</summary>
    public int OfSkill(SkillData skill) => skill.systemEnum switch
    {
        SystemEnum.UnionBoss or SystemEnum.TOWER => 1,
        SystemEnum.WIND or SystemEnum.GOD_WEAPON or SystemEnum.PET when Battlefield.IsThemeRunning => 1,
        _ => Find(skill.systemEnum, skill.levelRelevantId) ?? 1,
    };

    /// <summary>The level at which an aura works; the features that count are not quite those of <see cref="OfSkill"/>.</summary>
    public int OfAura(SkillData skill) => skill.systemEnum switch
    {
        SystemEnum.WIND or SystemEnum.GOD_WEAPON or SystemEnum.TOWER => 1,
        _ => Find(skill.systemEnum, skill.levelRelevantId) ?? 1,
    };

    public int? Find(SystemEnum system, int levelRelevantId) => _sources.GetValueOrDefault(system)?.Invoke(levelRelevantId);
}
