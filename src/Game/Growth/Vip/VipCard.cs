namespace Game.Growth;

/// <summary>A package that grants timed buffs, one of which pays a daily gift.</summary>
public sealed class VipCard(int packageID)
{
    private const string ProductTable = "shop_specialproducts";
    private const int CardConfig = 10054007;

    public static VipCard Of28Days => new(BaseConfig.Int(CardConfig));

    public ShopPackage Package => Rows<ShopPackage>.Get(packageID);

    /// <summary>The special products that start a buff.</summary>
    public TableDatas.RowHandle[] Privileges =>
        [.. Products.Where(row => TypeOf(row) is SpecialProductType.GlobalBuff or SpecialProductType.GlobalBuffExtra)];

    /// <summary>The buff that pays the daily gift; its period is the card's.</summary>
    public GlobalBuffRow DailyBuff => Rows<GlobalBuffRow>.Get(Products.Last(PaysDaily).Int("Parameter1"));

    /// <summary>The drop that is paid at the purchase; 0 for none.</summary>
    public int InstantDropID =>
        Products.Where(row => TypeOf(row) == SpecialProductType.KeyChain).Select(row => row.Int("Parameter1")).LastOrDefault();

    private IEnumerable<TableDatas.RowHandle> Products => DropSystem.GetInstance().GetPossibleDrop(Package.goodsID).Items
        .Where(item => item.Type == DropContentItemType.SpecialProducts).Select(item => TableDatas.GetRow(ProductTable, item.ID));

    public static bool PaysDaily(TableDatas.RowHandle product) => TypeOf(product) == SpecialProductType.GlobalBuffExtra;

    public void Buy(Action onBought) => PayProxy.GetInstance().PayInReal(Package.paymentID, () =>
    {
        DropSystem.GetInstance().Drop(Package.goodsID, CurrencyObtainPass.商店);
        onBought();
    });

    private static SpecialProductType TypeOf(TableDatas.RowHandle product) => (SpecialProductType)product.Int("SpecialProductType");
}
