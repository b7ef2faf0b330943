namespace Game.Meta;

public enum ShopShelfType
{
    常驻货架 = 1, // permanent
    弹出货架 = 2, // pop-up
    特殊货架_可选择商品 = 3, // shows one package of the player's choice
}
