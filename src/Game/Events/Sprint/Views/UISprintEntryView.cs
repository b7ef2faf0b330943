namespace Game.Events.Sprint;

/// <summary>The sprints' button; it counts down to the next end or, while none runs, to the next start.</summary>
public sealed class UISprintEntryView : EntranceEntry
{
    protected override bool HasRedpoint => SprintProxy.GetInstance().Data.SprintList.Any(sprint => sprint.ShowRed());

    protected override bool CountsToStart => SprintProxy.GetInstance().CurrentDataDic.Count == 0;

    protected override long SecondsLeft => CountsToStart
        ? SprintTimeProxy.GetPreviewActivity().FirstOrDefault() is { } next ? SprintTimeProxy.GetPreviewLeftTime(next.id) : 0
        : SprintProxy.GetInstance().CurrentDataDic.Keys.Min(SprintTimeProxy.GetLeftTime);
}
