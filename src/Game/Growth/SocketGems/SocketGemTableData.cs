namespace Game.Growth;

/// <summary>What a gem gives while it sits in its socket: up to three bonuses and two skills.</summary>
public sealed class SocketGemTableData(TableDatas.RowHandle row)
{
    /// <summary>What the gem gives while it is worn, at a level and at the last one. Those that it lacks have no valid mark.</summary>
    public (PropBonus Bonus, float AtMaxLevel)[] Wearing { get; } =
    [
        Read(row, "MosaicParameters", "Mosaic_", ""),
        Read(row, "Mosaic_Parameters1", "Mosaic__", "1"),
        Read(row, "MosaicParameters2", "Mosaic_", "2"),
    ];

    public int id { get; } = row.IntID;

    /// <summary>The socket that it fits.</summary>
    public int label { get; } = row.Int("Tab");

    public int[] skillIDs { get; } = [.. new[] { row.Int("SkillID"), row.Int("Skill2ID") }.Where(skillID => skillID > 0)];

    private static (PropBonus, float) Read(TableDatas.RowHandle row, string markColumn, string prefix, string suffix)
    {
        var mark = AttributeParametersMark.First(row.Text(markColumn));
        var bonus = new PropBonus(mark, row.Float($"{prefix}Nitial{suffix}"), row.Float($"{prefix}Increase{suffix}"), Ratio: 1);
        return (bonus, row.Float("Complete_Nitial" + suffix));
    }
}
