/*
 * Checks the records that WorldMapProxy keeps for each land, the prizes of cleared lands and the
 * story lines tied to levels. The tests put LevelData or a small table into a known state, post
 * messages or call the proxies, and read the record back. They run on the light test game, so a
 * grant that a test depends on may have to be wired up by the test itself.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class WorldRecordTests : IDisposable
{
    private const int Soldier = 50001;
    private const int Boss = 51001;
    private const int Partner = 3001;

    private readonly TestGame _game = TestGame.Light();

    private static WorldMapProxy Records => WorldMapProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Gains count when the running level is also the current main level and belongs to a land.
    /// 130001 differs from the main level and 99 is not the level being run, so both rows leave the
    /// dictionary empty.
    /// </summary>
    [Theory]
    [InlineData(10141, 10141, 1)]
    [InlineData(130001, 10141, 0)]
    [InlineData(10141, 99, 0)]
    public void GainsAndDefendersCountOnlyOnTheMainLineOfALand(int runningLevel, int mainLevel, int expected)
    {
        LevelData.GetInstance().CurrentEpisodeIDOfMainType = mainLevel;
        LevelData.GetInstance().CurrentEpisodeID = runningLevel;
        Give(CURRENCY_TYPE_GOLD, 40);
        Wallet.TrySpend(CURRENCY_TYPE_GOLD, 10, CurrencyObtainPass.Default);
        Give(CURRENCY_TYPE_DIAMOND, 5);
        foreach (var unit in new[] { Soldier, Soldier, Boss, Partner })
        {
            MSG_SPRITE_REMOVED.Post(1, unit);
        }

        Assert.Equal(expected, Records.Data.WorldMapItemsDic.Count());
        var land = Records.GetWorldMapItemData(2);
        // Two soldiers make 2; neither the boss nor the partner raises a number here.
        Assert.Equal((2 * expected, 0), (land.KillHumanNumber, land.KillBossNumber));
        // Spending does not lower the record: 40 gained and 10 spent still count as 40, and the 5
        // diamonds stay out of it.
        Assert.Equal(40 * expected, OperationData.ReadRTSOperationData(land.GetCoinNumber).ToDouble(), 0.01);
    }

    [Fact]
    public void EarlierLandsCountAsClearedAndWaitWithTheirPrizes()
    {
        Assert.False(Records.HasNotReceived());
        LevelData.GetInstance().AdvanceTo(10181);
        Records.GetWorldMapItemData(1).EndTimeStamp = 7;
        // Land 1 keeps the stamp 7 it already has, land 2 lies behind level 10181 and gets the
        // present time, and land 3 stays at 0 because it is not cleared.
        Records.HandleOldData();
        Assert.Equal(
            [7, TimeHelper.GetTimeStamp(), 0], Enumerable.Range(1, 3).Select(land => Records.GetWorldMapItemData(land).EndTimeStamp));

        foreach (var land in LevelCatalogue.Lands.dataList.Take(2))
        {
            Assert.True(Records.HasNotReceived());
            Assert.NotNull(Records.CollectAward(land));
            Assert.Null(Records.CollectAward(land));
        }

        Assert.False(Records.HasNotReceived());
    }

    [Fact]
    public void EveryLandsPrizeIsTheSameAtEachRollAndHoldsItsAvatar()
    {
        // Avatars are handed on to WingProxy here, so that the ownership check at the end can see
        // what CollectAward granted.
        DropSystem.GetInstance().Output.Register(
            DropContentItemType.WingAvatar, grant => WingProxy.GetInstance().UnlockAvatar(grant.Item.ID));
        foreach (var land in LevelCatalogue.Lands.dataList)
        {
            var shown = DropSystem.GetInstance().GetPossibleDrop(land.dropID_award).Items;
            var granted = Records.CollectAward(land)!.Items;
            Assert.Equal(shown.Select(item => (item.Type, item.ID, item.Count)), granted.Select(item => (item.Type, item.ID, item.Count)));

            var avatars = HeadProxy.GetInstance().tableDatas.Values.Where(row => row.getKey_ParameterKey == land.mapTitleKey).ToList();
            Assert.NotEmpty(avatars);
            Assert.All(avatars, avatar => Assert.True(HeadProxy.GetInstance().IsOwnAvatar(avatar.avatarType, avatar.id)));
        }
    }

    [Fact]
    public void LinesAreToldInOrderAndABrokenStoryIdTellsNone()
    {
        _game.Expect("field[StroyID] value[four]");
        // The rows are stored out of order and have to come back by Order. Order 1 has "-1" as its
        // left picture and no right one, so nobody speaks; order 2 has just a right picture; order
        // 3 has both, and then the left side speaks.
        TableDatas.LoadCsv(
            "Story", "ID,GroupID,Order,LeftPic,LeftName,RightPic,RightName,StoryDesc\n1,4,3,a,,b,,\n2,4,1,-1,,,,\n3,4,2,,,b,,");
        TableDatas.LoadCsv("story_level", "ID,StroyID\n10101,four\n10102,4");
        var lines = TableCache.Get<StoryTableCache>().GetStoryGroup(4).Select(line => (line.IsSpokenLeft, line.IsSpokenRight));
        Assert.Equal([(false, false), (false, true), (true, false)], lines);
        Assert.Null(StoryTeller.GetInstance().FindUnplayed(10101));
        Assert.Equal(4, StoryTeller.GetInstance().FindUnplayed(10102)?.storyGroupID);
    }
}
