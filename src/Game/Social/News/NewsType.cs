namespace Game.Social;

/// <summary>What a piece of news is about, which decides what its parameter means.</summary>
public enum NewsType
{
    StarryTier = 1,
    RoulettePrize = 2,
    WorldMap = 3,
    Prop = 4,
    EventRecharge = 5,
    ThemeRank = 6,
    Role = 7,
    RoleStar = 8,
    CollectionStar = 9,
    CommonItem = 10,
    VipLevel = 11,
    ShopPackage = 12,
}
