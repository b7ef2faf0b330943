namespace Game.Meta;

/// <summary>The kinds of currency shop; each has its own shelves and its own price columns.</summary>
public enum PVPActivityShopType
{
    StarryBase = 1,
    Manor = 2,
    BlueDiamond = 3,
    GachaRoleCard = 4,
    Factionclash = 5,
    UnionShop = 6,
}
