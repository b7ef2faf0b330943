/*
 * Sends a VIP action together with the time left on the 28-day card, or -1 when none runs.
 */
namespace Game.Growth;

public static class UIVipViewHelper
{
    /// <summary>
    /// Typed as object so that it can share the conditional below with the time left.
    /// </summary>
    private static readonly object NoVip = -1;

    public static void SendVipBIEvent(VipBiEventType type)
    {
        var secondsLeft = VipProxy.IsRunning ? GlobalBuffProxy.GetInstance().GetLeftTime(GlobalBuffType.Vip28Days) : NoVip;
        BIEventHelper.SendEvent("Member", ("member_time", secondsLeft), ("member_triggers", (int)type));
    }
}
