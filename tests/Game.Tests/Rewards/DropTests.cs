/*
 * Checks the drops: how their JSON is loaded, how contents are rolled, and how the result is paid
 * out to wallet, bag and roles. Many tests write small drops with the helpers Drop, Group and
 * Content, put them in with Load and then ask DropSystem. There GetDropResult rolls,
 * GetPossibleDrop lists what could come, and Drop also books the result. A few tests read the
 * game's own tables by id instead.
 */
using System.Text;
using static Game.Rewards.DropContentItemType;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class DropTests : IDisposable
{
    private const CurrencyObtainPass Pass = CurrencyObtainPass.GM;

    private readonly TestGame _game = TestGame.Light();

    private static DropSystem Drops => DropSystem.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheFileKeepsItsOrderTakesTextsForNumbersAndSkipsARepeatedContent()
    {
        _game.Expect("掉落表配置错误", "ParseInt Error:abc");
        // The third content repeats number 5 and is skipped. The text 7 is read as a number, and
        // abc becomes 0 with an entry in the log.
        string[] contents = [Content(5, Currency, 1001, "\"7\""), Content(2, Currency, 1001, "\"abc\""), Content(5, Item, 9)];
        Load(Drop(1, Group(1, contents, arg: "\"0.35\"")));

        var warehouse = DataCenter.DropConfigData.DropItems[1].Warehouses[1];
        Assert.Equal([(5, 7), (2, 0)], warehouse.ContentDetails.Values.Select(content => (content.SortNumber, content.ItemCountMin)));
        // In mode 2 the argument is a chance, and the weight stays 0.
        Assert.Equal((0.35f, 0), (warehouse.Random, warehouse.Weight));
        Assert.Equal(1, _game.Host.Logged.Count(entry => entry.Text.StartsWith("掉落表配置错误")));
    }

    [Fact]
    public void ABrokenFileFailsAsAWholeAndLeavesTheLoadedDrops()
    {
        var good = Drop(1, Group(1, [Content(1, Currency, 1001)]));
        Load(good);

        // A repeated drop id, a NumType of 0 and a Weight that is no number each spoil the whole
        // load, unlike a count such as abc, which just becomes 0.
        Assert.ThrowsAny<Exception>(() => Load(good, good));
        Assert.ThrowsAny<Exception>(() => Load(good.Replace("\"NumType\":1", "\"NumType\":0")));
        Assert.ThrowsAny<Exception>(() => Load(good.Replace("\"Weight\":1", "\"Weight\":\"x\"")));
        Assert.Single(Drops.GetDropResult(1).Items);
    }

    [Fact]
    public void WeightedWarehousesCompeteAndTheOthersAlwaysPay()
    {
        Load(Drop(
            1,
            Group(3, [Content(1, Item, 30)], mode: 1, arg: "30"),
            Group(1, [Content(1, Item, 70)], mode: 1, arg: "70"),
            Group(4, [Content(1, Item, 0)], mode: 1, arg: "0"),
            Group(2, [Content(1, Item, 100)])));

        var rolls = Enumerable.Range(0, 2000).Select(_ => string.Join(' ', Drops.GetDropResult(1).Items.Select(item => item.ID))).ToList();

        // Warehouses come by their number, not by their place in the file: 70 from number 1, 100
        // from number 2, 30 from number 3. The one with weight 0 is not drawn.
        Assert.Equal(["100 30", "70 100"], rolls.Distinct().Order());
        // A weight of 30 in 100 gives about 600 of 2000 rolls with a deviation of some 20, so the
        // range leaves about four deviations on either side.
        Assert.InRange(rolls.Count(roll => roll == "100 30"), 520, 680);
    }

    [Theory]
    [InlineData(Item, true, 0, 0, 3)]
    [InlineData(Item, false, 0, 0, 1)]
    [InlineData(None, true, 0, 0, 0)]
    [InlineData(Item, true, 2, 100, 3)]
    [InlineData(Item, true, 2, 212, 0)]
    [InlineData(Item, true, 1, 5, 0)]
    [InlineData(Item, true, 9, 0, 0)]
    public void ThreePicksOverOneContent(DropContentItemType kind, bool repeats, int condition, int argument, int items)
    {
        // Allowed and not expected, since the message concerns a bad condition type such as 9, and
        // the other rows need not log it.
        _game.Allow("无效的条件类型");
        Load(Drop(1, Group(1, [Content(1, kind, 4001, condition: condition, argument: argument)], picks: 3, repeats: repeats)));

        Assert.Equal(items, Drops.GetDropResult(1).Items.Count);
        // Three equal picks are one possible drop, and none if the content cannot come.
        Assert.Equal(Math.Min(items, 1), Drops.GetPossibleDrop(1).Items.Count);
    }

    [Theory]
    [InlineData(120, 1)]
    [InlineData(0, 0)]
    public void ARolledCurrencyIsCutToWhatTheWalletTakes(int room, int listed)
    {
        Load(Drop(1, Group(1, [Content(1, Currency, 1008, "500")])));
        Wallet.SetNumberMonitor(1008, new Allowance(room));
        var before = Wallet.GetNumber(1008);

        Assert.Equal(listed, Drops.Drop(1, Pass).Items.Count);
        // Of the 500 rolled the monitor lets 120 through; with a room of 0 the currency vanishes
        // from the list too.
        Assert.Equal(room, Wallet.GetNumber(1008) - before);
    }

    [Fact]
    public void EveryKindReachesItsOwnerAlthoughOneOwnerFails()
    {
        _game.Expect("掉落类型错误");
        var foreign = new List<int>();
        // A registered owner gets the grant itself, and Count32 cuts long.MaxValue to
        // int.MaxValue.
        Drops.Output.RegisterCurrency(1083, grant => foreign.Add(grant.Item.Count32));
        var lastProps = new List<bool>();
        MSG_DROP_ITEM.Listen(SingletonManager.GameScope, (_, _, isLast) => lastProps.Add(isLast));

        var granted = Drops.DropByResult(
            [new(FishingBait, 1, 1), new(Item, 4001, 1), new(Item, 5001, 1), new(Currency, 1083, long.MaxValue),
                new(RandomCommonItem, 0, 3), new(Currency, CURRENCY_TYPE_GOLD, OperationData.Create(2, 30))],
            Pass);

        Assert.Equal([false, true], lastProps);
        Assert.Equal([int.MaxValue], foreign);
        Assert.Equal(3, CURRENCY_TYPE_GODWEAPON_GROUP.Values.Sum(id => Wallet.GetNumber(id)));
        // Index 4 is the random item's place in the input, so the result keeps that order, with
        // the three seals nested beneath it.
        Assert.Equal(3, granted.Items[4].Items.Sum(seal => seal.Count));
        Assert.Equal(30, Wallet.GetOperationCount(CURRENCY_TYPE_GOLD).exponent);
    }

    [Fact]
    public void CurrenciesFlyOutOneBelowTheOtherAndABigNumberFliesAsTheLargestCount()
    {
        var flown = new List<(int, int, float)>();
        MSG_FLYING_COIN.Listen(SingletonManager.GameScope, (id, count, from, _) => flown.Add((id, count, from.Y)));

        DropPerformer.PlayCurrencyPerformance(
            [new(Currency, CURRENCY_TYPE_GOLD, OperationData.Create(2, 30)), new(Item, 4001, 1), new(Currency, CURRENCY_TYPE_DIAMOND, 7)],
            new(100, 400));

        // The item between them takes up no space: the second currency starts 50 further, at 450.
        Assert.Equal([(CURRENCY_TYPE_GOLD, int.MaxValue, 400), (CURRENCY_TYPE_DIAMOND, 7, 450)], flown);
    }

    [Fact]
    public void MergingSumsLikeRewardsInTheirFirstOrderAndLeavesTheInputAlone()
    {
        var first = new DropResult([new(Currency, 1000, 10), new(Currency, 1001, 1), new(Item, 1000, 2)]);

        var merged = DropSystemHelper.MergeDropResult(first, new DropResult([new(Currency, 1000, 5)]));

        // Type and id together make the key: currency 1000 adds up to 15, while item 1000 stays
        // apart with 2.
        Assert.Equal([15, 1, 2], merged.Items.Select(item => item.Count));
        Assert.Equal(10, first.Items[0].Count);
    }

    [Fact]
    public void ARouletteReturnsTheContentsOfItsKeyChainsInTheirPlace()
    {
        TableDatas.LoadCsv("shop_specialproducts", "ID,SpecialProductType,Parameter1,Parameter2\n1,1,2,0\n2,4,2,3");
        Load(
            Drop(
                1,
                Group(1, [Content(1, SpecialProducts, 1, "5")]),
                Group(2, [Content(1, SpecialProducts, 2)]),
                Group(3, [Content(1, Item, 4001)])),
            Drop(2, Group(1, [Content(1, Currency, 1008, "10")])));

        var result = Drops.Drop(1, CurrencyObtainPass.RiRe);

        // Four rolls of drop 2 replace the two products: one fits product 1, whatever its count of
        // 5, and three fit the 3 in the row of product 2.
        Assert.Equal([4001, 1008, 1008, 1008, 1008], result.Items.Select(item => item.ID));
        Assert.Equal([(4001, 1L), (1008, 40L)], DropSystemHelper.MergeDropResult(result).Items.Select(item => (item.ID, item.Count)));
        // Merging has built new entries, so the result still holds 10 and not 40.
        Assert.Equal(10, result.Items[1].Count);
    }

    [Fact]
    public void TheNotationOfTheRewardTablesReachesTheGame()
    {
        _game.Expect("错误的掉落id: -5");
        Assert.Empty(Drops.Drop(-5, Pass).Items);
        var amounts = Enumerable.Range(0, 400).Select(_ => Drops.GetDropResult(12023).Items.Single().Count).ToList();

        // 400 rolls make it all but certain that both ends of the range are met.
        Assert.Equal((4, 6), (amounts.Min(), amounts.Max()));
        Assert.Equal([1, 2, 3], Drops.GetPossibleDrop(903).Items.Select(item => item.ID));

        // A pot of the mine holds pickaxes, and either ore or two of three tools.
        var pots = Enumerable.Range(0, 400).Select(_ => string.Join(' ', Drops.GetDropResult(3200004).Items.Select(item => item.ID)));
        Assert.Equal(["1005 1001 1006", "1005 1001 1007", "1005 1004", "1005 1006 1007"], pots.Distinct().Order());

        // A fossil holds one or two of them, beside its diamonds, ore and eggs.
        Assert.Equal([4, 5], Enumerable.Range(0, 100).Select(_ => Drops.GetDropResult(3200006).Items.Count).Distinct().Order());
        Assert.InRange(Drops.GetDropResult(118).Items[^1].OperationCount.ToDouble(), 1.5e8, 2.5e8);
    }

    [Fact]
    public void PiecesOfAHeroComeOnlyToHisOwner()
    {
        Assert.DoesNotContain(Drops.GetPossibleDrop(31).Items, item => (item.Type, item.ID) == (RolePiece, 104));
        // Owning the role is the sole change between the two listings.
        RoleProxy.GetInstance().AddOneRole(104, false);
        Assert.Contains(Drops.GetPossibleDrop(31).Items, item => (item.Type, item.ID) == (RolePiece, 104));
    }

    [Theory]
    [InlineData(Role, 104, RolePiece, 104, 50)]
    [InlineData(WingAvatar, 5, CommonItem, 20000004, 10)]
    public void AThingOwnedAlreadyTurnsIntoWhatIsBookedAndIsShownAsThatBefore(
        DropContentItemType kind, int id, DropContentItemType worthKind, int worthID, int count)
    {
        GearStartUp.JoinFightsAndRewards();
        Load(Drop(1, Group(1, [Content(1, kind, id)])));
        (DropContentItemType, int, int) Only(DropResult result) =>
            result.Items.Select(item => (item.Type, item.ID, item.Count32)).Single();

        // The first drop gives the thing itself. After that it turns into its worth, and the
        // preview says so before the second drop pays it.
        Assert.Equal((kind, id, 1), Only(Drops.Drop(1, Pass)));
        Assert.Equal((worthKind, worthID, count), Only(Drops.GetPossibleDrop(1)));
        Assert.Equal((worthKind, worthID, count), Only(Drops.Drop(1, Pass)));
        var booked = kind == Role ? RoleProxy.GetInstance().GetRolePiece(id) : BackpackProxy.GetInstance().GetCommonItemNumer(worthID);
        // Exactly one worth is booked, so the first drop and the preview have added none.
        Assert.Equal(count, booked);
    }

    private static void Load(params string[] drops) =>
        DataCenter.DropConfigData.LoadData(Encoding.UTF8.GetBytes($$"""{"DropList":[{{string.Join(',', drops)}}]}"""));

    private static string Drop(int id, params string[] groups) => $$"""{"DropID":{{id}},"ContentGroup":[{{string.Join(',', groups)}}]}""";

    /// <summary>
    /// By default a warehouse pays on each roll: mode 2 with a chance of 1. Equal minimum and
    /// maximum fix the number of picks.
    /// </summary>
    private static string Group(int number, string[] contents, int mode = 2, string arg = "1", int picks = 1, bool repeats = true) => $$"""
        {"SN":{{number}},"ModeType":{{mode}},"ModeArg":{{arg}},"ContentID":1,"ContentMin":{{picks}},"ContentMax":{{picks}},
         "ExtractType":{{(repeats ? 0 : 1)}},"ItemGroup":[{{string.Join(',', contents)}}]}
        """;

    /// <summary>
    /// The count goes in as raw JSON, so a caller can pass a quoted text to test its parsing. Equal
    /// minimum and maximum keep the amount fixed. The test of broken files replaces pieces of this
    /// text literally, so new spacing or names here would make those replacements miss.
    /// </summary>
    private static string Content(
        int number, DropContentItemType kind, int id, string count = "1", int condition = 0, int argument = 0) => $$"""
        {"SN":{{number}},"Weight":1,"ItemType":{{(int)kind}},"ItemArg":{{id}},"NumType":1,"MinBase":{{count}},"MaxBase":{{count}},
         "ConditionID":{{condition}},"ConditionArg":{{argument}}}
        """;

    private sealed class Allowance(long room) : ICoinNumberMonitor
    {
        /// <summary>
        /// The room is not used up: it caps each change on its own.
        /// </summary>
        public long BeforeModify(int coinID, long num, MonitorOperation operation, CurrencyObtainPass pass, bool modifValue) =>
            Math.Min(num, room);
    }
}
