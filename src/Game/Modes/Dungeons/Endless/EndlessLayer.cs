namespace Game.Modes.Dungeons;

/// <summary>A layer of the endless dungeon: its level, its boss, its first-clear drops and the daily drop of each wave.</summary>
public sealed record EndlessLayer(int ID, int LevelID, string Boss, int[] DropIDs, int[] DailyDropIDs)
{
    public const int Waves = 12;

    private const string Table = "zombie_dungeon_level";

    /// <summary>The waves that pay a first-clear drop.</summary>
    public static IReadOnlyList<int> Milestones { get; } = [6, 9, Waves];

    public static int MaxID => TableDatas.GetMaxEndlessDungeonID();

    public static List<EndlessLayer> All => [.. TableDatas.GetRows(Table).Select(Read)];

    public static EndlessLayer Get(int id) => Read(TableDatas.GetRow(Table, id));

    /// <summary>The last milestone that so many waves reach; -1 for none.</summary>
    public static int GetWaveIndex(int waves) => Milestones.Count(milestone => milestone <= waves) - 1;

    /// <summary>The layer and wave to name for a completed layer and the waves cleared after it.</summary>
    public static (int Layer, int Wave) ToShow(int layer, int wave) => layer < 1
        ? (1, Math.Max(0, wave))
        : layer == MaxID || wave <= 0 ? (layer, Waves) : (layer + 1, wave);

    private static EndlessLayer Read(TableDatas.RowHandle row) => new(
        row.IntID,
        row.Int("LevelID"),
        row.Text("BOSSSpine"),
        [.. Enumerable.Range(1, Milestones.Count).Select(n => row.Int($"DropID{n}"))],
        [.. Enumerable.Range(1, Waves).Select(n => row.Int($"DailyRewardDropID{n}"))]);
}
