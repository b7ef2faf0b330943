/*
 * Shows one tool's icon, stock and video offer, and passes its drag handle to the view that wires
 * it. Hold must come first, because the stock, the advertisement and its reward are all looked up
 * by ID. RefreshShow reads everything anew, so it can be called at any change or tick.
 */
namespace Game.Modes.Mining;

/// <summary>A tool of the mine's bar: tapped to take it in hand, or dragged onto the map.</summary>
public sealed class UIMiningItem : Widget
{
    private const float RefusalSeconds = 1;

    private UIMiningItemComponents _ui = null!;

    public int ID { get; private set; }

    public UIDragItem Handle => _ui.Handle;

    private long Count => CoinProxy.GetInstance().GetNumber(ID);

    private int AdID => CurrencyHelper.GetCurrencyAdID(ID);

    private int AdQuantity => CurrencyHelper.GetCurrencyAdAwardQuantity(ID);

    public void Hold(int currency)
    {
        ID = currency;
        _ui.Icon.Show(CurrencyHelper.GetCurrencyIconName(ID));
        _ui.DragItem.Show(CurrencyHelper.GetCurrencyIconName(ID));
    }

    public void RefreshShow()
    {
        var isPickaxe = ID == GameConstants.CURRENCY_TYPE_PICKAXE;
        var isUsedUp = AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID, out var playsLeft);
        _ui.Chosen.Active = MiningProxy.GetInstance().SelectedID == ID;
        _ui.Icon.Grey = Count < 1;
        _ui.Offer.Active = Count < 1 && !isUsedUp;
        _ui.Gain.Text = $"x{AdQuantity}";
        // The order of the cases matters. An open video offer wins and shows the plays left; an
        // empty pickaxe slot without one counts down to the next pickaxe; otherwise pickaxes read
        // like 3/10 and bombs like 3.
        _ui.Count.Text = (_ui.Offer.Active, isPickaxe) switch
        {
            (true, _) => playsLeft,
            (_, true) when Count < 1 => TimeHelper.GetNotHourTimeFormat((int)PickaxeHelper.SecondsToNext),
            (_, true) => $"{Count}/{PickaxeHelper.GetMaxCount()}",
            _ => $"{Count}",
        };
    }

    /// <summary>Says that the tool could not be used.</summary>
    public void Refuse()
    {
        // Auto mining comes upon open cells in every other row, which is nothing to protest at.
        if (!MiningProxy.GetInstance().isFastMode)
        {
            Handle.Refuse();
        }

        _ui.Refusal.GetOrAdd<UIBlinkImage>().Show(RefusalSeconds);
    }

    public void OfferVideo()
    {
        // The offer is for an empty slot with plays left today, so a tap on a stocked tool just
        // selects it.
        if (Count > 0 || AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID))
        {
            return;
        }

        // The tools are granted in the callback, not when the popup opens.
        UIVideoPopupModel.Offer(AdID, Localization.Format("广告二次确认key02"), () =>
        {
            CoinProxy.GetInstance().OperateCoin(
                ID, AdQuantity, MonitorOperation.Plus, isLimit: false, CurrencyObtainPass.挖矿);
            Handle.Bump();
            ShopSystem.GetInstance().OpenPopupShelf_ADFree();
        });
    }

    public void Receive(System.Numerics.Vector2 start, int count, bool isOnUI) =>
        _ui.Icon.GetOrAdd<CoinFlying>().StartFly(ID, start, count, isOnUI);

    protected override void OnBuilt() => _ui = UIMiningItemComponents.Bind(this);
}
