using static System.FormattableString;

namespace Game.Services;

/// <summary>The gift collector's level, the way to the next and its two bonuses.</summary>
public sealed class UIVideoVipView : UIBaseView<UIVideoVipComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        var vip = SystemsManager.GetInstance().advertisementVipSystem;
        var (current, max) = vip.GetUpgradeProgress();
        Ui.Level.Format("广告VIP文字", vip.CurrentAdvertisementVipLevel);
        Ui.Progress.Value = max < 1 ? 1 : (float)current / max;
        Ui.Count.Text = max < 1 ? $"{current}" : $"{current}/{max}";
        Ui.FirstBonus.Format("广告VIP属性文字1", Invariant($"{vip.GetBonusValue_0() * 100:0.##}%"));
        Ui.SecondBonus.Format("广告VIP属性文字2", Invariant($"{vip.GetBonusValue_1() * 100:0.##}%"));
    }
}
