namespace Game.Modes.StarryBase;

/// <summary>What a deed costs: a ticket or, for a player who has run out of them, one of the day's videos.</summary>
public sealed record StarryTicket(int Currency, int AdID)
{
    private const int ShopShelfID = 100585;

    public static StarryTicket Attack { get; } = new(GameConstants.CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE, 122);

    public static StarryTicket Shield { get; } = new(GameConstants.CURRENCY_TYPE_STARRY_BASE_SHIELD, 123);

    /// <summary>Whether the button that plays a video stands in for the one that takes a ticket.</summary>
    public bool IsVideo => Count == 0 && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID);

    /// <summary>The videos left, as "1/2".</summary>
    public string VideosLeft
    {
        get
        {
            AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID, out var left);
            return left;
        }
    }

    public long Count => CoinProxy.GetInstance().GetNumber(Currency);

    public void ShowPrice(Label label)
    {
        label.Text = $"<sprite name={CurrencyHelper.GetCurrencyIconName(Currency)}> {Count}/1";
        label.Color = Theme.ColorOf(Count > 0 ? "white" : "text-short");
    }

    /// <summary>False for a player without a ticket, who is offered some.</summary>
    public bool IsAtHand()
    {
        var shelf = new UIShopShelfPopupModel(ShopShelfID) { ignorePopupQueue = true };
        if (Count == 0 && !ShopSystem.GetInstance().OpenShopShlefPopupView(shelf))
        {
            UILackView.Show(Currency);
        }

        return Count > 0;
    }

    public void Spend() => CoinProxy.GetInstance().TrySpend(Currency, 1, CurrencyObtainPass.星空基地);
}
