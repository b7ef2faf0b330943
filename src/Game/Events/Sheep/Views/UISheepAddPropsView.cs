using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>Sells one prop, or one point of stamina, for blue diamonds.</summary>
public sealed class UISheepAddPropsView : UIBaseView<UISheepAddPropsComponents, UISheepAddPropsModel>
{
    public override UIModel CreateSample() => new UISheepAddPropsModel(GameConstants.CURRENCY_TYPE_SHEEP_HINT);

    protected override void OnLoadedFunction() => Ui.Buy.Buys(() =>
    {
        if (BlueDiamondPrices.TryPay(BlueDiamondPrices.Of(Model.Currency)))
        {
            CoinProxy.GetInstance().Gain(Model.Currency, 1, BlueDiamondPrices.Reason);
            CloseSelf();
        }
    });

    protected override void OnOpenFunction()
    {
        Ui.Goods.Show(DropResultItem.OfID(Model.Currency, 1));
        Ui.Words.Key = CurrencyHelper.GetCurrencyDescKey(Model.Currency);
        Ui.Buy.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, BlueDiamondPrices.Of(Model.Currency));
    }
}
