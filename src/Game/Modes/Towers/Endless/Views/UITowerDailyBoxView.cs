/*
 * Shows the daily box with two ways to open it: a plain collect, or a video that pays double. The
 * state is not kept here; both buttons act through TowerSystem and then redraw from what it
 * reports.
 */
namespace Game.Modes.Towers;

/// <summary>The box that the endless tower gives once a day; the higher the layer, the fuller. Nothing leads to it.</summary>
public sealed class UITowerDailyBoxView : UIBaseView<UITowerDailyBoxComponents>
{
    private static TowerSystem Tower => TowerSystem.GetInstance();

    public override UIModel? CreateSample()
    {
        // EnableCollectDailyBox is false while the system is closed, so a sample has to open it
        // first.
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.EndlessTower);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Double.Clicked.Add(() => Tower.CollectDailyBox_Ad(RefreshLocalizationFunction));
        Ui.Collect.Clicked.Add(() =>
        {
            Tower.CollectDailyBox();
            RefreshLocalizationFunction();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        // Opening the box stores its day, so the redraw after a collect finds this false, disables
        // Collect and hides Double.
        var isWaiting = Tower.EnableCollectDailyBox();
        var layer = $"<color=#001AFF><size=44>{Tower.Layer.towerID}</size></color>";
        Ui.Story.Format(isWaiting ? "爬塔每日奖励文字key02" : "爬塔每日奖励文字key03", layer);
        Ui.Rewards.ShowDrop(Tower.Layer.dropID_dailyBox);
        Ui.Collect.Interactable = isWaiting;
        Ui.Collect.Key = isWaiting ? "按钮确定" : "爬塔每日奖励文字key04";
        Ui.Double.Active = isWaiting && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(TowerSystem.DailyBoxAdID);
        Ui.Double.Show(TowerSystem.DailyBoxAdID, Localization.Format("通用key双倍奖励"));
    }
}
