namespace Game.Rewards;

/// <summary>Column "SpecialProductType" of table "shop_specialproducts".</summary>
public enum SpecialProductType
{
    KeyChain = 1,
    GlobalBuff = 2,
    GlobalBuffExtra = 3,
    MultiKeyChain = 4,
    Pool = 5,
}
