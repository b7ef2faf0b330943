namespace Game.Growth;

public static class UIVipViewHelper
{
    public static void SendVipBIEvent(VipBiEventType type)
    {
        var secondsLeft = VipProxy.IsRunning ? GlobalBuffProxy.GetInstance().GetLeftTime(GlobalBuffType.Vip28Days) : -1;
        BIEventHelper.SendEvent("Member", ("member_time", secondsLeft), ("member_triggers", (int)type));
    }
}
