namespace Game.Modes.StarryBase;

/// <summary>What a deed costs: a ticket or, for a player who has run out of them, one of the day's videos.</summary>
public sealed class StarryTicket(int currency, int adID)
{
    private const int ShopShelfID = 100585;

    public static StarryTicket Attack { get; } = new(GameConstants.CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE, 122);

    public static StarryTicket Shield { get; } = new(GameConstants.CURRENCY_TYPE_STARRY_BASE_SHIELD, 123);

    public int Currency => currency;

    public (int Currency, int Amount) Price => (currency, 1);

    public int AdID => adID;

    /// <summary>Whether the button that plays a video stands in for the one that takes a ticket.</summary>
    public bool IsVideo => Count == 0 && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(adID);

    /// <summary>The videos left, as "1/2".</summary>
    public string VideosLeft
    {
        get
        {
            AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(adID, out var left);
            return left;
        }
    }

    public long Count => CoinProxy.GetInstance().GetNumber(currency);

    public void ShowPrice(Label label)
    {
        label.Text = $"<sprite name={CurrencyHelper.GetCurrencyIconName(currency)}> {Count}/1";
        label.Color = Theme.ColorOf(Count > 0 ? "white" : "text-short");
    }

    /// <summary>False for a player without a ticket, who is offered some.</summary>
    public bool IsAtHand()
    {
        var shelf = new UIShopShelfPopupModel(ShopShelfID) { ignorePopupQueue = true };
        if (Count == 0 && !ShopSystem.GetInstance().OpenShopShlefPopupView(shelf))
        {
            UILackView.Show(currency);
        }

        return Count > 0;
    }

    /// <summary>A video brings its deed a ticket, which is left for the next if the deed does not take place.</summary>
    public void BringUnless(bool isDeductCoin)
    {
        if (!isDeductCoin)
        {
            CoinProxy.GetInstance().Gain(currency, 1, CurrencyObtainPass.星空基地);
        }
    }
}
