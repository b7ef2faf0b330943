namespace Game.Meta;

/// <summary>The kind of a package's card. The shelf decides between banner and tile; these only add to that.</summary>
public enum ShopPackageLayout
{
    DiamondPanel = 1,
    DiamondPanel_withBonus,
    CommonPanel_4Goods,
    CommonPanel_5Goods,
    AdvancedPanel_2_3Goods,
    AdvancedPanel_4Goods,
    AdvancedPanel_5Goods,
    AdvancedPanel_4Goods_1,
    AdvancedPanel_3Goods_SwitchGoods,
    FirstPurchaseCustomPanel,
    FishShopCustomPanel,
    SaiziShopCustomPanel,
    BlocWarShopCustomPanel,
}
