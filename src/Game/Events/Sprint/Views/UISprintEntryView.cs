namespace Game.Events.Sprint;

/// <summary>The sprints' button; it counts down to the next end or, while none runs, to the next start.</summary>
public sealed class UISprintEntryView : EntranceEntry
{
    protected override bool HasRedpoint => SprintProxy.GetInstance().Begun.Any(sprint => sprint.ShowRed());

    protected override string CountDownKey => IsAnnounced ? "周期活动开始" : "周期活动结束";

    protected override long SecondsLeft => IsAnnounced
        ? SprintTimeProxy.GetPreviewActivity().FirstOrDefault() is { } next ? SprintTimeProxy.GetPreviewLeftTime(next.id) : 0
        : SprintProxy.GetInstance().CurrentDataDic.Keys.Min(SprintTimeProxy.GetLeftTime);

    private static bool IsAnnounced => SprintProxy.GetInstance().CurrentDataDic.Count == 0;
}
