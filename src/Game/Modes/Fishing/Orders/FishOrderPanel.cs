/*
 * Redraws a slip for each of today's orders at once on Open and then every second within the
 * scope, so progress and new orders appear without a listener. Reading the orders may itself fill
 * an empty slot.
 */
namespace Game.Modes.Fishing;

/// <summary>The day's orders beside the water: what each asks for, and how far it is. A tap opens them.</summary>
public sealed class FishOrderPanel : Column
{
    private const float CollectedAlpha = 0.5f;

    private FishOrderPanelComponents Parts => field ??= FishOrderPanelComponents.Bind(this);

    public void Open(Scope scope)
    {
        Refresh();
        scope.EverySecond(Refresh);
    }

    private void Refresh() => Parts.Slips.Show([.. FishDailyTaskSystem.Orders], (slip, order) =>
    {
        var (status, isImage) = (FishDailyTaskSystem.StatusOf(order), order.taskMsgPanel_descType == TaskMsgPanel_DescType.Image);
        TaskSystem.GetInstance().TaskCheckFunction.GetProgress(order.taskID, FishDailyTaskSystem.Module, out var progress);
        slip.Picture.Show(isImage ? order.taskMsgPanel_parameter : "");
        UIHelper.SetText(slip.Words, isImage ? "" : Localization.Format(order.taskMsgPanel_parameter));
        UIHelper.SetText(slip.Progress, status == TaskStatusEnum.Processing ? progress : "");
        // The tick covers completed and collected orders, the dot only those still to be
        // collected.
        slip.Tick.Active = status != TaskStatusEnum.Processing;
        slip.Dot.ActiveValue = status == TaskStatusEnum.Completed;
        slip.Root.Alpha = status == TaskStatusEnum.Collected ? CollectedAlpha : 1;
        // Set replaces the handler, as this runs again every second.
        slip.Root.Clicked.Set(static () => UIManager.GetInstance().Open<UIFishDailyTaskView>());
    });
}
