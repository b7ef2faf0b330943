namespace Game.Meta;

/// <summary>The rookie pass.</summary>
public sealed class UINewPassView : GuidePassView
{
    protected override GuidePass Pass => NewPassSystem.GetInstance().Pass;

    private static ActivityBundle? Activity => ActivitySystem.GetInstance().GetPlayingActivityBundle(ActivityType.NEWPASS);

    public override UIModel? CreateSample()
    {
        ActivitySystem.GetInstance().StartNow(ActivityIds.GuidePass);
        return null;
    }

    [Jump(SystemIds.ActivityPass)]
    internal static void Jump(object? args)
    {
        if (Activity == null)
        {
            UICommonTools.ShowTips("角色界面跳转活动未开启飘字");
            return;
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        UIManager.GetInstance().Open<UINewPassView>();
    }

    protected override void ShowHeader(EventHeader header)
    {
        if (Activity is { } activity)
        {
            header.Show(activity);
        }
    }

    protected override void MarkBought() => NewPassSystem.GetInstance().Data.IsVip = true;
}
