namespace Game.Modes.StarryBase;

/// <summary>What a deed costs: a ticket or, for a player who has run out of them, one of the day's videos.</summary>
public sealed class StarryTicket(int currency, int adID)
{
    private const int ShopShelfID = 100585;

    public static StarryTicket Attack { get; } = new(GameConstants.CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE, 122);

    public static StarryTicket Shield { get; } = new(GameConstants.CURRENCY_TYPE_STARRY_BASE_SHIELD, 123);

    private readonly OwedPrice _price = new($"star base {currency}", CurrencyObtainPass.星空基地);

    public int Currency => currency;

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

    /// <summary>Call it with each deed. A video brings the deed its ticket, which is left for the next if it does not take place.</summary>
    /// <param name="isDeductCoin">Whether it costs a ticket that the player has, and no video.</param>
    /// <param name="record">The server's, of such deeds.</param>
    public void Owe(bool isDeductCoin, long record)
    {
        if (!isDeductCoin)
        {
            CoinProxy.GetInstance().Gain(currency, 1, CurrencyObtainPass.星空基地);
        }

        _price.Owe(currency, 1, record);
    }

    /// <summary>The deed has taken place.</summary>
    public void Spend() => _price.Pay();

    /// <summary>Spends what a deed has cost whose answer got lost.</summary>
    public void Settle(long record) => _price.Settle(record);

    public void MissAnswer() => _price.MissAnswer();
}
