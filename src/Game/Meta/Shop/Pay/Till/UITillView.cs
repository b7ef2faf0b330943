namespace Game.Meta;

/// <summary>The till's confirmation sheet: what is bought, for how much play money, and how much of that is in the pocket.</summary>
public sealed class UITillView : UIBaseView<UITillComponents, UITillModel>
{
    private static PlayMoneyTill Till => PlayMoneyTill.GetInstance();

    /// <summary>Nobody is asked for money for what is no longer sold.</summary>
    protected override long CurrentRun => SalePeriods.Of(Model.Product);

    public override UIModel CreateSample() => new UITillModel(Longest.Of(Rows<PaymentProductInfo>.All, product => product.Name));

    protected override void OnLoadedFunction()
    {
        Ui.Pay.Clicked.Add(() => Till.Pay());
        Ui.Leave.Clicked.Add(Dismiss);
    }

    protected override void RefreshLocalizationFunction()
    {
        var listing = Till.Describe(Model.Product);
        var missing = Model.Product.CentOfUSDPrice - Till.Cents;
        Ui.Product.Text = listing.Title;
        Ui.Price.Text = listing.PriceText;
        Ui.Pocket.Text = PlayMoneyTill.Format(Till.Cents);
        Ui.Pocket.Color = Theme.ColorOf(missing > 0 ? "text-down" : "text-up");
        Ui.Allowance.Format("till_allowance",
            PlayMoneyTill.Format(PlayMoneyTill.DailyCents), PlayMoneyTill.Format(PlayMoneyTill.MostCents));
        Ui.Shortfall.Active = missing > 0;
        Ui.Shortfall.Format("till_short", (missing + PlayMoneyTill.DailyCents - 1) / PlayMoneyTill.DailyCents);
        Ui.Pay.Show(missing > 0 ? "ui-btn-disabled" : "ui-btn-primary");
    }

    protected override void OnRunEnded()
    {
        CloseSelf();
        UICommonTools.ShowTips("till_over");
    }

    protected override void OnCloseFunction() => Till.Cancel();
}
