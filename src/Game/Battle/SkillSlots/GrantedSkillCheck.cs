namespace Game.Battle;

/// <summary>
/// The hero's list holds a granted skill once, and does not know who granted it: two features with the same skill would take it back from
/// each other. So each skill is left to one table.
/// </summary>
public sealed class GrantedSkillCheck : ITableCheck
{
    // Every table whose skills a feature hands to SkillmentSystem.EquipBySystem, with their columns. The fair's spirits have its own list.
    private static readonly Dictionary<string, string[]> Granting = new()
    {
        ["lead"] =
        [
            "PassiveSkills1", "PassiveSkills1hide", "PassiveSkills2", "PassiveSkills2hide",
            "PassiveSkills3", "PassiveSkills3hide", "PassiveSkills4", "PassiveSkills4hide",
        ],
        ["wing"] = ["Skill"],
        ["godweapon_starup"] = ["Skill_Sp"],
        ["ring"] = ["SkillID"],
        ["gemstone"] = ["SkillID", "Skill2ID"],
        ["toy_template"] = ["ExclusiveAttribute_SkillID"],
        ["remains"] = ["SkillID", "Skill2ID"],
        ["characteristic_combo"] = ["SkillID"],
        ["proficient"] = ["SkillID"],
        ["proficient_promotion"] = ["SkillID"],
        ["collection_magicelf"] = ["MagicElfSkill01", "MagicElfSkill02"],
        ["holyrealm_magicelf"] = ["MagicElfSkill01", "MagicElfSkill02"],
    };

    /// <summary>The tables that grant each skill.</summary>
    internal static ILookup<int, string> Grants => Granting
        .SelectMany(table => SkillsOf(table.Key, table.Value), (table, skill) => (Table: table.Key, skill))
        .ToLookup(granted => granted.skill, granted => granted.Table);

    public IEnumerable<string> FindProblems() => Grants
        .Where(tables => tables.Count() > 1)
        .Select(tables => $"skill {tables.Key} is granted by {string.Join(" and ", tables)}, which would take it back from each other");

    private static IEnumerable<int> SkillsOf(string table, string[] columns) =>
        TableDatas.GetRows(table).SelectMany(row => columns.Select(column => row.Int(column))).Where(skill => skill > 0).Distinct();
}
