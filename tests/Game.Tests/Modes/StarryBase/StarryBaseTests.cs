using Game.Modes.StarryBase;
using static Game.Config.GameConstants;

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
        Enter();
    }

    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    private static int Hero => RoleProxy.GetInstance().CurrentRoleID;

    [Fact]
    public void AStarIsPaidOnceEvenIfTheReplyIsLostAndTheSeasonEndsWithAPrize()
    {
        OpenStar(Visit.SearchResult(4)[0]);
        Tap("Occupy", $"Cards/{Hero}", "Save");
        Game.Play(1);
        Tap("UIStarryBaseStarView/Shield", "Confirm");
        Assert.True(Visit.Own.IsProtect);
        Assert.Equal(1, Balance(CURRENCY_TYPE_STARRY_BASE_SHIELD));

        Sleep(3);
        Game.Play(6);
        var expected = Visit.Own.FinalSettlement;
        Game.Network.Overrides["giveupstar"] = async server =>
        {
            await server();
            throw new HttpRequestException("Lost on the way back.");
        };
        Tap("EndOccupy", "Confirm");
        Game.Play(12);
        Assert.InRange(expected, 140, 181);
        Assert.InRange(Balance(Gold), expected, expected + 1);
        Assert.Equal(0, Visit.Own.StarID);

        OpenStar(Visit.SearchResult(4)[0]);
        Tap("Occupy");
        Sleep(13);
        Game.Until(Views.PanelIsOpen<UIStarryBaseStarPopupView>);
        Game.Play(1);
        Assert.Equal((0, Visit.Own.Score), (Visit.Own.HoldStartTime, Balance(Gold)));
        var gold = Balance(Gold);

        StarryBaseSystem.OpenAttackingRolesSelectView();
        Game.Play(1);
        Sleep(7 * 24);
        Game.UntilState(GAME_STATE_LEVEL);
        Assert.False(Views.PanelIsOpen<UIStarryBaseChooseRoleView>());
        Game.Until(() => StarryBaseSeason.GetInstance().HasReward);
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        foreach (var api in (string[])["getoldseizerank", "gettierseizerank"])
        {
            Game.Network.Overrides[api] = TestNetwork.Reply("{}");
            StarryBaseSeason.GetInstance().TakeReward();
            Game.Play(1);
            Assert.True(StarryBaseSeason.GetInstance().HasReward, api);
            Game.Network.Overrides.Clear();
        }

        EnterBanner(nameof(UIStarryBaseEntryView), SystemIds.StarryBase);
        Assert.True(Views.PanelIsOpen<UIUniversalAwardView>() && !StarryBaseSeason.GetInstance().HasReward);
        Assert.Equal((diamonds + 40, gold), (Balance(CURRENCY_TYPE_DIAMOND), Balance(Gold)));
    }

    [Fact]
    public void AnAttackCostsAClawOnlyWhenItTakesPlaceAndLeadsBackToTheMap()
    {
        var starID = Visit.SearchResult(2).MinBy(id => (OperationData)Visit.roomData.HolderOf(id)!.RoleFightData);
        OpenStar(starID);
        Game.Network.Overrides["robberystar"] = TestNetwork.Reply("""{ "Result": 80100, "RoomData": null }""");
        Tap("Seize", $"Cards/{Hero}", "Save");
        Assert.Equal(5, Balance(Claws));

        Game.Network.Overrides.Clear();
        OpenStar(starID);
        Tap("Seize");
        SkipReplay();
        Tap("Confirm");
        Game.Until(Views.PanelIsOpen<UIStarryBaseStarStealOrSeizeResultView>);
        Game.Play(1);
        var outcome = Views.GetPanelView<UIStarryBaseStarStealOrSeizeResultView>().Model;
        Assert.Equal((4, outcome.IsWon ? starID : 0, Visit.Own.Score), (Balance(Claws), Visit.Own.StarID, Balance(Gold)));
        Tap("Confirm");

        var victim = Visit.SearchResult(0).MaxBy(id => Visit.roomData.HolderOf(id)!.StealProfit);
        var thefts = Visit.roomData.HolderOf(victim)!.GetStolenTimes();
        OpenStar(victim);
        var isShielded = Visit.roomData.HolderOf(victim)!.IsProtect;
        Tap(isShielded ? ["Steal", "Confirm"] : ["Steal"]);
        Assert.True(Views.PanelIsOpen<UIStarryBaseStealView>());
        Assert.Equal((3, thefts + 1), (Balance(Claws), Visit.roomData.HolderOf(victim)!.GetStolenTimes()));
    }

    [Fact]
    public void TheCloseButtonLeadsBackToTheStreetAndTicketsAreToppedUpOnceADay()
    {
        Tap("UIStarryBaseMainView/Close");
        Game.UntilState(GAME_STATE_LEVEL);
        Wallet.TrySpend(Claws, 4, CurrencyObtainPass.Default);
        Restart(hoursAway: 1);
        Game.Play(2);
        Assert.Equal(1, Balance(Claws));

        Sleep(24);
        Game.Play(2);
        Assert.Equal(5, Balance(Claws));
    }

    private void Enter()
    {
        EnterBanner(nameof(UIStarryBaseEntryView), SystemIds.StarryBase);
        Game.UntilState(GAME_STATE_STARRY_BASE);
        Game.Play(1);
    }

    private void OpenStar(int starID)
    {
        Views.GetPanelView<UIStarryBaseMainView>().LookAtStar(starID);
        Game.Play(1);
        Tap($"Star{starID}");
        Game.Play(0.5);
    }
}
