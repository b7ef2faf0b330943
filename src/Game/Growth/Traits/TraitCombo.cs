namespace Game.Growth;

/// <summary>A mark that a slot can carry. The more slots carry it, the higher its level; only the level reached counts.</summary>
[Table("characteristic_group")]
public sealed record TraitCombo(int ID, string ComboIcon, string ComboName, string ComboDescribe)
{
    public List<TraitComboTableData> Levels =>
        field ??= [.. Rows<TraitComboTableData>.All.Where(level => level.GroupID == ID).OrderBy(level => level.ID)];

    /// <summary>The skill that the combo gives instead of attributes, or 0.</summary>
    public int SkillID => Levels[0].Type == TraitComboTableData.ComboAffectType.Skill ? Levels[0].SkillID : 0;

    public int CountIn(IEnumerable<RTSTraitItem> slots) => slots.Count(slot => slot.ComboID == ID);

    public int LevelIn(IEnumerable<RTSTraitItem> slots) => Levels.FindLastIndex(level => CountIn(slots) >= level.ConditionNum) + 1;

    public string Describe(int level)
    {
        var row = Levels[level - 1];
        return SkillConfig.GetSkillData(SkillID) is { } skill
            ? $"({row.ConditionNum}) {skill.GetDescription(level)}"
            : Localization.Format(ComboDescribe, row.ConditionNum, (int)Math.Round(row.AttributeValue1 * 100));
    }
}
