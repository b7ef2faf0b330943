/*
 * Draws one ware by weight from either set; within a set, the same index in each array describes
 * one ware.
 */
namespace Game.Growth;

/// <summary>The candidates for one place in the elixir shop: an everyday set, and a reserve of rarer wares.</summary>
[Table("alchemy_shop")]
public sealed record AlchemyShelveInfo(
    int ID,
    [Field("WareIDs")] int[] ids,
    [Field("WareNums")] int[] nums,
    [Field("WareWeights")] int[] weights,
    [Field("Price")] int[] prices,
    [Field("ReserveWareIDs")] int[] reserveIds,
    [Field("ReserveWareNums")] int[] reserveNums,
    [Field("ReserveWareWeights")] int[] reserveWeights,
    [Field("ReservePrice")] int[] reservePrices)
{
    public AlchemyWareInfo Draw(Random random, bool reserve)
    {
        var index = PickIndex(random, reserve ? reserveWeights : weights);
        return reserve ? new(reserveIds[index], reserveNums[index], reservePrices[index]) : new(ids[index], nums[index], prices[index]);
    }

    private static int PickIndex(Random random, int[] chances)
    {
        var roll = random.Next(chances.Sum());
        // Subtracts weights until the roll turns negative. With weights 3, 5, 2 a roll of 4
        // becomes 1, then -4, which picks index 1. If the weights are all zero nothing matches,
        // and Max turns -1 into the first ware.
        return Math.Max(0, Array.FindIndex(chances, chance => (roll -= chance) < 0));
    }
}
