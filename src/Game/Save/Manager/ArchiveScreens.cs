/// <summary>So far there is no pop-up for a kick-out, so a tip tells the player.</summary>
internal static class ArchiveScreens
{
    public static void ShowKickOut(Action onConfirmed)
    {
        UICommonTools.ShowTips("网络异常重新登录提示");
        Stage.Post(onConfirmed);
    }
}
