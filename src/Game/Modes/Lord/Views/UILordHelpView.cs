namespace Game.Modes.Lord;

/// <summary>A slave's call for help, for nothing or with an offer to the rescuer.</summary>
public sealed class UILordHelpView : UIBaseView<UILordHelpComponents>
{
    private const int OfferConfig = 431;

    private static (int Currency, int Count) Offer => (BaseConfig.Int(OfferConfig), BaseConfig.Int(OfferConfig, 2));

    protected override void OnLoadedFunction()
    {
        Ui.Free.Clicked.Add(() => Ask(0, 0));
        Ui.Paid.Clicked.Add(() => Ask(Offer.Currency, Offer.Count));
    }

    protected override void OnOpenFunction()
    {
        Ui.Hero.ShowRole(LordProxy.GetInstance().Lineup.RoleIds[0]);
        Ui.Paid.Show(Offer.Currency, Offer.Count);
    }

    private void Ask(int currency, int count)
    {
        var (lord, wallet) = (LordProxy.GetInstance(), CoinProxy.GetInstance());
        if (count > 0 && !wallet.CanAfford(currency, count))
        {
            return;
        }

        lord.ReqHelp(currency, count, () =>
        {
            var isPaid = count > 0 && wallet.TrySpend(currency, count, CurrencyObtainPass.领主);
            BIEventHelper.SendSlaveHelp(lord.LordSlaveInfo?.LordInfo?.Uid ?? "", isPaid);
            CloseSelf();
        });
    }
}
