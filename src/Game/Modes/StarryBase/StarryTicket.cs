namespace Game.Modes.StarryBase;

/// <summary>How a deed is paid: with a ticket, failing that with the day's video, and failing that the shop is offered.</summary>
public sealed record StarryTicket(int Currency, int AdID, string AdKey)
{
    private const int ShopShelfID = 100585;

    public static StarryTicket Attack { get; } = new(GameConstants.CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE, 122, "据点偷窃广告key");

    public static StarryTicket Shield { get; } = new(GameConstants.CURRENCY_TYPE_STARRY_BASE_SHIELD, 123, "据点保护广告key");

    /// <summary>What the button of the deed says of the price.</summary>
    public string PriceText =>
        Count == 0 && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID, out var left)
            ? $"<sprite name=ui-glyph-play> {left}"
            : $"<sprite name={CurrencyHelper.GetCurrencyIconName(Currency)}> <color=#{(Count > 0 ? "FFFFFF" : "FF6B62")}>{Count}/1</color>";

    private long Count => CoinProxy.GetInstance().GetNumber(Currency);

    /// <summary>The deed is given the action that takes the ticket, to call once the server has said that it took place.</summary>
    public void Use(Action<Action> deed)
    {
        if (Count > 0)
        {
            deed(() => CoinProxy.GetInstance().TrySpend(Currency, 1, CurrencyObtainPass.星空基地));
        }
        else if (!AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID, out _))
        {
            UIVideoPopupModel.Offer(AdID, Localization.Format(AdKey), () => deed(() => { }));
        }
        else if (!ShopSystem.GetInstance().OpenShopShlefPopupView(new UIShopShelfPopupModel(ShopShelfID) { ignorePopupQueue = true }))
        {
            UILackView.Show(Currency);
        }
    }
}
