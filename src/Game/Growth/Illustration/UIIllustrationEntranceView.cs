/*
 * Opens the missions screen and decides which system the button stands for and which red point it
 * carries. Daily tasks take precedence for the system ID, while the book takes precedence for the
 * red point.
 */
namespace Game.Growth;

/// <summary>The one button of the book and the daily tasks.</summary>
public sealed class UIIllustrationEntranceView : EntranceEntry
{
    protected override string SystemOpenID =>
        SystemManagement.IsSystemOpen(SystemIds.DailyTasks) ? SystemIds.DailyTasks : SystemIds.Illustrations;

    protected override string View => nameof(UIMissionsView);

    public static RedpointNode.ePointType? BookPoint => RedpointNode.PointFor(
        SystemManagement.IsSystemOpen(SystemIds.Illustrations) && IllustrationHelper.HasEnableLevelUpIllustration());

    /// <summary>
    /// The daily tasks are asked only when BookPoint is null.
    /// </summary>
    protected override RedpointNode.ePointType? Point =>
        BookPoint ?? (SystemManagement.IsSystemOpen(SystemIds.DailyTasks) ? TaskSystem.GetInstance().HasDailyTaskEntryRedpoint() : null);

    protected override void OnCreate() => MSG_UI_REFRESH_ILLUSTRATION_ENTRANCE_RED.Listen(Scope, Refresh);
}
