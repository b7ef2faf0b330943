/*
 * Draws a party's shop from the IPartyShop and the Sources that a subclass supplies.
 * OnLoadedFunction wires the buttons, OnOpenFunction returns to the first tab, and Refresh
 * rebuilds header, dots, offers and cap bars together. A tab change, a change of language and a
 * granted purchase all lead back to Refresh, so the view keeps no copy of counts or quotas.
 */
namespace Game.Events.Activities;

/// <summary>A party's shop: two tabs of packages, and how much its sources have yielded so far.</summary>
public abstract class PartyShopView : ActivityView<PartyShopPageComponents>
{
    protected abstract IPartyShop Shop { get; }

    protected abstract IEnumerable<(int Source, int Currency, string NameKey, long Cap)> Sources { get; }

    /// <summary>What the host says of the packages on a tab.</summary>
    protected virtual string WordsKey(int tab) => Bundle.activityInfo.descKey;

    protected abstract void ReportOpened(int activityID);

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(_ =>
        {
            // The list must hold the new tab's packages before Present is called on it.
            Refresh();
            Ui.List.Present();
        });
        Ui.Tips.Clicked.Add(() => UIManager.GetInstance().Open<UIActivityCrazyPartyHelperView>(
            new UIActivityCrazyPartyHelperModel(Bundle.activityInfo.activityType)));
        Ui.UpperLimit.Clicked.Add(() =>
        {
            Ui.UpperLimitPanel.Active = !Ui.UpperLimitPanel.Active;
            Ui.UpperLimit.Means(Ui.UpperLimitPanel.Active);
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Tabs.Select(0);
        Ui.UpperLimitPanel.Active = false;
        ReportOpened(UIHelper.ParseInt(Bundle.activityInfo.Id));
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh()
    {
        // A negative selection is treated as the first tab.
        var tab = Math.Max(0, Ui.Tabs.Selected);
        var info = Bundle.activityInfo;
        Ui.Header.Show(info.nameKey, WordsKey(tab), info, () => Bundle.LeftTime);
        (Ui.ShopDot.ActiveValue, Ui.GiftsDot.ActiveValue) = (Shop.HasGift(Shop.ShopTableID), Shop.HasGift(Shop.RechargeTableID));
        // Tab 0 shows the packages under ShopTableID, any other tab those under RechargeTableID.
        var label = tab == 0 ? Shop.ShopTableID : Shop.RechargeTableID;
        Ui.List.Show(Rows<ActivityCrazyPartyTableData>.All.Where(package => package.labelType == label).Select(OfferOf));
        Ui.Caps.Show([.. Sources], (line, source) =>
        {
            var count = Shop.GetObtainCookieNum(source.Source);
            UIHelper.SetImage(line.Icon, CurrencyHelper.GetCurrencyIconName(source.Currency));
            // The cast comes before the division, as whole numbers would give 0 until the cap is
            // reached: 30 of 120 must fill the bar to 0.25.
            line.Bar.Value = (float)count / source.Cap;
            line.Count.Text = $"{Localization.Format(source.NameKey)} {count}/{source.Cap}";
        });
    }

    /// <summary>
    /// Refresh travels with the purchase as its callback, so the quota note, the sold-out mark and
    /// the dots are redrawn once the goods are granted, which for real money is later than the
    /// click.
    /// </summary>
    private Offer OfferOf(ActivityCrazyPartyTableData package) =>
        new($"Package{package.packageID}", Localization.Format(package.nameKey), package.dropID, () => Shop.Buy(package, Refresh))
        {
            Note = Localization.Format("限购文字内容", Shop.GetPackagePurchaseTimes(package.packageID), package.quotaNum),
            Currency = package.currencyType,
            Price = (long)package.price,
            Product = package.paymentID,
            Unavailable = Shop.IsSoldOut(package) ? Offer.SoldOut : null,
        };
}
