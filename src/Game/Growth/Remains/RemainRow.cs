/*
 * One relic of the remains table, with its attribute texts parsed into Marks and its two skills
 * gathered when the row is built.
 */
namespace Game.Growth;

[Table("remains")]
public sealed record RemainRow(
    int ID,
    string RemainsName,
    int Cell,
    string Icon,
    string CellIcon,
    string CellName,
    int SkillID,
    int Skill2ID,
    string AttributeParameters1,
    string AttributeParameters2,
    string AttributeParameters3)
{
    /// <summary>
    /// Order matters: a mark's index picks its value columns, so in cell 1 mark 0 reads
    /// Cell1Initial1.
    /// </summary>
    public AttributeParametersMark[] Marks { get; } =
        [.. new[] { AttributeParameters1, AttributeParameters2, AttributeParameters3 }.Select(AttributeParametersMark.First)];

    public int[] SkillIds { get; } = [SkillID, Skill2ID];

    /// <summary>Later cells wear finer frames.</summary>
    public RewardLook Look => new(Localization.Format(RemainsName), Icon, Quality: Cell);
}
