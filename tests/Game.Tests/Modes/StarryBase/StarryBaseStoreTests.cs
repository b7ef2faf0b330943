/*
 * Checks the stored side of the star mode: the daily gift, the reset for a new season, the drops
 * by rank, and the ranks that rise or fall. The tests write to the proxy's data directly and then
 * read the result through its methods, the wallet or the rank board.
 */
using Game.Modes.StarryBase;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class StarryBaseStoreTests : IDisposable
{
    private readonly TestGame _game = TestGame.Light();

    private static StarryBaseProxy Store => StarryBaseProxy.GetInstance();

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ThePacksGiftComesOnceInAUtcDay()
    {
        Assert.NotEmpty(Store.OnReceiveVipReward()!.Items);
        Assert.Null(Store.OnReceiveVipReward());

        // The stored time decides whether the gift is open, so the test rewrites it instead of
        // moving the clock.
        Store.Data.VipRewardReceiveTime = TimeHelper.GetTimeStamp_UTC_Zero();
        Assert.NotNull(Store.OnReceiveVipReward());
    }

    [Fact]
    public void ANewSeasonStartsWithFreshTicketsAndRecordsButTheSameTier()
    {
        (Store.CurrentTier, Store.Data.Vip, Store.Data.PopUpPackageStamp, Store.Data.RoomId) = (3, true, 7, "r5");
        Store.Data.PlayerData.RoleIDs_attack.Add(100);
        Wallet.Gain(CURRENCY_TYPE_STARRY_BASE_SHIELD, 9, CurrencyObtainPass.Default);
        Store.ResetStarryData();

        Assert.Equal((3, false, -1, "r5"), (Store.CurrentTier, Store.IsVip, Store.Data.PopUpPackageStamp, Store.Data.RoomId));
        // Nine shields were gained, yet 2 remain: the reset sets the balance and does not add to
        // it.
        Assert.Equal((0, 2), (Store.Data.PlayerData.RoleIDs_attack.Count(), Wallet.GetNumber(CURRENCY_TYPE_STARRY_BASE_SHIELD)));
    }

    [Fact]
    public void TheFirstRanksWinByTierAndTheOthersTheSameInEach()
    {
        Assert.NotEqual(Store.GetDropByRank(1), Store.GetDropByRank(1, tier: 2));
        Assert.Equal(Store.GetDropByRank(4), Store.GetDropByRank(4, tier: 2));
        // Rank 60 is the last with a reward; beyond it the drop is -1.
        Assert.Equal((60, -1), (Store.GetRankRewardCount(), Store.GetDropByRank(61)));
    }

    [Theory]
    [InlineData(2, 10, "starry-tier-3", true, false)]
    [InlineData(2, 11, "starry-tier-2", false, false)]
    [InlineData(2, 30, "starry-tier-2", false, false)]
    [InlineData(2, 31, "starry-tier-1", false, true)]
    [InlineData(6, 1, "starry-tier-6", false, false)]
    public void ARankLeadsUpToTheLastThatRisesAndDownFromTheFirstThatFalls(int tier, int rank, string icon, bool rises, bool falls)
    {
        // Must come before the board is built, which is given no tier of its own. In tier 2, ranks
        // up to 10 rise, 11 to 30 stay and 31 falls; in tier 6 even rank 1 stays.
        Store.CurrentTier = tier;
        var ladder = new StarryBaseRankBoard().Tier;

        Assert.Equal((icon, rises, falls), (ladder.IconAt(rank), ladder.Rises(rank), ladder.Falls(rank)));
    }
}
