namespace Game.Meta;

/// <summary>The quantity chosen of a package, within what the player can pay and may buy, and its purchase.</summary>
public sealed class BulkOrder(UIBuyInBulkModel offer)
{
    // Every unit is a roll of its own, all in one frame.
    private const int MostUnits = 9999;

    public int Count { get; private set; } = 1;

    public long Total => (long)Count * offer.unitPrice;

    public int MaxCount =>
        offer.unitPrice <= 0 ? 0 : (int)Math.Min(CoinProxy.GetInstance().GetNumber(offer.currencyType) / offer.unitPrice, Limit);

    /// <summary>A player who cannot afford a single unit may still look at the price of several.</summary>
    public bool CanAdd => MaxCount < 1 || Count < MaxCount;

    private int Limit => offer.limitedPurchaseCount > 0 ? Math.Min(offer.limitedPurchaseCount, MostUnits) : MostUnits;

    /// <summary>What one unit holds; empty when the offer names nothing that can be granted.</summary>
    public DropResult RollUnit() =>
        offer.dropID > 0 ? DropSystem.GetInstance().GetDropResult(offer.dropID) : offer.dropResult ?? new DropResult();

    /// <summary>False at the limit.</summary>
    public bool Add()
    {
        if (Count >= Limit)
        {
            return false;
        }

        Count++;
        return true;
    }

    public void Remove() => Count = Math.Max(1, Count - 1);

    public void Choose(int count) => Count = Math.Clamp(count, 1, Math.Max(1, MaxCount));

    /// <summary>Takes the money; false, with nothing spent, when the wallet refuses or there would be nothing to give.</summary>
    public bool Pay()
    {
        var contents = offer.dropID > 0 ? DropSystem.GetInstance().GetPossibleDrop(offer.dropID) : offer.dropResult;
        if (contents is not { Items.Count: > 0 } || Total <= 0
            || !CoinProxy.GetInstance().TrySpend(offer.currencyType, Total, offer.currencyObtainPass))
        {
            return false;
        }

        if (offer.currencyType == GameConstants.CURRENCY_TYPE_BLUE_DIAMOND)
        {
            BIEventHelper.SendArenaBuyTicketEvent(Total);
        }

        return true;
    }

    /// <summary>Grants every unit and answers them merged.</summary>
    public DropResult Grant() => DropSystemHelper.MergeDropResult([.. Enumerable.Range(0, Count).Select(_ => GrantUnit())]);

    private DropResult GrantUnit() => offer.dropID > 0
        ? DropSystem.GetInstance().Drop(offer.dropID, offer.currencyObtainPass)
        : DropSystem.GetInstance().DropByResult(offer.dropResult!, offer.currencyObtainPass);
}
