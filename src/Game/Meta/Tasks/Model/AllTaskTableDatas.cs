/*
 * Digests the table of task types into a dictionary, from which Find and GetCountType answer. Both
 * go through TableCache, as does Prepare, so they share one cached instance. The two module lists
 * serve callers that leave modules out of a count.
 */
namespace Game.Meta;

/// <summary>The table of the task types.</summary>
public sealed class AllTaskTableDatas : ITableCache
{
    public const string TableName = "total_task";

    private const int NoEntry = -1;

    // One column for each module, in the order of the modules.
    private static readonly string[] Columns =
    [
        "Task", "DailyQuest", "Seven_Task", "BattlePass_Task", "Guide_Task", "GrowthPeriod_Task", "FishGround_Task", "FishgOrder_Task",
        "FishPass_Task", "FishForge_Task", "ActivityWeek_Task", "Manor_Task", "ActivityTheme_Task", "ManorDaily_Task",
        "MonsterStomp_Task", "RiRe_Task", "PurchaseEventSheep_Task",
    ];

    private readonly Dictionary<TaskTypeEnum, AllTaskTableData> _types = [];

    public static TaskModuleEnum[] ExceptModuleList_OnlyActivityTheme { get; } = [TaskModuleEnum.ActivityThemeTask];

    /// <summary>
    /// MAX only ends the enum and is no module, so it is taken out along with the theme tasks.
    /// </summary>
    public static TaskModuleEnum[] ExceptModuleList_NoActivityTheme { get; } =
        [.. Enum.GetValues<TaskModuleEnum>().Except([TaskModuleEnum.ActivityThemeTask, TaskModuleEnum.MAX])];

    [DigestsTables]
    public static void Prepare() => TableCache.Get<AllTaskTableDatas>();

    public static AllTaskTableData? Find(TaskTypeEnum taskType) => TableCache.Get<AllTaskTableDatas>()._types.GetValueOrDefault(taskType);

    /// <summary>
    /// An unknown type and a module without an entry both come out as None, the latter because None
    /// is 0.
    /// </summary>
    public static TaskCountTypeEnum GetCountType(TaskTypeEnum taskType, TaskModuleEnum module) =>
        Find(taskType)?.module2CountTypeDic.GetValueOrDefault(module) ?? TaskCountTypeEnum.None;

    public void CacheConfig()
    {
        foreach (var row in TableDatas.GetRows(TableName))
        {
            var type = (TaskTypeEnum)row.Int("TaskType");
            // A column's position is its module's value: FishPass_Task at index 8 becomes
            // FishNewPassTask. Reordering either side alone would shift the counts to other
            // modules.
            var counts = Columns.Index()
                .Where(column => row.Int(column.Item) != NoEntry)
                .ToDictionary(column => (TaskModuleEnum)column.Index, column => (TaskCountTypeEnum)row.Int(column.Item));
            int? argument = row.Int("JumpArgument") is > 0 and var value ? value : null;
            // Add throws if two rows name the same type.
            _types.Add(type, new AllTaskTableData(type, row.Text("System"), row.Text("Jump"), argument, counts));
        }
    }
}
