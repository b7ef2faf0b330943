/// <summary>Names what the player is short of and lists the ways to get more.</summary>
public sealed class UILackView : UIBaseView<UILackComponents, UILackModel>
{
    private const float TallestList = 900;

    public static void Show(int currencyId) => UIManager.GetInstance().Open<UILackView>(new UILackModel(currencyId));

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        return new UILackModel(GameConstants.CURRENCY_TYPE_GOLD);
    }

    protected override void OnOpenFunction()
    {
        var (currency, shelf) = (Model.currencyID, Ui.Shelf);
        BIEventHelper.SendEvent("WindowShow", ("window_id", currency));
        // An icon named by the model wins over the currency's own.
        Ui.Icon.Show(Model.Icon.Length > 0 ? Model.Icon : CurrencyHelper.GetCurrencyIconName(currency));
        // An id without a row is dropped by OfType, and a way that can't be used now by IsOffered.
        Ui.Ways.Show([.. Model.defeatTipsIDList.Select(Rows<DefeatAdvice>.Find).OfType<DefeatAdvice>().Where(IsOffered)], ShowWay);

        // The blocks must go when this opening ends, or the next one would add its own beside
        // them. The list is copied first because destroying a block changes the children being
        // walked.
        OpenScope.Defer(() => shelf.Children.ToList().ForEach(block => block.DestroyNow()));
        LackOffers.GetInstance().BuildShelf?.Invoke(Model.shelfId, shelf, OpenScope, paymentId =>
            BIEventHelper.SendEvent("Recommend", ("recommend_source", currency), ("recommend_payid", paymentId)));
        // RefreshLocalizationFunction reads this flag to decide whether the scroller is needed.
        shelf.Active = shelf.Children.Count > 0;
        Ui.Ways.Parent.Cascade();
    }

    protected override void RefreshLocalizationFunction()
    {
        var name = Localization.Format(CurrencyHelper.GetCurrencyNameKey(Model.currencyID));
        Ui.Missing.Text = Model.title.Length > 0 ? Localization.Format(Model.title) : Localization.Format("lack_title", name);
        Ui.Explanation.Format(CurrencyHelper.GetCurrencyDescKey(Model.currencyID));
        Ui.Scroller.Active = Ui.Ways.Count > 0 || Ui.Shelf.Active;
        // The list is as tall as its content up to the limit: 500 stays 500, 1200 becomes 900 and
        // scrolls.
        Ui.Scroller.Height = Math.Min(TallestList, Ui.Offers.Size.Y);
        Ui.Scroller.Offset = Vector2.Zero;
    }

    protected override void OnCloseFunction() => Model.m_closeCallBack?.Invoke();

    /// <summary>
    /// A way without a currency needs no video. One with a currency needs a clear yes from
    /// CanWatchToday; while nobody has set that function, the way is not offered.
    /// </summary>
    private static bool IsOffered(DefeatAdvice way) => way.IsShown
        && (way.CurrencyID <= 0 || LackOffers.GetInstance().CanWatchToday?.Invoke(CurrencyHelper.GetCurrencyAdID(way.CurrencyID)) == true);

    /// <summary>
    /// The currency is paid before VideoWatched is raised, so listeners already find the new
    /// balance.
    /// </summary>
    private static void PayVideoReward(int currency)
    {
        CoinProxy.GetInstance().Gain(currency, CurrencyHelper.GetCurrencyAdAwardQuantity(currency), CurrencyObtainPass.挖矿);
        LackOffers.GetInstance().VideoWatched.Raise();
    }

    private void ShowWay(UILackComponents.Way row, DefeatAdvice way)
    {
        row.Icon.Show(way.DefeatIcon);
        row.Text.Key = way.DescribeKey;
        row.Go.Active = way.HasJump;
        row.Go.Clicked.Set(() => UIManagerExtension.InterfaceJumpFunction(way.Jump));
        // A jump takes precedence, so a row never shows both buttons, though the amount appears
        // for any way with a currency.
        row.Watch.Active = way.CurrencyID > 0 && !way.HasJump;
        row.Watch.Clicked.Set(() => OfferVideo(way));
        row.Amount.Text = way.CurrencyID > 0 ? $"+{CurrencyHelper.GetCurrencyAdAwardQuantity(way.CurrencyID)}" : "";
    }

    private void OfferVideo(DefeatAdvice way)
    {
        CloseSelf();
        // Asked again at the tap, because the answer may have changed since the rows were filled.
        // In that case the view just closes.
        if (!IsOffered(way))
        {
            return;
        }

        new UIVideoPopupModel(CurrencyHelper.GetCurrencyAdID(way.CurrencyID), Localization.Format("广告二次确认key12"), (watched, _) =>
        {
            // A video that was broken off pays nothing.
            if (watched)
            {
                PayVideoReward(way.CurrencyID);
            }
        }, way.CurrencyID).Offer();
    }
}
