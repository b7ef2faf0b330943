/*
 * Fades the entrance while no VIP card runs, and shows a red dot when VipProxy asks for one.
 */
namespace Game.Growth;

public sealed class UIVipEntryView : EntranceEntry
{
    private const float InactiveAlpha = 0.75f;

    protected override bool HasRedpoint => VipProxy.GetInstance().ShowRedDot();

    protected override void OnRefresh() => Button.Face.Alpha = VipProxy.IsRunning ? 1 : InactiveAlpha;

    protected override void OnTap()
    {
        UIVipViewHelper.SendVipBIEvent(VipBiEventType.OpenViewByMainViewEnterance);
        OpenView();
    }
}
