using static Game.Meta.TaskStatusEnum;

namespace Game.Meta;

/// <summary>One task of any module in a list: reward, text, progress, and a button that leads to it or collects it.</summary>
public sealed class TaskRow : Image
{
    private const float LeastShare = 0.05f;
    private const float CollectedAlpha = 0.6f;
    private const float TextLeft = 150;
    private const float CardWidth = 124;

    public TaskTableData Task { get; private set; } = null!;

    /// <summary>The player wants the reward of the completed task; the owner of the list grants it.</summary>
    public Signal CollectTapped { get; } = new();

    /// <summary>Shows the task's currency or drop; a module with rewards of its own fills it after <see cref="Show"/>.</summary>
    public ItemCard Reward => Parts.Reward;

    /// <summary>Whether an unfinished task offers the way to its feature.</summary>
    public bool Jumps { get; set; } = true;

    private TaskRowComponents Parts => field ??= TaskRowComponents.Bind(this);

    /// <summary>The usual order of a list: what can be collected, what is under way, what is done.</summary>
    public static int Rank(TaskTableData task) => Rank(AllTaskProxy.GetInstance().GetTaskStatus(task.taskModuleEnum, task.taskID));

    public static int Rank(TaskStatusEnum status) => status switch
    {
        Completed => 0,
        Processing => 1,
        _ => 2,
    };

    /// <summary>The first thing that a task pays, which stands for all where there is room for one.</summary>
    public static DropResultItem? RewardOf(TaskTableData task) => RewardsOf(task).FirstOrDefault();

    public static List<DropResultItem> RewardsOf(TaskTableData task)
    {
        var dropID = task.taskAwardType == TaskTableData.DropAward ? task.taskAwardCount : task.awardDropID;
        if (dropID > 0)
        {
            return DropSystem.GetInstance().GetPossibleDrop(dropID).Items;
        }

        return CurrencyHelper.IsCurrency(task.taskAwardType) ? [DropResultItem.OfID(task.taskAwardType, task.taskAwardCount)] : [];
    }

    /// <param name="task">The task, of whichever module.</param>
    /// <param name="shownAs">A status in place of the stored one.</param>
    /// <param name="isLocked">The reward cannot be taken yet, whatever the task's status.</param>
    public void Show(TaskTableData task, TaskStatusEnum? shownAs = null, bool isLocked = false)
    {
        Task = task;
        Name = $"Task{task.taskID}";
        var status = shownAs ?? AllTaskProxy.GetInstance().GetTaskStatus(task.taskModuleEnum, task.taskID);
        ShowRewards(RewardsOf(task));
        ShowProgress(status);
        ShowButtons(status, isLocked);
    }

    /// <summary>Gives the row a module's own words for collecting and for what is collected.</summary>
    public void SetWords(string collectTextKey, string collectedTextKey) =>
        (Parts.Collect.Key, Parts.StampText.Key) = (collectTextKey, collectedTextKey);

    protected override void OnBuilt()
    {
        Parts.Collect.Clicked.Add(CollectTapped.Raise);
        Parts.Go.Clicked.Add(() => TaskJumps.Jump(Task));
    }

    private void ShowRewards(List<DropResultItem> rewards)
    {
        if (rewards.Count > 0)
        {
            Reward.Show(rewards[0]);
        }

        Parts.Second.Active = rewards.Count > 1;
        Parts.Text.Left = Parts.Bar.Left = TextLeft + (Parts.Second.Active ? CardWidth : 0);
        if (Parts.Second.Active)
        {
            Parts.Second.Show(rewards[1]);
        }
    }

    private void ShowProgress(TaskStatusEnum status)
    {
        var checks = TaskSystem.GetInstance().TaskCheckFunction;
        Parts.Text.Text = checks.GetDescOnPaper(Task.taskID, Task.taskModuleEnum);
        var share = checks.GetProgress(Task.taskID, Task.taskModuleEnum, out var label);
        Parts.Bar.FillSprite = Art.Get(status == Processing ? "ui-fill-info" : "ui-fill-hp");
        Parts.Bar.Value = status == Processing ? Math.Clamp(share, LeastShare, 1) : 1;
        Parts.BarText.Text = status != Processing ? Localization.Format("每日任务完成文字101")
            : TaskCheckFunctions.TellsProgress(Task.taskModuleEnum) ? "" : label;
    }

    private void ShowButtons(TaskStatusEnum status, bool isLocked)
    {
        var isReady = status == Completed && !isLocked;
        var isVideo = Task.taskPickUpType == TaskPickUpType.Ad;
        Parts.Glow.Active = isReady;
        Parts.Padlock.Active = isLocked && status != Collected;
        Parts.Go.Active = status == Processing && !isLocked && Jumps && TaskJumps.Exists(Task);
        Parts.Collect.Active = status != Collected && !isLocked && !Parts.Go.Active;
        Parts.Collect.RestsFor(isReady ? null : "rest_goal");
        Parts.Redpoint.Show(RedpointNode.PointFor(isReady && !isVideo, isReady));
        Parts.Stamp.Active = Reward.IsClaimed = Parts.Second.IsClaimed = status == Collected;
        Parts.Text.Alpha = Parts.Bar.Alpha = status == Collected ? CollectedAlpha : 1;
    }
}
