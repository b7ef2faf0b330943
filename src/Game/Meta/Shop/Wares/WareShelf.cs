namespace Game.Meta;

/// <summary>What the shops of activities and of currencies do alike with their shelves.</summary>
public static class WareShelf
{
    /// <summary>The price of the next refresh; each one after the free ones costs more than the last.</summary>
    public static int RefreshPrice(int refreshes, int freeRefreshes, int rise) => rise * Math.Max(0, refreshes + 1 - freeRefreshes);

    /// <summary>One of the wares on offer, by weight; the shelf's first when there is none.</summary>
    public static string Draw(string[] wareIds, int[]? weights, Random dice, Predicate<string>? isOffered = null)
    {
        var candidates = wareIds.Zip(weights ?? []).Where(ware => isOffered == null || isOffered(ware.First)).ToList();
        return WeightedDraw.Index(candidates, ware => ware.Second, dice) is >= 0 and var index ? candidates[index].First : wareIds[0];
    }

    /// <summary>On a shelf that offers wares in turn, the next place with one to buy; behind the last when all are gone.</summary>
    public static int NextPlace(string[] wareIds, int place, Predicate<string> canBuy)
    {
        place = Math.Clamp(place, 0, wareIds.Length);
        while (place < wareIds.Length && !canBuy(wareIds[place]))
        {
            place++;
        }

        return place;
    }
}
