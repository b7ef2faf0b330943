namespace Game.Events.Activities;

/// <summary>A party's shop: two tabs of packages, and how much its sources have yielded so far.</summary>
public abstract class PartyShopView : ActivityView<PartyShopPageComponents>
{
    protected abstract PartyShop Shop { get; }

    protected abstract string HelpKey { get; }

    protected abstract IEnumerable<(int Source, int Currency, string NameKey, long Cap)> Sources { get; }

    private int[] Labels => [Bundle.activityInfo.Parameter5, Bundle.activityInfo.Parameter6];

    protected abstract void ReportOpened(int activityID);

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(_ =>
        {
            Refresh();
            Ui.List.Present();
        });
        Ui.Help.Clicked.Add(() =>
            UIManager.GetInstance().Open<UICommonDialogsView>(new UICommonDialogModel("疯狂派对帮助标题", HelpKey, Bundle.activityInfo.listBg)));
    }

    protected override void OnActivityOpen()
    {
        Ui.Tabs.Select(0);
        MSG_PAST_DAYS.Listen(OpenScope, _ => Refresh());
        ReportOpened(UIHelper.ParseInt(Bundle.activityInfo.Id));
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh()
    {
        Ui.Header.Show(Bundle);
        (Ui.ShopDot.ActiveValue, Ui.GiftsDot.ActiveValue) = (Shop.HasGift(Labels[0]), Shop.HasGift(Labels[1]));
        Ui.List.Show(PartyShop.Packages(Labels[Math.Max(0, Ui.Tabs.Selected)]).OrderBy(Shop.IsSoldOut).Select(OfferOf));
        Ui.Caps.Show([.. Sources], (line, source) =>
        {
            var count = Shop.GetObtainCookieNum(source.Source);
            UIHelper.SetImage(line.Icon, CurrencyHelper.GetCurrencyIconName(source.Currency));
            line.Bar.Value = (float)count / source.Cap;
            line.Count.Text = $"{Localization.Format(source.NameKey)} {count}/{source.Cap}";
        });
    }

    private Offer OfferOf(PartyPackage package) =>
        new($"Package{package.ID}", Localization.Format(package.nameKey), package.dropID, () => Shop.Buy(package, Refresh))
        {
            Note = Localization.Format(package.IsDaily
                ? "activity_daily_quota" : "限购文字内容", Shop.GetPackagePurchaseTimes(package.ID), package.quotaNum),
            Currency = package.currencyType,
            Price = (long)package.price,
            Product = package.paymentID,
            Unavailable = Shop.IsSoldOut(package) ? Offer.SoldOut : null,
        };
}
