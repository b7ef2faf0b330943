namespace Game.Home;

/// <summary>The chest of idle rewards; the idle system says when it shows and when it is worth a red point.</summary>
public sealed class UIOnHookEntryView : EntranceEntry
{
    private bool _showEntry;
    private bool _showRedpoint;

    // A chest that has just been opened rests for a while, but not from the task that asks for it.
    protected override bool IsAvailable => _showEntry || IsAskedFor;

    protected override bool HasRedpoint => _showRedpoint;

    protected override bool WantsAttention => _showRedpoint;

    private static bool IsAskedFor => TaskSystem.GetInstance() is { CurrentStatus_mainTask: TaskStatusEnum.Processing } tasks
        && tasks.GetCurrentTaskTableData()?.taskType == TaskTypeEnum.TimesOfGetOnHookAward;

    protected override void OnCreate() => MSG_ONHOOK_REFRESH_ENTRY_BUTTON.Listen(Scope, (showEntry, showRedpoint) =>
    {
        (_showEntry, _showRedpoint) = (showEntry, showRedpoint);
        Refresh();
    });

    // The idle system speaks only every ten seconds, which is too late for a player who has just come back.
    protected override void OnOpen() => OnHookSystem.GetInstance().NotifyEntryButton();
}
