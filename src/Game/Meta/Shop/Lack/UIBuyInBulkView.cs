/*
 * Puts a BulkOrder on screen and lets the player change and pay it. The buttons, long presses and
 * typed text change the order, and ShowOrder then redraws count, price and buttons from it.
 * Opening makes a new order, so a count does not carry over from the last offer. Buying closes the
 * window and grants the units only once the payment has gone through.
 */
namespace Game.Meta;

/// <summary>Lets the player choose how many units of a package to buy.</summary>
public sealed class UIBuyInBulkView : UIBaseView<UIBuyInBulkComponents, UIBuyInBulkModel>
{
    private const float StepSeconds = 0.2f;

    private BulkOrder _order = null!;

    public override UIModel CreateSample()
    {
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_DIAMOND, 500, CurrencyObtainPass.Default);
        return new UIBuyInBulkModel(GameConstants.CURRENCY_TYPE_DIAMOND, 40, 0, 5, "7日任务宝箱奖励标题", CurrencyObtainPass.Default)
        {
            dropResult = new DropResult([new DropResultItem(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_EXP_CRYSTAL, 10)]),
        };
    }

    protected override void OnLoadedFunction()
    {
        Ui.Minus.Clicked.Add(Remove);
        Ui.Plus.Clicked.Add(Add);
        LongPressListener.Repeat(Ui.Minus, Remove, StepSeconds, StepSeconds);
        LongPressListener.Repeat(Ui.Plus, Add, StepSeconds, StepSeconds);
        Ui.Quantity.Changed.Add(_ => OnTyped(Ui.Quantity.Value));
        Ui.Quantity.EditEnded.Add(_ => ShowOrder());
        Ui.Buy.Clicked.Add(Buy);
    }

    protected override void OnOpenFunction()
    {
        _order = new BulkOrder(Model);
        Ui.PackageName.Key = Model.packageNameKey;
        Ui.PackageName.Active = Model.packageNameKey.Length > 0;
        Ui.Contents.Show(_order.RollUnit().Items);
        UIHelper.SetCoinIcon(Ui.Currency, Model.currencyType);
        // The price colour and the plus button depend on the wallet, so they are redrawn when the
        // balance changes.
        CoinProxy.WhenChanged(Model.currencyType, OpenScope, ShowOrder);
        ShowOrder();
    }

    private void Add()
    {
        if (!_order.Add())
        {
            UICommonTools.ShowTips("竞技场挑战卷限制");
        }

        ShowOrder();
    }

    private void Remove()
    {
        _order.Remove();
        ShowOrder();
    }

    private void OnTyped(string text)
    {
        // Text that is no number leaves the count as it was. A number is clamped: with 500 in the
        // wallet, a price of 40 and a limit of 5, typing 8 gives 5.
        if (CellParser.TryParse(text, out int count))
        {
            _order.Choose(count);
        }

        ShowOrder();
    }

    private void ShowOrder()
    {
        Ui.Minus.Interactable = _order.Count > 1;
        Ui.Plus.RestsFor(_order.CanAdd ? null : "竞技场挑战卷限制");
        Ui.Quantity.ShowAmount(_order.Count);
        Ui.Price.Text = $"x{_order.Total}";
        Ui.Price.Color = UIHelper.PriceColor(_order.MaxCount >= _order.Count);
    }

    private void Buy()
    {
        // Both are used after CloseSelf, so they are held in locals.
        var (offer, order) = (Model, _order);
        // Not even one unit can be bought, so the shortage window opens and the callback is not
        // called.
        if (order.MaxCount < 1)
        {
            UILackView.Show(offer.currencyType);
            return;
        }

        // Pay can still refuse, for instance when the count was raised beyond the wallet; the
        // window then stays open and the callback hears false.
        var paid = order.Pay();
        if (paid)
        {
            CloseSelf();
            UICommonTools.ShowRewards(order.Grant());
        }

        offer.onPurchasedCallback?.Invoke(paid, order.Count, offer.userData);
    }
}
