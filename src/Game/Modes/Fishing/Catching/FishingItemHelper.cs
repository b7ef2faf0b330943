namespace Game.Modes.Fishing;

/// <summary>Sells catches for pearls.</summary>
public static class FishingItemHelper
{
    private const int Pearl = GameConstants.CURRENCY_TYPE_FISH_PEARL;

    public static void SellFish(int id, bool isFishingResult)
    {
        var price = FishingAttributeFormula.GetAdjustPrice(FishingItemTableData.Get(id).Price);
        CoinProxy.GetInstance().Gain(Pearl, price, isFishingResult ? CurrencyObtainPass.钓鱼后界面 : CurrencyObtainPass.水族箱);
        MSG_FISHING_SELL_ITEM.Post(id, Pearl, price);
    }

    public static void SellFishAni(Vector2 start) => MSG_FLYING_COIN.Post(Pearl, -1, start, true);

    /// <summary>Takes the catch off the hook: a fish goes into the hold, all else is sold. False if the hold has no room for it.</summary>
    public static bool StowOrSell()
    {
        var (result, boat) = (FishingResultProxy.GetInstance(), FishProxy.GetInstance());
        if (!result.IsItemOnHook)
        {
            return true;
        }

        if (result.Item.IsFish && boat.BoatMax)
        {
            return false;
        }

        result.ClearHook();
        if (result.Item.IsFish)
        {
            boat.AddFish(result.Fish);
        }
        else
        {
            SellFish(result.Item.ID, isFishingResult: true);
            MSG_FISHING_AUTO_SELL.Post();
        }

        return true;
    }
}
