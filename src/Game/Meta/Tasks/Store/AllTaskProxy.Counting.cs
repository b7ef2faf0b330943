/*
 * Adds progress to the saved tasks of one type, as a plain number, a number under a key, or a big
 * number under a key. Each overload gathers its tasks through Counting and writes to them in
 * place. None of them changes a task's status.
 */
namespace Game.Meta;

// A count reaches every unfinished task of its type, in whichever module.
public sealed partial class AllTaskProxy
{
    /// <summary>
    /// Shared by all calls: the next Counting empties it, so a result must be used up before then.
    /// </summary>
    private readonly List<RTSTaskItemData> _counting = [];

    public void ExchangeTaskStorageData(TaskTypeEnum taskType, int num, TaskModuleEnum[]? exceptModuleList = null)
    {
        foreach (var task in Counting(taskType, exceptModuleList))
        {
            task.Num = Sum(task.Num, num);
        }
    }

    /// <summary>Counts under a key, such as the kind of fish or the shelf.</summary>
    public void ExchangeTaskStorageData(TaskTypeEnum taskType, int subType, int num)
    {
        foreach (var task in Counting(taskType, null))
        {
            task.NumDic[subType] = Sum(task.NumDic.GetValueOrDefault(subType), num);
        }
    }

    public void ExchangeTaskStorageData(TaskTypeEnum taskType, int subType, OperationData num)
    {
        foreach (var task in Counting(taskType, null))
        {
            // The saved form is turned into OperationData for the sum and back again; a key
            // without an entry starts at num.
            var amount =
                task.OperationDataDic.TryGetValue(subType, out var stored) ? OperationData.ReadRTSOperationData(stored) + num : num;
            task.OperationDataDic[subType] = amount.ToRTSOperationData();
        }
    }

    /// <summary>
    /// Added as long, then held within int: 2147483647 and 1 stay 2147483647 instead of turning
    /// negative.
    /// </summary>
    private static int Sum(int count, int more) => int.CreateSaturating((long)count + more);

    // Every beaten enemy comes through here, hence the reused list.
    private List<RTSTaskItemData> Counting(TaskTypeEnum taskType, ReadOnlySpan<TaskModuleEnum> skipped)
    {
        _counting.Clear();
        foreach (var (module, tasks) in Data.DataDic)
        {
            // A null list arrives as an empty span, so no module is skipped.
            if (skipped.Contains((TaskModuleEnum)module))
            {
                continue;
            }

            foreach (var (_, task) in tasks)
            {
                if (task.TaskType == taskType && task.TaskStatus == TaskStatusEnum.Processing)
                {
                    _counting.Add(task);
                }
            }
        }

        return _counting;
    }
}
