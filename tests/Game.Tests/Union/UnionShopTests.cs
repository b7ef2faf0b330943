/*
 * Starts the shop twice to show how each ladder of wares moves on.
 */
using Game.Union;

namespace Game.Tests;

public sealed class UnionShopTests : IDisposable
{
    private readonly TestGame _game = TestGame.Light();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AWareBoughtFromALadderMakesWayAtTheNextStart_ButTheLastOneStays()
    {
        var shop = UnionShopProxy.GetInstance();
        shop.Data.RandomWareIds.Clear();
        shop.Init();
        Assert.Equal((10, 20, 50), (shop.Data.RandomWareIds[1], shop.Data.RandomWareIds[2], shop.Data.RandomWareIds[5]));

        shop.Data.RandomWareIds[2] = 21;
        foreach (var bought in new[] { 10, 21, 50 })
        {
            shop.Data.WareIds.Add(bought);
        }

        // Ladder 1 moves from the bought 10 to 11. Ladders 2 and 5 have reached their last wares,
        // 21 and 50, which stay although bought.
        shop.Init();
        Assert.Equal((11, 21, 50), (shop.Data.RandomWareIds[1], shop.Data.RandomWareIds[2], shop.Data.RandomWareIds[5]));
    }
}
