namespace Game.Battle;

/// <summary>One HP bar of a damage race, and the boxes that reaching it earns.</summary>
/// <param name="hp">The total damage at which this bar is empty.</param>
public sealed record RocketInstanceAwardTableData(int id, OperationData hp, int count = 1, int dropID = 0, int traitPoint = 0)
{
    public int typeId { get; init; }

    public int level { get; init; }

    /// <summary>How much a raid boss has grown from this stage on.</summary>
    public float bossSize { get; init; }

    /// <summary>The level of a raid boss's attack bonus from this stage on.</summary>
    public int skillLv { get; init; }

    public static RocketInstanceAwardTableData Read(TableDatas.RowHandle row) => new(
        row.IntID,
        OperationData.Create(row.Float("HPStage"), row.Int("HPStagePower")),
        row.Int("Times"),
        row.Int("DropID"),
        row.Int("TraitPoint"))
    {
        typeId = row.Int("TypeId"),
        level = row.Int("level"),
    };
}
