/*
 * Tests the wallet: gains, spendings and refusals, the messages they send, daily refills, capped
 * gains and the stored form of the balances. The constructor loads the tables before it logs in,
 * because the login takes the starting balances from them, and it listens only afterwards, so the
 * login itself is not recorded. Coin messages, key messages and analytics events go into one list,
 * which lets a test check their order as well as their content.
 */
using static Game.Config.GameConstants;
using static Game.Save.MonitorOperation;

namespace Game.Tests;

public sealed class WalletTests : IDisposable
{
    private const int Key = CURRENCY_TYPE_GOLD_INSTANCE_KEY;
    private const int Coupon = CURRENCY_TYPE_ARENA_CHALLENGE_COUPON;
    private const CurrencyObtainPass Reason = CurrencyObtainPass.GM;

    private readonly ArchiveRig _rig = new();
    private readonly List<string> _heard = [];

    public WalletTests()
    {
        // Currencies 1000 to 1102 each get a free ceiling of 3 and a starting balance of 10.
        TableDatas.LoadCsv("currency",
            "ID,FreeCeiling,Initial\n" + string.Concat(Enumerable.Range(1000, 103).Select(id => $"{id},3,10\n")));
        // The 8 is the count to which a new day refills the arena tickets.
        TableDatas.LoadCsv("baseconfig", "ID,Parameter1\n72,8\n");
        _rig.LogIn();
        MSG_COIN_CHANGED.Listen(SingletonManager.GameScope, (id, balance, _, amount, _) => _heard.Add($"{id} by {amount} to {balance}"));
        MSG_KEY_MODIFY.Listen(SingletonManager.GameScope, (id, count) => _heard.Add($"{id} to {count}"));
        new AnalyticsRecorder(sent => _heard.Add($"{sent.Name} {sent.Parameters.GetValueOrDefault("currency_amount")}")).Install();
    }

    public void Dispose() => _rig.Dispose();

    /// <summary>
    /// The expected text joins what was heard with bars; an empty one means silence, either because
    /// the change was refused or because the amount was 0. A gain that would overflow stops at the
    /// largest value. 4294967297 is 2^32 + 1 and would become 1 if cut to an int, so spending that
    /// many keys must fail and gaining them must stop at 2147483647. The analytics event still
    /// carries the full amount.
    /// </summary>
    [Theory]
    [InlineData(CURRENCY_TYPE_DIAMOND, 5, Plus, true, "1001 by 5 to 15|Currency 5")]
    [InlineData(CURRENCY_TYPE_DIAMOND, 10, Minus, true, "1001 by 10 to 0|Currency -10")]
    [InlineData(CURRENCY_TYPE_DIAMOND, 11, Minus, false, "")]
    [InlineData(CURRENCY_TYPE_DIAMOND, 0, Minus, true, "")]
    [InlineData(CURRENCY_TYPE_DIAMOND, long.MaxValue, Plus, true,
        "1001 by 9223372036854775807 to 9223372036854775807|Currency 9223372036854775807")]
    [InlineData(CURRENCY_TYPE_GOLD, 5, Plus, true, "1000 by 5 to 15")]
    [InlineData(CURRENCY_TYPE_GOLD, 10, Minus, true, "1000 by 10 to 0|Currency -10")]
    [InlineData(CURRENCY_TYPE_GOLD, 11, Minus, false, "")]
    [InlineData(Key, 4, Minus, false, "")]
    [InlineData(Key, 4294967297, Minus, false, "")]
    [InlineData(Key, 4294967297, Plus, true, "1003 to 2147483647|Currency 4294967297")]
    [InlineData(1079, 1, Plus, false, "")]
    public void AChangeIsAnnouncedOrRefusedWhole(int currency, long amount, MonitorOperation operation, bool done, string heard)
    {
        var before = Wallet.GetBalance(currency);

        Assert.Equal(done, Wallet.OperateCoin(currency, amount, operation, isLimit: false, Reason));

        Assert.Equal(heard, string.Join('|', _heard));
        Assert.Equal(heard == "", before == Wallet.GetBalance(currency));
    }

    /// <summary>
    /// Halves go to the even neighbour, so 2.5 adds 2 and 3.5 adds 4 to the starting 10.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 12)]
    [InlineData(3.5f, 14)]
    public void ABigAmountIsRoundedToEvenForAnIntegerCurrency(float amount, long balance)
    {
        Wallet.Gain(CURRENCY_TYPE_ORE, new OperationData(amount), Reason);

        Assert.Equal(balance, Wallet.GetNumber(CURRENCY_TYPE_ORE));
    }

    [Fact]
    public void FreeKeysGoFirst_AndANewDayRefillsThemAndTheArenaTickets()
    {
        // With 3 free keys and 4 gained ones, spending 5 uses up the free ones and then 2 others,
        // which leaves 0 and 2. The tickets drop from 10 to 3.
        Wallet.Gain(Key, 4, Reason);
        Wallet.TrySpend(Key, 5, Reason);
        Wallet.TrySpend(Coupon, 7, Reason);
        Assert.Equal((0, 2), (Wallet.Data.Keys[Key].FreeCount, Wallet.Data.Keys[Key].NormalCount));

        // Nine days at once refill no more than one: the free keys rise to 3, which makes 5 in
        // all, and the tickets rise to 8.
        MSG_PAST_DAYS.Post(9);
        Assert.Equal((5, 8), (Wallet.GetKeyCount(Key), Wallet.GetNumber(Coupon)));

        // The refill only lifts a balance. The 13 tickets are above 8 and stay, and the free keys
        // are already at their ceiling.
        Wallet.Gain(Coupon, 5, Reason);
        MSG_PAST_DAYS.Post(1);
        Assert.Equal((5, 13), (Wallet.GetKeyCount(Key), Wallet.GetNumber(Coupon)));
    }

    [Fact]
    public void AMonitorCapsGainsUntilTheLogout()
    {
        Wallet.SetNumberMonitor(CURRENCY_TYPE_ORE, new Allowance(6));

        // Asking for the limit must not use it up, or the gain on the next line would find nothing
        // left.
        Assert.Equal(6, Wallet.GetCouldAddLimitCoin(CURRENCY_TYPE_ORE, 9, Reason));
        // The first gain adds 6 of 9 and the second adds none, yet both count as done, and
        // analytics reports the amounts asked for.
        Assert.True(Wallet.Gain(CURRENCY_TYPE_ORE, 9, Reason) && Wallet.Gain(CURRENCY_TYPE_ORE, 2, Reason));
        Assert.Equal(["1004 by 6 to 16", "Currency 9", "Currency 2"], _heard);

        // The logout drops the monitor together with the balances, so the full 9 would be let
        // through again.
        _rig.LogOut();
        Assert.Equal((0, 9), (Wallet.GetNumber(CURRENCY_TYPE_ORE), Wallet.GetCouldAddLimitCoin(CURRENCY_TYPE_ORE, 9, Reason)));
    }

    [Fact]
    public void ACurrencyThatAnOldSaveLacksGetsItsStartingBalance_AndNoOtherDoes()
    {
        // The diamonds keep an entry with the balance 0, while the ore loses its entry altogether.
        // Only a missing entry may receive the starting 10, or else a player who had spent
        // everything would be paid again at each login.
        _rig.Diamonds = 0;
        Wallet.Data.Numbers.Remove(CURRENCY_TYPE_ORE);

        _rig.LogOut();
        _rig.LogIn();

        Assert.Equal((0, 10), (_rig.Diamonds, Wallet.GetNumber(CURRENCY_TYPE_ORE)));
    }

    [Fact]
    public void ACopyOfTheBalancesReadsItsJsonAndStandsAlone()
    {
        // The count is a word instead of a number. It reads as 0 and does not spoil the rest.
        var read = CoinStorageData.ReadJson("""
            {"numbers":[{"id":1001,"count":"many"}],"keys":[{"id":1003,"key_data":{"id":1003,"free_count":3,"normal_count":4}}]}
            """);

        var copy = read.Copy();
        // Using 5 of 3 free and 4 normal keys leaves 0 and 2 in the copy. The source still has 7,
        // so the key objects must be copied too, not just the dictionary around them.
        copy.keys[Key].Use(5);

        Assert.Equal((0, 7), (copy.numbers[1001], read.keys[Key].Count));
        Assert.Equal("""{"id":1003,"free_count":0,"normal_count":2}""", copy.keys[Key].ToJson());
    }

    /// <summary>
    /// Lets gains through until the allowance has run out. The constructor parameter is the running
    /// state, and only a call with modifValue set reduces it.
    /// </summary>
    private sealed class Allowance(long left) : ICoinNumberMonitor
    {
        public long BeforeModify(int coinID, long num, MonitorOperation operation, CurrencyObtainPass pass, bool modifValue)
        {
            var allowed = Math.Min(num, left);
            left -= modifValue ? allowed : 0;
            return allowed;
        }
    }
}
