namespace Game.Battle;

/// <summary>The HP stages of one fight, from the first bar to the last.</summary>
public sealed class RocketInstanceAwardData(IEnumerable<RocketInstanceAwardTableData> stages)
{
    public const string RocketTable = "monster_multiHP";
    public const string WeeklyTable = "skyline_multiHP";

    private const float LeastFill = 0.001f;

    private readonly RocketInstanceAwardTableData[] _stages = [.. stages.OrderBy(stage => stage.hp)];

    public OperationData maxHp => _stages is [.., var last] ? last.hp : OperationData.Zero;

    /// <summary>The rocket dungeon has one table; every other level type gets today's rows of the weekly one.</summary>
    public static RocketInstanceAwardData Load(int levelType) => new(levelType == GameConstants.LEVEL_TYPE_ROKECT
        ? Read(RocketTable)
        : Read(WeeklyTable).Where(stage => stage.typeId == TimeHelper.GetWeekNum()));

    public IReadOnlyList<RocketInstanceAwardTableData> GetTableDataList() => _stages;

    public RocketInstanceAwardTableData? GetTableData(int stageID) => _stages.FirstOrDefault(stage => stage.id == stageID);

    public RocketInstanceAwardTableData GetDataByIndex(int index) => _stages[Math.Min(index, _stages.Length - 1)];

    public RocketInstanceAwardTableData GetDataByDamage(OperationData damage) =>
        _stages.FirstOrDefault(stage => stage.hp >= damage, _stages[^1]);

    /// <summary>Lists the stages up to the one being fought; answers their boxes and what is left of that one's bar.</summary>
    public (int Boxes, float Fill) Mate(OperationData damage, List<int> stageIDs)
    {
        damage = OperationData.Min(damage, maxHp);
        stageIDs.Clear();
        var boxes = 0;
        var barStart = OperationData.Zero;
        foreach (var stage in _stages)
        {
            stageIDs.Add(stage.id);
            boxes += stage.count;
            if (damage <= stage.hp)
            {
                return (boxes, stage.hp > barStart ? ((stage.hp - damage) / (stage.hp - barStart)).ToFloat() : 0);
            }

            barStart = stage.hp;
        }

        return (boxes, LeastFill);
    }

    private static IEnumerable<RocketInstanceAwardTableData> Read(string table) =>
        TableDatas.GetRows(table).Select(RocketInstanceAwardTableData.Read);
}
