/*
 * Checks the leaderboards from request to row: RankSystem asks the backend, or an override
 * standing in for it, and the tab shows rows, a loading sign or a failure. OpenRanks unlocks the
 * feature and walks to the tab, and ReopenTab leaves and returns, which asks again once
 * REQUEST_INTERVAL has passed. Requests counts what reached the network, so a test can tell a
 * fresh answer from rows already held. Overrides last until removed, so their place in a test
 * decides which request they hit.
 */
using Server.Ranks;

namespace Game.Tests;

public sealed class RankScreenTests : HomeTest
{
    private const string Api = "stagerank";

    private int Requests => Game.Network.Requests.Count(request => request.Contains(Api));

    [Fact]
    public void TheBoardShowsTheOwnSavedStage_AndARowOpensItsPlayer()
    {
        LevelData.GetInstance().MAXEpisodeIDOfMainType = 10139;
        // The board is built from what the server has, so the stage must be saved, and the save
        // given time to arrive, before the tab is opened.
        RTSManager.GetInstance().SaveToServer();
        Game.Play(3);
        OpenRanks();

        var standings = Game.Network.Backend.Get<StageBoard>().Standings().ToList();
        // FindIndex counts from 0 and the screen from 1; a player missing from the standings would
        // give 0 here and fail.
        Assert.Equal($"{standings.FindIndex(row => row.Uid == User.UserID) + 1}", Game.TextOf("STAGEGate/Self/RankValue"));
        Assert.EndsWith(" " + LevelCatalogue.Find(10139)!.levelNumberShowing, Game.TextOf("STAGEGate/Self/RankInfo"));
        Assert.Equal((false, true), (Game.IsShown("TOWERGate"), Game.IsShown("LordGate/System")));

        // One's own row is no button.
        var clicks = 0;
        Button.AnyClicked += _ => clicks++;
        // Taps bare points, since neither widget is expected to react: no click may be counted and
        // no player window opened.
        Game.Host.Tap(Game.Host.Require<Widget>("STAGEGate/Self").WorldRect.Center);
        Game.Host.Tap(Game.Host.Require<Widget>("STAGEGate/Self/Head").WorldRect.Center);
        Assert.Equal((0, false), (clicks, Views.PanelIsOpen<UIPlayerInfoView>()));
        Tap("STAGEGate/DetailBtn");
        Assert.Equal(47, Game.Host.Require<RecycleScrollView>("UIRankDetailView/List").Count);
        Tap("UIRankDetailView/Rank1");
        Assert.Equal(standings[0].NickName, Game.TextOf("UIPlayerInfoView/PlayerName"));
    }

    [Fact]
    public void TheServerIsAskedOnlyOnceUnlocked_AndAgainOnlyAfterTheCoolDown()
    {
        // Still locked, so this must not reach the network.
        RankSystem.GetInstance().RequestData(RankType.STAGE);
        Game.Play(1);
        Assert.Equal(0, Requests);

        OpenRanks();
        // Within the cool-down the tab shows the rows of the first answer again.
        ReopenTab();
        Assert.Equal((1, true), (Requests, Game.IsShown("STAGEGate/Rank1")));

        Game.Play(RankSystem.REQUEST_INTERVAL);
        // The cool-down is over, so a second request goes out and is refused; the old rows stay
        // and no failure is shown over them.
        Game.Network.Overrides[Api] = TestNetwork.Refusal;
        ReopenTab();
        Assert.Equal((2, true, false), (Requests, Game.IsShown("STAGEGate/Rank1"), Game.IsShown("Failure")));
    }

    [Theory]
    [InlineData("{}", 500)]
    [InlineData("<html>", 200)]
    public void AFailureOffersAnotherTry(string body, int status)
    {
        Game.Network.Overrides[Api] = TestNetwork.Reply(body, status);
        OpenRanks();
        Assert.Equal((true, false), (Game.IsShown("Failure"), Game.IsShown("Loading")));

        Game.Network.Overrides.Remove(Api);
        // Comes right after the failed request, so Retry must work without waiting for the
        // cool-down.
        Tap("Retry");
        Assert.Equal((false, true), (Game.IsShown("Failure"), Game.IsShown("STAGEGate/Rank1")));
    }

    [Fact]
    public void ASlowServerIsWaitedForWithoutASecondRequest()
    {
        Game.Network.Overrides[Api] = TestNetwork.Silence;
        OpenRanks();
        // The first request is still open, so coming back must wait for it instead of sending
        // another.
        ReopenTab();
        Assert.Equal((1, true, false), (Requests, Game.IsShown("STAGEGate/Loading"), Game.IsShown("Failure")));
    }

    [Theory]
    [InlineData("""{ "SelfRank": -1, "RankData": null }""", true)]
    [InlineData("""{ "SelfRank": -1, "RankData": [null, { "StageId": 7, "Uid": null }, {}] }""", false)]
    public void AReplyFullOfHolesLeavesThePlayerUnlisted(string body, bool isEmpty)
    {
        Game.Network.Overrides[Api] = TestNetwork.Reply(body);
        OpenRanks();
        Assert.Equal(("Not ranked yet", isEmpty), (Game.TextOf("STAGEGate/Self/RankValue"), Game.IsShown("STAGEGate/Rank1/Nobody")));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "Result": 90000, "SelfRank": 0 }""")]
    public void ARefusalIsNoEmptyBoard(string body)
    {
        Game.Expect("Request STAGE");
        Game.Network.Overrides[Api] = TestNetwork.Reply(body);
        OpenRanks();
        Assert.Equal((true, false), (Game.IsShown("Failure"), Game.IsShown("STAGEGate/Rank1")));
    }

    [Fact]
    public void ARefusalLeavesTheKnownRows_AndTheServerIsNotAskedAgainAtOnce()
    {
        OpenRanks();
        Game.Play(RankSystem.REQUEST_INTERVAL);
        Game.Expect("Request STAGE");
        Game.Network.Overrides[Api] = TestNetwork.Reply("""{ "Result": 90000 }""");
        // The first return sends request 2 and is refused; the second comes at once and must send
        // none, so a refusal starts the cool-down too.
        ReopenTab();
        ReopenTab();
        Assert.Equal((2, true), (Requests, Game.IsShown("STAGEGate/Rank1")));
    }

    [Fact]
    public void TheGiftIsGivenOnce_AndItsRedPointGoesOut()
    {
        OpenRanks();
        Assert.NotNull(SettingSystem.GetInstance().RedPoint_Rank());
        var diamonds = Wallet.GetNumber(1001);

        Tap("STAGEGate/RewardBtn");
        Game.Play(1);

        // Null means there is nothing left to claim, so the tap has already taken the gift.
        Assert.Null(RankRewards.Claim(RankType.STAGE));
        Assert.Equal(diamonds + 100, Wallet.GetNumber(1001));
        Assert.Equal((false, null), (Game.IsShown("STAGEGate/RewardBtn"), SettingSystem.GetInstance().RedPoint_Rank()));
    }

    [Fact]
    public void TheOwnRankIsKnownAfterTheFirstAnswer_AndOnlyAForcedRequestSkipsTheCoolDown()
    {
        var ranks = RankSystem.GetInstance();
        Game.Network.Overrides[Api] = TestNetwork.Reply("""{ "SelfRank": 4 }""");
        Unlock(SystemIds.Leaderboards);
        // Nothing is known yet, so the rank is Unlisted; a second later one request has been
        // answered and it is 4.
        Assert.Equal(ServerRankData.Unlisted, ranks.GetMyRank(RankType.STAGE));
        Game.Play(1);
        Assert.Equal((4, 1), (ranks.GetMyRank(RankType.STAGE), Requests));

        ServerRankData? heard = null;
        Game.Network.Overrides[Api] = TestNetwork.Reply("""{ "Result": 50011 }""");
        // Sent inside the cool-down. Result 50011 is no refusal: the callback still gets data,
        // with no rows in it.
        ranks.RequestDataForce(RankType.STAGE, data => heard = data);
        Game.Play(1);
        Assert.Equal((2, 0), (Requests, heard?.rankData.Count));

        // An hour is past the cool-down, so the ordinary request goes out as the third.
        Game.Skip(TimeSpan.FromHours(1));
        ranks.RequestData(RankType.STAGE);
        Game.Play(1);
        Assert.Equal(3, Requests);
    }

    [Fact]
    public void ThePresentScoreMovesThePlayerAmongTheRows()
    {
        ScoreRank[] rows = [new() { Score = 30 }, new() { Score = 10 }, new() { Score = 5, Uid = User.UserID }, new() { Score = 3 }];

        // The own row stands at index 2 with 5 points. Raised to 20 it passes the 10 but not the
        // 30, so it lands at index 1; selfRank counts from 0 here.
        var data = ServerRankData.AroundOwnScore(2, rows, own => own.Score = 20, row => row.Score);

        Assert.Equal((1, "30 20 10 3"), (data.selfRank, string.Join(' ', data.rankData.Select(row => row.GetInfo()))));
    }

    [Fact]
    public void TheListOfAnEventNamesTheDivisionAndLeadsToItsPrizes()
    {
        Unlock(SystemIds.Manor);
        Views.Open<UIRankDetailView>(new UIRankModel(RankType.Manor));
        Game.Play(1);
        Assert.Matches("^Your division: [0-9A-F]{8}$", Game.TextOf("TextZoneValue"));

        Tap("StarryRewardBtn");

        Assert.True(Views.PanelIsOpen<UICommonPvpRankView>());
    }

    private void OpenRanks()
    {
        // Unlocking comes first, as the tab belongs to the feature.
        Unlock(SystemIds.Leaderboards);
        Tap("UITopBarView/Head");
        Tap("RanksTab");
    }

    private void ReopenTab()
    {
        Tap("ProfileTab");
        Tap("RanksTab");
    }
}
