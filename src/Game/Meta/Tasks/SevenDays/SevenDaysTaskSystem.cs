using static Game.Meta.TaskModuleEnum;
using SevenDaysBox = Game.Meta.SevenDaysTaskProgressAwardTableData;

namespace Game.Meta;

/// <summary>A new player's first week: ten tasks more on every day, and a box for every ten that are done.</summary>
public sealed class SevenDaysTaskSystem : SingletonObject<SevenDaysTaskSystem>
{
    public const int Days = 7;

    private int _activatedDay;

    public IEnumerable<SevenDaysTaskTableData> Tasks => TaskSystem.GetInstance().data.Of(SevenDaysTask).Cast<SevenDaysTaskTableData>();

    public int CompletedTaskCount => Store.GetTaskItemsByCondition(SevenDaysTask, task => task.TaskStatus != TaskStatusEnum.Processing);

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    private static SevenDaysTaskProxy Proxy => SevenDaysTaskProxy.GetInstance();

    /// <summary>Starts the week from the moment at which its activity began, unless it has started before.</summary>
    public void OnSystemOpen(long playTimestamp)
    {
        Proxy.SetSystemOpenTime(playTimestamp);
        ActivateTask();
    }

    /// <summary>The day of the week of tasks, from 1 and without end; 0 before the start.</summary>
    public int CheckTaskDay()
    {
        var start = Proxy.Data.SystemOpenTime;
        var elapsed = TimeHelper.GetTimeStamp() - (start - TimeHelper.GetTimeStampDiscardDayCount(start) + 1);
        return start == 0 || elapsed < 0 ? 0 : (int)(elapsed / TimeHelper.SecondsPerDay) + 1;
    }

    public void ActivateTask()
    {
        _activatedDay = CheckTaskDay();
        foreach (var task in Tasks.Where(task => task.days <= _activatedDay))
        {
            Store.ActivateTask(SevenDaysTask, task.taskID);
        }
    }

    /// <summary>Brings the new day's tasks to a game that has been left running over midnight.</summary>
    public void CheckIsNewDay()
    {
        if (CheckTaskDay() != _activatedDay)
        {
            ActivateTask();
        }
    }

    public bool IsExistCompletedTask() => Store.HasCompleted(SevenDaysTask);

    public bool CanOpen(SevenDaysBox box) => CompletedTaskCount >= box.Progress && !Proxy.GetProgressAwardCollectStatus(box.ID);

    /// <summary>Grants a box that can be opened, and answers what it held.</summary>
    public List<DropResultItem> CollectProgressAward(int progressID)
    {
        if (Rows<SevenDaysBox>.Find(progressID) is not { } box || !CanOpen(box))
        {
            return [];
        }

        Proxy.ModifyProgressAwardCollectStatus(progressID, true);
        var contents = box.TaskAward == SevenDaysBox.RandomProps ? Draw(box) : box.Contents;
        var granted = DropSystem.GetInstance().DropByResult(contents, CurrencyObtainPass.七日任务);
        BIEventHelper.Send7DaysTask(-1, -1, isUnlock: false, box.ID);
        return granted.Items;
    }

    private static List<DropResultItem> Draw(SevenDaysBox box) =>
    [
        .. PropTableDatas.GetInstance().GetShopRandomPropIDs(box.Parameter1, box.TaskAwardNum, addTimes: true)
            .Select(drawn => DropResultItem.OfID(drawn.Key, drawn.Value)),
    ];
}
