namespace Game.Growth;

/// <summary>A package that grants timed buffs, one of which pays a daily gift.</summary>
public sealed class VipCard(int packageID)
{
    private const int CardConfig = 10054007;

    public static VipCard Of28Days => new(BaseConfig.Int(CardConfig));

    public ShopPackage Package => Rows<ShopPackage>.Get(packageID);

    /// <summary>The special products that start a buff.</summary>
    public SpecialProductsTableData[] Privileges => [.. Products.Where(product => product.IsBuff)];

    /// <summary>All that its buyer gets, the gift at the purchase included.</summary>
    public SpecialProductsTableData[] Benefits =>
        [.. Products.Where(product => product.IsBuff || product.type == SpecialProductsType.DroppedBag)];

    /// <summary>The buff that pays the daily gift; its period is the card's.</summary>
    public GlobalBuffRow DailyBuff => Rows<GlobalBuffRow>.Get(Products.Last(PaysDaily).Target);

    /// <summary>The drop that is paid at the purchase; 0 for none.</summary>
    public int InstantDropID =>
        Products.LastOrDefault(product => product.type == SpecialProductsType.DroppedBag)?.Target ?? 0;

    private IEnumerable<SpecialProductsTableData> Products => DropSystem.GetInstance().GetPossibleDrop(Package.goodsID).Items
        .Where(item => item.Type == DropContentItemType.SpecialProducts).Select(item => Rows<SpecialProductsTableData>.Get(item.ID));

    public static bool PaysDaily(SpecialProductsTableData product) => product.type == SpecialProductsType.SpecialBuffWithDropID;

    public void Buy(Action onBought) => PayProxy.GetInstance().PayInReal(Package.paymentID, () =>
    {
        DropSystem.GetInstance().Drop(Package.goodsID, CurrencyObtainPass.商店);
        onBought();
    });
}
