using static Game.Meta.TaskModuleEnum;

namespace Game.Meta;

/// <summary>Answers for any task whether it is met, what it says and how far it has come, through the strategy of its type.</summary>
public sealed class TaskCheckFunctions
{
    private readonly Dictionary<TaskTypeEnum, ITaskCheckFunctionStrategy?> _strategies =
        Enum.GetValues<TaskTypeEnum>().ToDictionary(type => type, TaskStrategies.Create);

    /// <summary>In debug mode this makes every task pass.</summary>
    public bool Task_GM { get; set; }

    private bool PassesAll => GameConstants.DEBUG_MODEL && Task_GM;

    public ITaskCheckFunctionStrategy? GetStrategy(TaskTypeEnum type) => _strategies.GetValueOrDefault(type);

    public bool Check(int taskID, TaskModuleEnum module) =>
        Find(taskID, module) is var (task, strategy) && (strategy.Check(task) || PassesAll);

    /// <summary>Whether the texts of a module's tasks say how far they have come, so that nothing else need do so.</summary>
    public static bool TellsProgress(TaskModuleEnum module) => module is not (BattlePassTask or NewPassTask
        or FishPondUnlockedTask or FishDailyOrderTask or ManorTask or ManorDailyTask
        or MonsterStompDailyTask or RiReDailyTask or PurchaseEventSheepDailyTask);

    public string GetDesc(int taskID, TaskModuleEnum module) => Find(taskID, module) is not var (task, strategy) ? ""
        : TellsProgress(module) ? strategy.GetDescWithProgress(task)
        : module is BattlePassTask or NewPassTask ? strategy.GetDesc(task)
        : strategy.GetDescWithTarget(task);

    /// <summary>The same for light backgrounds, on which the bright green of the task texts would vanish.</summary>
    public string GetDescOnPaper(int taskID, TaskModuleEnum module) => GetDesc(taskID, module).Replace("#00FF6A", "#2F9A4F");

    public float GetProgress(int taskID, TaskModuleEnum module, out string progressStr)
    {
        progressStr = Find(taskID, module) is var (task, strategy) ? strategy.GetLabel(task) : "";
        return GetShare(taskID, module);
    }

    /// <summary>The progress without its label, for those who ask often.</summary>
    public float GetShare(int taskID, TaskModuleEnum module) =>
        Find(taskID, module) is not var (task, strategy) ? 0 : PassesAll ? 1 : strategy.GetShare(task);

    private (TaskTableData, ITaskCheckFunctionStrategy)? Find(int taskID, TaskModuleEnum module) =>
        TaskSystem.GetInstance().GetTaskTableData(taskID, module) is { } task && GetStrategy(task.taskType) is { } strategy
            ? (task, strategy)
            : null;
}
