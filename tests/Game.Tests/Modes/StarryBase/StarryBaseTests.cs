/*
 * Plays the star contest through its screens and compares what the player's room model, the saved
 * data, the wallet and the views say afterwards. The constructor lets time pass, unlocks the mode
 * and enters its map, so a test begins on that map; tests that close it come back through the
 * banner with EnterMap or EnterBanner. OpenStar brings a star into view and opens it, and Tap
 * drives the buttons from there. Network overrides are keyed by request name and stay until they
 * are cleared, so where a test sets and clears them decides which requests fail.
 */
using Game.Modes.StarryBase;
using static Game.Config.GameConstants;
using static Game.Modes.StarryBase.StarryBasePlayerInfoModelHelper;

namespace Game.Tests;

public sealed class StarryBaseTests : ContestTest
{
    private const int Gold = CURRENCY_TYPE_STARRY_BASE_GOLD;
    private const int Claws = CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE;

    public StarryBaseTests()
    {
        Sleep(72);
        Unlock(SystemIds.StarryBase);
        Game.Play(2);
        EnterMap();
    }

    /// <summary>
    /// This and the properties below look their object up at each use, so an assertion after a
    /// reply or a restart reads the current state and not an instance held from before.
    /// </summary>
    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    private static RTSStarryBaseData Saved => StarryBaseProxy.GetInstance().Data;

    private static StarryBasePlayerInfoModel Own => Visit.GetPlayerInfoModel();

    private static int Hero => RoleProxy.GetInstance().CurrentRoleID;

    [Fact]
    public void ARobotsProfileTellsThePowerThatItHasInTheRoom()
    {
        foreach (var robot in Visit.roomData.RobotList.Values.Take(3))
        {
            PvpPlayerInfo.Request(robot.UserId, RankType.STARRYBASE);
            Game.Play(1);
            Assert.Equal(((OperationData)robot.RoleFightData!).Round().ToString(), Game.TextOf("UIPlayerInfoView/Power"));
        }
    }

    [Fact]
    public void AStarIsPaidOnceEvenIfTheReplyIsLostAndTheSeasonEndsWithAPrize()
    {
        // In these tests the stars from SearchResult(4) are occupied, those from 2 are seized and
        // those from 0 are stolen from.
        OpenStar(Visit.SearchResult(4)[0]);
        Tap("LineupView/Slots", $"Cards/{Hero}", "Save");
        Game.Play(2);
        Tap("Occupy");
        Game.Play(1);
        Tap("UIStarryBaseStarView/Shield", "TurnOnShield");
        Game.Play(1);
        Assert.True(Own.IsProtect && Saved.PlayerData.IsProtect);
        Assert.Equal(1, Balance(CURRENCY_TYPE_STARRY_BASE_SHIELD));

        Sleep(3);
        Game.Play(6);
        // Computed while the star is still held, because giving it up sets Own.StarID to 0.
        var expected = FinalSettlement(Own.StarID, Own, activeOut: false);
        // The server handles the request first and the exception comes after, so the star is
        // settled there while the game sees a failure. Paying again on a repeated request would be
        // the mistake to catch.
        Game.Network.Overrides["giveupstar"] = async server =>
        {
            await server();
            throw new HttpRequestException("Lost on the way back.");
        };
        Tap("EndOccupy", "UIStarryBaseStarPopupView/EndOccupy");
        Game.Play(12);
        Assert.InRange(expected, 140, 181);
        // With expected at 140 or more, a second payment would bring at least 280, far above the
        // upper bound. The one unit of slack allows for the time that runs on after expected was
        // computed.
        Assert.InRange(Balance(Gold), expected, expected + 1);
        Assert.Equal(0, Own.StarID);

        OpenStar(Visit.SearchResult(4)[0]);
        Tap("Occupy");
        // Nobody taps EndOccupy this time: the hold runs out during the sleep, the popup opens by
        // itself, and a HoldStartTime of 0 shows that the hold is over.
        Sleep(13);
        Game.Until(Views.PanelIsOpen<UIStarryBaseStarPopupView>);
        Game.Play(1);
        Assert.Equal((0, Own.Score), (Own.HoldStartTime, Balance(Gold)));
        // Kept for the last assertion, since the change of season must leave this balance as it
        // is.
        var gold = Balance(Gold);

        // The role selection is left open on purpose while a week passes, to prove that the end of
        // the season closes it and leads out of the map without a tap.
        StarryBaseSystem.OpenAttackingRolesSelectView();
        Game.Play(1);
        Sleep(7 * 24);
        Game.UntilState(GAME_STATE_LEVEL);
        Assert.False(Views.PanelIsOpen<UIStarryBaseChooseRoleView>());
        var (season, diamonds) = (Saved.Id, Balance(CURRENCY_TYPE_DIAMOND));
        // Refuses one of the two rank requests at a time. Either refusal must leave both the saved
        // season and the diamonds alone, so that the undisturbed visit after the loop can still
        // pay the 40 and move the season on by one.
        foreach (var api in (string[])["getoldseizerank", "gettierseizerank"])
        {
            Game.Network.Overrides[api] = TestNetwork.Reply("""{ "Result": 10999 }""");
            EnterBanner(nameof(UIStarryBaseEntryView), SystemIds.StarryBase);
            Assert.Equal((season, diamonds), (Saved.Id, Balance(CURRENCY_TYPE_DIAMOND)));
            Game.Network.Overrides.Clear();
            Views.Close<UIBigMapView>();
            Game.Play(1);
        }

        EnterBanner(nameof(UIStarryBaseEntryView), SystemIds.StarryBase);
        Assert.True(Views.PanelIsOpen<UIInfoDropRewardView>());
        Assert.Equal((season + 1, diamonds + 40, gold), (Saved.Id, Balance(CURRENCY_TYPE_DIAMOND), Balance(Gold)));
    }

    [Fact]
    public void AnAttackCostsAClawOnlyWhenItTakesPlaceAndLeadsBackToTheMap()
    {
        // The weakest holder gives the best chance of winning, but the assertions below accept a
        // defeat too.
        var starID = Visit.SearchResult(2).MinBy(id => (OperationData)Visit.GetPlayerInfo_StarID(id)!.RoleFightData);
        OpenStar(starID);
        Assert.False(Game.Host.Require<Button>("LineupView/Slots").TakesPress);
        // A refusal without room data means that no fight took place, so all 5 claws must remain.
        Game.Network.Overrides["robberystar"] = TestNetwork.Reply("""{ "Result": 80100, "RoomData": null }""");
        Tap("Seize", $"Cards/{Hero}", "Save");
        Assert.Equal(5, Balance(Claws));

        Game.Network.Overrides.Clear();
        // The lineup was saved before the refusal, so Seize now starts the fight without a card
        // being chosen.
        OpenStar(starID);
        Tap("Seize");
        SkipReplay();
        Tap("Confirm");
        Game.Until(Views.PanelIsOpen<UIStarryBaseStarStealOrSeizeResultView>);
        Game.Play(1);
        var isWon = Views.GetPanelView<UIStarryBaseStarStealOrSeizeResultView>().Model.type
            == UIStarryBaseStarStealOrSeizeSuccessModel.Type.Seize_Battle_Victory;
        // The claw is spent whether the fight is won or lost, 5 to 4, while the star changes hands
        // on a victory alone.
        Assert.Equal((4, isWon ? starID : 0, Own.Score), (Balance(Claws), Own.StarID, Balance(Gold)));
        Tap("Confirm");

        var victim = Visit.SearchResult(0).MaxBy(id => StealProfit(id, Visit.GetPlayerInfo_StarID(id)!));
        var thefts = Visit.GetPlayerInfo_StarID(victim)!.GetStolenTimes();
        var gold = Balance(Gold);
        OpenStar(victim);
        // Read before the tap because a shielded star puts a warning with its own Steal button in
        // between, which needs a second tap.
        var isShielded = Visit.GetPlayerInfo_StarID(victim)!.IsProtect;

        // A server that leaves it to the game to add up the score.
        Game.Network.Overrides["theftstar"] = TestNetwork.Edited(reply =>
        {
            reply["Result"] = 80300;
            var own = reply["RoomData"]!["PlayerList"]![User.UserID]!;
            (own["AddScore"], own["Score"]) = (77, 0);
        });
        Tap(isShielded ? ["UIStarryBaseStarView/Steal", "UIStarryBaseStarUnderProtectionTipsView/Steal"] : ["UIStarryBaseStarView/Steal"]);
        Assert.True(Views.PanelIsOpen<UIStarryBaseStealView>());
        Assert.Equal((3, thefts + 1), (Balance(Claws), Visit.GetPlayerInfo_StarID(victim)!.GetStolenTimes()));
        // The edited reply carries a Score of 0 and an AddScore of 77, so the game must add the 77
        // itself: from 200 gold it reaches 277. If the room's score has grown by more than that,
        // the larger gain is expected.
        Assert.Equal(gold + Math.Max(77, Own.Score - gold), Balance(Gold));
        Game.Until(Views.PanelIsOpen<UIStarryBaseStarStealOrSeizeResultView>);
    }

    [Fact]
    public void ASeizedStarAndItsGoldAreKeptThroughALostReplyAndARestartInTheMiddleOfTheFight()
    {
        Tap("UIStarryBaseMainView/Close");
        Game.UntilState(GAME_STATE_LEVEL);
        Game.OwnEverything();
        // Both currencies are reset after OwnEverything, so that the gold can be compared with the
        // room's score again.
        Wallet.ResetValue(Gold);
        Wallet.ResetValue(Claws);
        EnterMap();
        // With the hero already in both lineups, Occupy and Seize go ahead without the selection
        // of a card.
        Saved.PlayerData.RoleIDs_attack.Add(Hero);
        Saved.PlayerData.RoleIDs_protect.Add(Hero);
        OpenStar(Visit.SearchResult(4)[0]);
        Tap("Occupy", "UIStarryBaseStarView/Close");
        Sleep(2);
        Game.Play(6);
        Game.Network.Overrides["robberystar"] = async server =>
        {
            await server();
            throw new HttpRequestException("Lost on the way back.");
        };
        var first = Weakest();
        OpenStar(first);
        Tap("Seize");
        Game.Play(8);
        // The reply to the seizure was lost, so the new star can be known only from what the game
        // asks the server afterwards.
        Assert.Equal((first, Own.Score), (Own.StarID, Balance(Gold)));
        Assert.InRange(Own.Score, 120, long.MaxValue);

        Game.Network.Overrides.Clear();
        var second = Weakest();
        OpenStar(second);
        var claws = Balance(Claws);
        Tap("Seize");
        Game.UntilState(GAME_STATE_STORY);
        // Restarts while the fight is still being shown. The server already has the result, so the
        // star must be there on return and the claw must be charged once.
        Restart(hoursAway: 0);
        Game.Play(2);
        EnterMap();
        Game.Play(6);
        Assert.Equal((second, Own.Score, claws - 1), (Own.StarID, Balance(Gold), Balance(Claws)));

        // Searches anew at each call, so the second target is chosen from the stars as they stand
        // after the first seizure.
        int Weakest() => Visit.SearchResult(2).MinBy(id => (OperationData)Visit.GetPlayerInfo_StarID(id)!.RoleFightData);
    }

    [Fact]
    public void ARefusedSettlementIsAskedForAgainOnlyWithTheNextLookAtTheRoom()
    {
        Saved.PlayerData.RoleIDs_protect.Add(Hero);
        OpenStar(Visit.SearchResult(4)[0]);
        Tap("Occupy");
        Game.Network.Overrides["settlement"] = TestNetwork.Edited(reply => reply["Result"] = 80400);
        Game.Network.Overrides["refreshseize"] = TestNetwork.Edited(room =>
        {
            // Makes each refreshed room claim a hold that began a while ago. Integer division
            // rounds the time down before 100000 is taken off, so 1234567 gives 1100000, and
            // replies close together agree on the same start.
            var own = room["PlayerList"]![User.UserID]!;
            (own["StarID"], own["HoldStartTime"]) = (1, TimeHelper.GetTimeStamp_UTC() / 100000 * 100000 - 100000);
        });
        Game.Play(14);
        // The refusal never ends, so a game that retried in every frame would send far more than 4
        // requests in this stretch of play.
        Assert.InRange(Game.Network.Requests.Count(name => name == "settlement"), 1, 4);
    }

    [Fact]
    public void AVisitScoresAllStarGoldTheCloseButtonLeadsBackToTheContestsAndTicketsAreToppedUpOnceADay()
    {
        Wallet.Gain(Gold, 5, CurrencyObtainPass.Default);
        Assert.Equal(5, Saved.PlayerData.Score);
        Tap("UIStarryBaseMainView/Close");
        Game.UntilState(GAME_STATE_LEVEL);
        Game.Until(Views.PanelIsOpen<UIBigMapView>);
        // Leaves 1 of the 5 claws. A restart an hour later must not refill them, while a full day
        // brings them back to 5.
        Wallet.TrySpend(Claws, 4, CurrencyObtainPass.Default);
        Restart(hoursAway: 1);
        Game.Play(2);
        Assert.Equal(1, Balance(Claws));

        Sleep(24);
        Game.Play(2);
        Assert.Equal(5, Balance(Claws));
    }

    [Fact]
    public void APromotionIsPlayedOutBeforeTheLadderClosesAndShowsWhatTheNewTierIsWorth()
    {
        StarryBaseProxy.GetInstance().CurrentTier = 2;
        UICommonTierHandlerFunction.OpenStarryBaseTierView(1);
        Game.Play(0.8);
        // Dismissing this early must have no effect, because the promotion is still playing; the
        // Close button works once it has finished.
        Views.GetPanelView<UICommonTierView>().Dismiss();
        Assert.True(Views.PanelIsOpen<UICommonTierView>());

        Game.Play(2);
        Tap("UICommonTierView/Close");
        Game.Play(1);
        Assert.Equal("120/h", Game.TextOf("UIStarryBaseTierHonorView/SpecialStarRate"));
        Tap("UIStarryBaseTierHonorView/Next");
        Assert.Equal("140/h", Game.TextOf("UIStarryBaseTierHonorView/SpecialStarRate"));
    }

    [Fact]
    public void TheBannerShowsTheRankHoweverSoonThePlayerLooksAgain()
    {
        Tap("UIStarryBaseMainView/Close");
        Game.UntilState(GAME_STATE_LEVEL);
        // The second look follows soon after the first, so the rank has to appear even if it is
        // not fetched anew.
        for (var look = 0; look < 2; look++)
        {
            Views.Open<UIBigMapView>();
            Game.Play(1);
            Assert.True(Game.IsShown($"{nameof(UIStarryBaseEntryView)}/RankValue"));
            Views.Close<UIBigMapView>();
            Game.Play(1);
        }
    }

    private void EnterMap()
    {
        EnterBanner(nameof(UIStarryBaseEntryView), SystemIds.StarryBase);
        Game.UntilState(GAME_STATE_STARRY_BASE);
        Game.Play(1);
    }

    /// <summary>
    /// The view is moved to the star first, because the tap needs its widget within reach.
    /// </summary>
    private void OpenStar(int starID)
    {
        Visit.LookAtStar(starID);
        Game.Play(1);
        Tap($"Star{starID}");
        Game.Play(0.5);
    }
}
