/*
 * Lets a slave choose between a free call and one with a reward, then sends it through
 * LordProxy.ReqHelp and closes in the callback. A change of the choice or of the player's coins
 * redraws the price and the button.
 */
namespace Game.Modes.Lord;

/// <summary>A slave's call for help, for nothing or with an offer to the rescuer.</summary>
public sealed class UILordHelpView : UIBaseView<UILordHelpComponents>
{
    private const int OfferConfig = 431;

    /// <summary>
    /// The first configured value is the currency, the second the count. The help list takes its
    /// icon from here too.
    /// </summary>
    public static (int Currency, int Count) Offer => (BaseConfig.Int(OfferConfig), BaseConfig.Int(OfferConfig, 2));

    private static bool CanPay => CoinProxy.GetInstance().CanAfford(Offer.Currency, Offer.Count);

    private bool IsPaid => Ui.Choice.Selected == 1;

    protected override void OnLoadedFunction()
    {
        Ui.OfferIcon.Show(CurrencyHelper.GetCurrencyIconName(Offer.Currency));
        Ui.Choice.Changed.Add(_ => Refresh());
        Ui.Help.Clicked.Add(OnClickHelp);
    }

    protected override void OnOpenFunction()
    {
        Ui.Hero.ShowRole(LordProxy.GetInstance().UIRoleIDs[0]);
        Ui.Choice.Select(0);
        MSG_COIN_CHANGED.Listen(OpenScope, (_, _, _, _, _) => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        Ui.Price.Text = $"-{Offer.Count}";
        Ui.Price.Color = UIHelper.PriceColor(CanPay);
        Ui.Offer.Alpha = IsPaid ? 1 : 0.4f;
        // The button rests only if the paid call is chosen and cannot be afforded; the free one
        // needs no coins.
        Ui.Help.RestsFor(!IsPaid || CanPay ? null : "lack_title", Localization.Format(CurrencyHelper.GetCurrencyNameKey(Offer.Currency)));
    }

    private void OnClickHelp()
    {
        // The choice is read once, so that switching it while the request runs does not change
        // what is reported.
        var (lord, isPaid) = (LordProxy.GetInstance(), IsPaid);
        lord.ReqHelp(isPaid ? Offer.Currency : 0, isPaid ? Offer.Count : 0, () =>
        {
            BIEventHelper.SendSlaveHelp(lord.GetLordUid(), isPaid);
            CloseSelf();
        });
    }
}
