namespace Game.Replay.Pvp;

public sealed class SummonerData(TableDatas.RowHandle row) : ISkillSubData
{
    /// <summary>What the summoned one does.</summary>
    public int skillId { get; } = row.Int("Param3");

    public float lifeTime { get; } = row.Float("Param0");
    public string dummyName { get; } = row.Text("Param2");
    public string templateName { get; } = row.Text("Param4");

    /// <summary>It appears at a mount point of its caster instead of at the target.</summary>
    public bool dummyAttach { get; } = row.Int("Param5") == 1;
}
