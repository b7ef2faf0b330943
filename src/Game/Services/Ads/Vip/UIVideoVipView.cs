/*
 * Fills the window afresh from AdvertisementVipSystem at each refresh and keeps no state of its
 * own.
 */
namespace Game.Services;

/// <summary>The film fan's level, the way to the next and its two bonuses.</summary>
public sealed class UIVideoVipView : UIBaseView<UIVideoVipComponents>
{
    private const float LeastShare = 0.015f;

    protected override void RefreshLocalizationFunction()
    {
        var vip = SystemsManager.GetInstance().advertisementVipSystem;
        var (current, max) = vip.GetUpgradeProgress();
        Ui.Level.Format("广告VIP文字", vip.CurrentAdvertisementVipLevel);
        // The last level has a max below 1: the bar is full and the count stands alone.
        var share = max < 1 ? 1 : (float)current / max;
        // Small progress stays visible: 1 of 100 is raised from 0.01 to 0.015, while 0 stays
        // empty.
        Ui.Progress.Value = share == 0 ? 0 : Math.Clamp(share, LeastShare, 1);
        Ui.Count.Text = max < 1 ? $"{current}" : $"{current}/{max}";
        Ui.FirstBonus.Format("广告VIP属性文字1", UIHelper.FormatPercent(vip.GetBonusValue_0()));
        Ui.SecondBonus.Format("广告VIP属性文字2", UIHelper.FormatPercent(vip.GetBonusValue_1()));
    }
}
