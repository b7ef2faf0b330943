namespace Game.Union;

/// <summary>The price of a new name, paid once the server has told that the union bears it.</summary>
internal sealed class UnionNaming
{
    private bool _isAnswerDue;

    private static RTSUnionNaming Debt => UnionProxy.GetInstance().Data.Naming;

    /// <param name="earlierNames">How often the union has been renamed; -1 for one that is being founded.</param>
    public void Owe(int blueDiamonds, string name, int earlierNames)
    {
        _isAnswerDue = true;
        (Debt.Price, Debt.Name, Debt.ModNameCnt) = (blueDiamonds, name.Trim(), earlierNames);
    }

    public void Pay()
    {
        _isAnswerDue = false;
        if (Debt.Price > 0)
        {
            CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Debt.Price, CurrencyObtainPass.联盟);
            Debt.Price = 0;
        }
    }

    /// <summary>No answer will come, so the next look at the union has to tell whether the name was taken.</summary>
    public void MissAnswer() => _isAnswerDue = false;

    public void Settle(UnionBaseInfo union)
    {
        // What arrives before the answer may still describe the union as it was.
        if (_isAnswerDue)
        {
            return;
        }

        if (union.Name == Debt.Name && union.ModNameCnt > Debt.ModNameCnt)
        {
            Pay();
        }

        Debt.Price = 0;
    }
}
