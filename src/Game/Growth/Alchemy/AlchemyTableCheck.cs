/*
 * Checks the recipe and shop tables and yields one message for each problem found, going on after
 * the first so that a single run lists them all.
 */
namespace Game.Growth;

public sealed class AlchemyTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        if (!Rows<AlchemyInfo>.All.Any(recipe => recipe.DefaultDisplay == 1))
        {
            yield return "alchemy_lead: no row has DefaultDisplay 1";
        }

        // DrawWares takes up to ShopSlots rows, so a shorter table would quietly give a shorter
        // shop.
        if (Rows<AlchemyShelveInfo>.All.Count < AlchemySystem.ShopSlots)
        {
            yield return $"alchemy_shop: needs {AlchemySystem.ShopSlots} rows";
        }

        foreach (var shelf in Rows<AlchemyShelveInfo>.All)
        {
            if (!IsSound(shelf.ids, shelf.nums, shelf.weights, shelf.prices)
                || !IsSound(shelf.reserveIds, shelf.reserveNums, shelf.reserveWeights, shelf.reservePrices))
            {
                yield return $"alchemy_shop {shelf.ID}: both sets need known wares, each with a count, a weight and a price above 0";
            }
        }
    }

    /// <summary>
    /// The lists are parallel: entry 2 of each describes the same ware, so all must match ids in
    /// length.
    /// </summary>
    private static bool IsSound(int[] ids, params int[][] figures) => ids.Length > 0
        && ids.All(id => CurrencyHelper.IsCurrency(id) || TableDatas.HasId(PropTableDatas.TableName, id))
        && figures.All(list => list.Length == ids.Length && list.All(figure => figure > 0));
}
