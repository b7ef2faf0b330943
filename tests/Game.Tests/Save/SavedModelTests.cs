/*
 * Checks the saved object tree that holds the player's data: a write below a root marks that root
 * dirty, the JSON text keeps its shape, incomplete or mistyped text still reads, and a model hangs
 * in one place of one tree. Trees are built in memory, with true passed to the constructor of a
 * root, turned into text by ToString and read back through RTSHelper, so no game is started. The
 * tests share only the static table of writes.
 */
namespace Game.Tests;

public sealed class SavedModelTests
{
    /// <summary>
    /// The theory passes the name of a write as its test data and looks the delegate up here, so
    /// each case reads well in the results. Assigning the same value and clearing an empty list
    /// alter nothing, yet they have to mark the root as well.
    /// </summary>
    private static readonly Dictionary<string, Action<RTSPlayerData>> Writes = new()
    {
        ["the same value again"] = root => root.Timezone = root.Timezone,
        ["a nested model's property"] = root => root.CombatEffectiveness.Power = 3,
        ["a model in a dictionary"] = root => root.CombatPropertyDictionary[101].Number = 2,
        ["a new entry"] = root => root.PlayerFlagDic.Add(1, true),
        ["clearing an empty list"] = root => root.RechargeList.Clear(),
        ["a replaced plain object"] = root => root.DayChargeData = new ChargeData(),
    };

    public static TheoryData<string> WriteNames => [.. Writes.Keys];

    [Theory]
    [MemberData(nameof(WriteNames))]
    public void EveryWriteMarksTheRoot_AlsoAfterReading(string write)
    {
        // The same writes run on a root made in code and on its copy read from text, since the
        // models that the reader creates must also report to their root. Key 101 is filled because
        // one of the writes reaches into that entry.
        var made = new RTSPlayerData(true) { CombatPropertyDictionary = { [101] = new RTSOperationData() } };
        foreach (var root in new[] { made, RTSHelper.Deserialization<RTSPlayerData>(made.ToString())! })
        {
            // A root is dirty as soon as it is made or read. Without clearing the flag first, the
            // last assertion would hold even if the write had marked nothing.
            Assert.True(root.Dirty);
            root.ClearDirty();
            Writes[write](root);
            Assert.True(root.Dirty);
        }
    }

    [Fact]
    public void TheTextFormIsStable()
    {
        var root = new RTSCoin(true) { Numbers = { [1001] = 5 }, Keys = { [1002] = new RTSKey(false, 1002, 1, 2) } };

        var text = Newtonsoft.Json.Linq.JObject.Parse(root.ToString());

        // The path joins the root's name, the member, the inner dictionary, the key and the field
        // with dots.
        Assert.Equal("r_t_s_coin.Keys._kwdRealDic.1002.FreeCount", root.Keys[1002].GetPathArchivesFreeCount());
        // Ordinal sorting puts capitals before small letters, hence isKelvoTreeRoot at the end.
        // This pins the set of members and not their order.
        Assert.Equal(
            ["CoinAutoRecoveryTimeStamp", "Dirty", "Keys", "Numbers", "OperationDatas", "isKelvoTreeRoot"],
            text.Properties().Select(member => member.Name).Order(StringComparer.Ordinal));
        // The text is compared whole here, so the order counts too. The 0 stands for
        // Formatting.None, which writes no white space.
        Assert.Equal("""{"_kwdRealDic":{"1001":5},"isKelvoTreeRoot":false,"Dirty":true}""", text["Numbers"]!.ToString(0));
    }

    [Theory]
    [InlineData(typeof(PassData), "passId passScore isVip startTimestamp closeTimestamp dayTaskTimestamp weekTaskTimestamp extraCount "
        + "taskIds rewardRecords login")]
    [InlineData(typeof(LatestPassData), "passId passScore isVip1 isVip2 startTimestamp closeTimestamp dayTaskTimestamp weekTaskTimestamp "
        + "extraCount taskIds rewardRecords login")]
    [InlineData(typeof(Protocol.FightData), "Number Power IsZero")]
    public void APlainRecordListsItsMembersInOrder(Type type, string members)
    {
        var text = Newtonsoft.Json.Linq.JObject.Parse(FastJsonSerializer.Serialize(Activator.CreateInstance(type)));

        Assert.Equal(members, string.Join(' ', text.Properties().Select(member => member.Name)));
    }

    [Fact]
    public void MissingAndNullMembersReadAsEmpty_AndListsFollowTheirKeys()
    {
        // Config is absent, two values are null, one member is unknown, and the list's keys are
        // neither sorted nor without gaps.
        const string text = """
            {"isKelvoTreeRoot":true,"Unknown":1,"NickName":null,"AvatarType2PreviousID":{"_kwdRealDic":null},
             "AfLevelEventList":{"_kwdRealList":{"10":"c","0":"2026-01-01T00:00:00Z","2":"b"}}}
            """;

        // Keys are ordered as numbers, 0, 2, 10, whereas sorting them as text would put 10 before
        // 2. The added item gets key 11, one past the highest, and not 3, the count of items.
        var profile = RTSHelper.Deserialization<RTSPlayerInfoData>(text)!;
        profile.AfLevelEventList.Add("d");

        Assert.Equal(("", "", 0), (profile.NickName, profile.Config, profile.AvatarType2PreviousID.Count()));
        Assert.Equal(["2026-01-01T00:00:00Z", "b", "c", "d"], profile.AfLevelEventList);
        Assert.Contains("\"11\":\"d\"", profile.ToString());
        Assert.Empty(RTSHelper.DeserializationWithoutMappingLoading<RTSPlayerInfoData>(text)!.AfLevelEventList);

        // An item added before the mapping is loaded must not take the key of a stored one. Once
        // the mapping is loaded, the list equals the one that was loaded first and extended
        // afterwards.
        var unordered = RTSHelper.DeserializationWithoutMappingLoading<RTSPlayerInfoData>(text)!.AfLevelEventList;
        unordered.Add("d");
        unordered.listMappingLoading();
        Assert.Equal(profile.AfLevelEventList.ToArray(), unordered.ToArray());
    }

    [Fact]
    public void AMemberOfAnotherTypeStartsAfreshAndTheRestIsKept()
    {
        // An object stands where ServerId needs a number, a number where a list belongs, and an
        // array under key 2 of the dictionary. Each costs only itself: key 1 and the later Vip
        // survive. The nickname looks like a date and has to come back letter for letter.
        const string text = """
            {"isKelvoTreeRoot":true,"ServerId":{"_kwdRealDic":{}},"NickName":"2026-01-01T00:00:00Z","AfLevelEventList":7,
             "AvatarType2PreviousID":{"_kwdRealDic":{"1":5,"2":[6]}},"Vip":3}
            """;

        var profile = RTSHelper.Deserialization<RTSPlayerInfoData>(text)!;

        Assert.Equal((0, "2026-01-01T00:00:00Z", 3), (profile.ServerId, profile.NickName, profile.Vip));
        Assert.Equal((true, 0, 1), (profile.IsRoot(), profile.AfLevelEventList.Count(), profile.AvatarType2PreviousID.Count()));
        // Cutting off the closing brace leaves text that is not whole JSON, and that is refused
        // outright instead of being read in part.
        Assert.ThrowsAny<Newtonsoft.Json.JsonException>(() => RTSHelper.Deserialization<RTSPlayerInfoData>(text[..^1]));
    }

    [Fact]
    public void AModelHangsInOnePlaceOnly_AndARefusedMoveChangesNothing()
    {
        var root = new RTSPlayerData(true) { CombatPropertyDictionary = { [1] = new(), [2] = new() } };
        var (first, second, spare) = (root.CombatPropertyDictionary[1], root.CombatPropertyDictionary[2], new RTSOperationData());
        var capacity = root.CombatEffectiveness;

        // A model that already hangs under key 1 is refused as a property and under key 2, and a
        // root is refused as a child.
        Assert.Throws<InvalidOperationException>(() => root.CombatEffectiveness = first);
        Assert.Throws<InvalidOperationException>(() => root.CombatEffectiveness = new RTSOperationData(true));
        Assert.Throws<InvalidOperationException>(() => root.CombatPropertyDictionary.Modify(2, first));
        // Key 1 is taken, so Add fails, and by then it must not have attached the spare model, as
        // the last assertion checks.
        Assert.Throws<ArgumentException>(() => root.CombatPropertyDictionary.Add(1, spare));
        // Putting a model back where it already hangs is no move: it passes and leaves the model
        // in the tree.
        root.CombatPropertyDictionary.Modify(1, first);

        Assert.Same(capacity, root.CombatEffectiveness);
        Assert.All([first, second, capacity], model => Assert.True(model.IsInKelvoTree));
        Assert.False(spare.IsInKelvoTree);
    }

    [Fact]
    public void AModelThatLeftItsTreeNoLongerMarksIt()
    {
        var root = new RTSCoin(true) { Keys = { [1] = new(), [2] = new(), [3] = new() } };
        // The models are kept in an array because the dictionary no longer hands them out once
        // they have left. Key 1 leaves by Remove, key 2 by being replaced and key 3 by Clear.
        RTSKey[] keys = [.. root.Keys.Values()];
        root.Keys.Remove(1);
        root.Keys[2] = new RTSKey();
        root.Keys.Clear();
        root.ClearDirty();

        Array.ForEach(keys, key => key.FreeCount++);

        Assert.False(root.Dirty);
    }

    [Fact]
    public void ListItemsKeepTheirKeys_AndModelsCanBeInsertedInATree()
    {
        var root = new RTSCoin(true);
        KwdList<RTSMember> team = [new(false, 1, false), new(false, 2, false), new(false, 3, false)];
        // The list is filled while it stands alone and joins the root afterwards; its items' paths
        // then begin with the name given here.
        team.JoinKelvoTree("team", root);

        team.RemoveAt(1);
        // Keys belong to positions. After the removal, keys 0 and 2 hold members 1 and 3; the
        // insert at the front puts member 4 under key 0, moves member 1 to key 2 and member 3 to
        // the new key 3.
        team.Insert(0, new RTSMember { ID = 4 });

        Assert.Equal([4, 1, 3], team.Select(member => member.ID));
        Assert.Equal(["0", "2", "3"], team.Select(member => member.KelvoTreePath!["team._kwdRealList.".Length..]));
        Assert.Throws<IndexOutOfRangeException>(() => team.Insert(4, new RTSMember()));
        Assert.Throws<IndexOutOfRangeException>(() => team.Get(3));
    }

    [Fact]
    public void TheKeyValueStoreKeepsCellsTextsAndBigNumbers()
    {
        var dict = new RTSCommonDict();
        var store = new DictStorageHelper(dict);

        // A pair used as a text key is stored as its two numbers joined by an underscore, and a
        // null text still makes an entry.
        store.SetString((-3, 12), null);
        store.SetOperationData("hoard", OperationData.Create(2.5f, 40));
        store.SetFloat("half_num", 1);
        store.SetInt("hp_(1, -2)", 9);
        // The pair finds the cell that was written as text, because "hp_" followed by the pair's
        // usual text form gives the same key.
        store.DeleteIntKey((1, -2));

        Assert.Equal("", dict.StrDict["-3_12"]);
        // The value is 2.5 times ten to the 40th, so its logarithm is 40 + 0.398.
        Assert.Equal(40.398, store.GetOperationData("hoard").Log, 3);
        Assert.Equal(OperationData.One, store.GetOperationData("half", OperationData.One));
        Assert.False(store.HasIntKey("hp_(1, -2)"));
    }
}
