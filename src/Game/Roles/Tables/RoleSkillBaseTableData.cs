namespace Game.Roles;

/// <summary>A skill of a hero with the conditions of its levels.</summary>
public abstract class RoleSkillBaseTableData(int skillID, int hiddenID, string icon, int[] conditionTypes, int[] conditionValues)
{
    public abstract eRoleSkillType skillType { get; }

    public int skillID { get; } = skillID;

    /// <summary>A second skill that belongs to this one and follows its level; 0 or less for none.</summary>
    public int skillID_hide { get; } = hiddenID;

    public string skillIcon { get; } = icon;

    /// <summary>From skill level 1 on.</summary>
    public IReadOnlyList<RoleSkillCondition> level2UnlockConditions { get; } =
    [
        .. conditionTypes.Zip(conditionValues)
            .Select((pair, i) => new RoleSkillCondition(i + 1, (eRoleRoleSkillUnlockConditionType)pair.First, pair.Second)),
    ];

    /// <summary>The skill's id and its hidden one, if any.</summary>
    public IEnumerable<int> SkillIDs => skillID_hide > 0 ? [skillID, skillID_hide] : [skillID];

    /// <summary>The level reached before the first condition that fails; 0 while locked.</summary>
    public int LevelAt(int roleLevel, int promotionLv) => level2UnlockConditions
        .Where(condition => Enum.IsDefined(condition.Type))
        .TakeWhile(condition => condition.Holds(roleLevel, promotionLv))
        .LastOrDefault().SkillLevel;

    /// <summary>A locked skill is shown at its first level, and a preview at no more than its last.</summary>
    public int ShownLevel(int level) => Math.Max(1, Math.Min(level, level2UnlockConditions.Count));

    public int HighestLevel(Func<RoleSkillCondition, bool> holds) => level2UnlockConditions.LastOrDefault(holds).SkillLevel;

    public bool RisesAt(eRoleRoleSkillUnlockConditionType type, int value) =>
        level2UnlockConditions.Any(condition => condition.Type == type && condition.Value == value);
}
