/*
 * Works out the costs, values and texts of one mastery item from its row and its level rows.
 * CostOf, SpentOn and GetValue all find their row through RowOf. The level rows must be in level
 * order and must not be empty, since MaxLevel reads the last one.
 */
namespace Game.Growth;

/// <summary>An item of the mastery tree, which raises attributes or teaches a skill. One without a top level repeats its first.</summary>
public sealed class ProficiencyItem(TableDatas.RowHandle row, TableDatas.RowHandle[] levels)
{
    private const int SkillType = 2;

    private static readonly string[] AttributeColumns = ["AttributeParameters", "AttributeParameters2", "AttributeParameters3"];

    private readonly int[] _costs = Array.ConvertAll(levels, level => level.Int("ProficientCost"));
    private readonly float[] _growths = Array.ConvertAll(levels, level => level.Float("AttributeGrowth"));

    public int ID { get; } = row.IntID;

    public int Line { get; } = row.Int("Line");

    public string Icon => row.Text("ProficientIcon");

    public int[] Parents { get; } = Array.FindAll(row.Ints("PreposeProficientIDList"), id => id > 0);

    /// <summary>Negative when there is none.</summary>
    public int MaxLevel { get; } = levels[^1].Int("ProficientLevel");

    /// <summary>0 for an item that raises attributes.</summary>
    public int SkillID { get; } = row.Int("ProficientType") == SkillType ? row.Int("SkillID") : 0;

    public AttributeParametersMark[] Marks { get; } =
        Array.ConvertAll(AttributeColumns, column => AttributeParametersMark.First(row.Text(column)));

    /// <summary>
    /// An item without skill data takes the name of its first attribute column.
    /// </summary>
    public string Name => SkillConfig.GetSkillData(SkillID) is { } skill ? Localization.Format(skill.nameKey) : Marks[0].name;

    public int CostOf(int level) => _costs[RowOf(level)];

    /// <summary>
    /// Sums from level 1: with costs 2, 3 and 5, level 2 has cost 5 and level 0 nothing.
    /// </summary>
    public int SpentOn(int level) => Enumerable.Range(1, level).Sum(CostOf);

    public float GetValue(int level) => Enumerable.Range(1, level).Sum(step => _growths[RowOf(step)]);

    /// <summary>
    /// Attribute texts show the summed growth as a whole percentage. Halves round to the even
    /// number, so 0.125 becomes 12.
    /// </summary>
    public string GetDesc(int level) => SkillConfig.GetSkillData(SkillID)?.GetDescription(level)
        ?? Localization.Format(row.Text("DescKey"), (int)Math.Round(GetValue(level) * 100));

    /// <summary>
    /// Levels count from 1, and 0 would give index -1. With three rows, level 3 gives index 2 and
    /// level 4 goes back to index 0.
    /// </summary>
    private int RowOf(int level) => level <= levels.Length ? level - 1 : 0;
}
