namespace Game.Meta;

/// <summary>The button to the main season pass.</summary>
public sealed class UIPassEntryView : SeasonEntry
{
    protected override ISeasonPass Pass => PassSystem.Main;

    /// <summary>The argument is the hero that the player is after, if any.</summary>
    [Jump(SystemIds.SeasonPass)]
    internal static void Jump(object? args)
    {
        if (PassSystem.Main.CurPassBundle == null)
        {
            UICommonTools.ShowTips("主角界面跳转通行证未开启");
        }
        else if (args is int role && role != PassSystem.Main.GetPassRole())
        {
            UICommonTools.ShowTips("对应活动尚未开启");
        }
        else
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            UIManager.GetInstance().Open(PassSystem.Main.View, new UIPassModel());
        }
    }
}
