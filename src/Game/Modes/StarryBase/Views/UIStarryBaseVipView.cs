/*
 * Sells the season's pack and shows its time left, its privileges and either the buy button or the
 * owned mark. The purchase runs through StarryBaseProxy, whose callback redraws the view so that
 * button and mark follow IsVip.
 */
namespace Game.Modes.StarryBase;

/// <summary>The season's pack and its three privileges.</summary>
public sealed class UIStarryBaseVipView : UIBaseView<UIStarryBaseVipComponents>
{
    private static StarryBaseProxy Store => StarryBaseProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Buy.Clicked.Add(() => Store.BuVip(_ => RefreshLocalizationFunction()));

    protected override void OnOpenFunction()
    {
        // Clears the flag that the dot on the main view's VIP button watches, so opening this view
        // is enough to put it out.
        Store.Data.Red = false;
        Ui.TimeLeft.CountDown(() => Store.SecondsLeft, StarryBaseProxy.TimeLeftText);
    }

    protected override void RefreshLocalizationFunction()
    {
        (int Number, string Icon, float Amount)[] privileges =
        [
            (1, "icon-cur-dome", StarryBaseProxy.VipShields),
            (2, "icon-sk-ghost", StarryBaseProxy.VipStealthPercent),
            (3, "icon-cur-claw", StarryBaseProxy.VipAttacks),
        ];
        Ui.Privileges.Show(privileges, static (line, privilege) =>
        {
            line.Icon.Show(privilege.Icon);
            // Only the first privilege shows a count, though the text is set on each line.
            line.Count.Active = privilege.Number == 1;
            line.Count.Text = $"{StarryBaseProxy.VipShields}";
            // The number completes both keys, so it has to match the numbering of the texts.
            line.Title.Key = $"据点特权{privilege.Number}";
            line.Words.Format($"据点特权详情{privilege.Number}", privilege.Amount);
        });
        (Ui.Buy.Active, Ui.Owned.Active) = (!Store.IsVip, Store.IsVip);
        Ui.Buy.ShowProduct(StarryBaseProxy.ProductID);
    }
}
