namespace Game.Union;

/// <summary>The price of a new name, paid once the server has told that the union bears it.</summary>
internal sealed class UnionNaming
{
    private static RTSUnionNaming Data => UnionProxy.GetInstance().Data.Naming;

    public OwedPrice Price { get; } = new("union's name", CurrencyObtainPass.联盟);

    /// <param name="earlierNames">How often the union has been renamed; -1 for one that is being founded.</param>
    public void Owe(int blueDiamonds, string name, int earlierNames)
    {
        Data.Name = name.Trim();
        Price.Owe(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, blueDiamonds, earlierNames);
    }

    public void Settle(UnionBaseInfo union) => Price.Settle(union.Name == Data.Name ? union.ModNameCnt : long.MinValue);
}
