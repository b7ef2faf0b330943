namespace Game.Battle;

/// <summary>Summons that stand for a while and cast a skill of their own.</summary>
public sealed class SummonerData(TableDatas.RowHandle row) : ISkillSubData
{
    private int _dummyIndex;

    public float lifeTime { get; } = row.Float("Param0");
    public int summonCount { get; } = row.Int("Param1");
    public string[] dummyName { get; } = row.Text("Param2").Split('&', StringSplitOptions.RemoveEmptyEntries);
    public int skillId { get; } = row.Int("Param3");
    public string prefabName { get; } = row.Text("Param4");

    /// <summary>The summon moves with its mount point.</summary>
    public bool dummyAttach { get; } = row.Int("Param5") == 1;

    public void Prepare()
    {
        _dummyIndex = 0;
        Rng.Source.Shuffle(dummyName);
    }

    /// <summary>The next mount point in turn; empty when the row names none.</summary>
    public string GetDummyName() => dummyName.Length == 0 ? "" : dummyName[_dummyIndex++ % dummyName.Length];
}
