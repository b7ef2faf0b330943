/*
 * Draws the sprint's current round as a summary row, followed by a row for each of its tasks. Both
 * kinds of row collect through Celebrate: its argument claims the reward first, then Show redraws
 * from the new state, and only then is the reward shown.
 */
namespace Game.Events.Sprint;

/// <summary>The current round of a sprint and its tasks.</summary>
public sealed class UISprintTaskView : Widget
{
    private const int LevelIdBase = 10100;
    private const float SlideSeconds = 0.38f;

    private UISprintTaskComponents Parts => field ??= UISprintTaskComponents.Bind(this);

    public void Show(RTSSprintData sprint)
    {
        var round = sprint.GetRoundId();
        // OrderBy is stable, so tasks of equal rank keep the order of TasksOf.
        var tasks = sprint.TasksOf(round).OrderBy(task => TaskRow.Rank(sprint.GetTaskStatus(task))).ToList();
        var paid = tasks.Count(task => sprint.GetTaskStatus(task) == TaskStatusEnum.Collected);
        Parts.Round.Show(
            $"{Localization.Format("当前轮次")}{round}/{SprintTaskSubManager.GetMaxRoundId()}",
            SprintTaskData.Instance.GetRoundReward(round, sprint.Type),
            sprint.GetRoundStatus(round), () => Celebrate(sprint, sprint.ReceiveRoundAward(round)));
        // With 2 of 5 collected the share is 0.4; the floor of 1 gives an empty round 0 instead of
        // a division by zero.
        Parts.Round.ShowProgress(paid / Math.Max(1f, tasks.Count), $"{paid}/{tasks.Count}");
        Parts.Rows.Show(tasks, (row, task) => Fill(row.Root, sprint, task));
    }

    public void MoveToItem() => Parts.List.GlideTo(Vector2.Zero, SlideSeconds);

    private void Fill(SprintGoalRow row, RTSSprintData sprint, SprintOutTask task)
    {
        var text = Localization.Format(task.Name, sprint.Write(task.Task));
        row.Name = $"Stage{task.ID}";
        row.Show(
            task.ID == SprintTaskData.Instance.GetRankTask(sprint.Type).ID ? Localization.Format("sprint_opens_ranks", text) : text,
            task.DropID, sprint.GetTaskStatus(task), () => Celebrate(sprint, sprint.ReceiveAward(task)));
        if (sprint.Type == SprintTimeProxy.ActivityType.Level)
        {
            // The targets here are level ids, so the base is taken off both sides: progress 10112
            // against 10120 reads 12/20 and fills 0.6. Without the cast the division would drop
            // the fraction.
            var (level, goal) = (sprint.Task.TaskProgress - LevelIdBase, task.Task - LevelIdBase);
            row.ShowProgress((float)level / goal, $"{level}/{goal}");
        }
        else
        {
            row.ShowProgress((sprint.Score / (OperationData)task.Task).ToClip(),
                $"{sprint.Write(sprint.Score)}/{sprint.Write(task.Task)}");
        }
    }

    private void Celebrate(RTSSprintData sprint, DropResult? reward)
    {
        Show(sprint);
        // Without a reward the rows are still redrawn, but no reward window opens.
        if (reward != null)
        {
            UICommonTools.ShowRewards(reward);
        }
    }
}
