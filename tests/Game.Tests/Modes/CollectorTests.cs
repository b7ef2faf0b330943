/*
 * Plays one fight in each of four contests, once with the verdicts set to a win and once to a
 * loss, and checks the title on the result's ribbon. The verdict is written into the server's
 * replies, so the overrides must be in place before the first fight. The contests share one
 * running game: each result is dismissed and the right game state awaited before the next contest
 * is entered.
 */
using Game.Modes.Arena;
using Game.Modes.Lord;
using Game.Modes.Manor;
using Game.Modes.StarryBase;
using Newtonsoft.Json.Linq;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A player who owns everything sends a far larger team than a new one.</summary>
public sealed class CollectorTests : ContestTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WinsAndLosesInEveryContest(bool wins)
    {
        Game.OwnEverything();
        DecideFights(wins);

        EnterBanner(nameof(UIArenaEntryView), SystemIds.Arena);
        Tap("Challenge", "Act", "Save", "Act");
        AssertFought(wins);
        LeaveReplay();

        EnterBanner(nameof(UIIAmKingEntryView), SystemIds.Lord);
        Tap("Rescue", "Act", "Save");
        AssertFought(wins);
        LeaveReplay();

        FightOnTheManor();
        AssertFought(wins);
        Tap("Confirm");
        Game.UntilState(GAME_STATE_MANOR);

        FightForAStar();
        AssertFought(wins);
        Tap("Confirm");
        Game.UntilState(GAME_STATE_STARRY_BASE);
    }

    private void FightOnTheManor()
    {
        ManorSystem.GetInstance().Enter();
        Game.UntilState(GAME_STATE_MANOR);
        var period = ManorProxy.CurrentStorageHelper;
        // The full number of rivals is awaited before a square is looked up, since First() throws
        // when there is none.
        Game.Until(() => period.ChallengeTargetDatas.Count() == ManorSystem.ChallengeTargetNum, "rivals");
        period.SetAttackRoleIDs([RoleProxy.GetInstance().CurrentRoleID]);
        var square = period.ItemsOf(ManorItemLogicType.Challenge).First();
        period.SetRolePos(square.Cell());
        period.ClearAction();
        ManorSystem.GetInstance().Challenge(square);
    }

    private void FightForAStar()
    {
        // The manor is still open after its fight, and the banner is reached over the big map, so
        // the game has to be back in the level first.
        Tap("UIManorMainView/Close");
        Game.UntilState(GAME_STATE_LEVEL);
        EnterBanner(nameof(UIStarryBaseEntryView), SystemIds.StarryBase);
        Game.UntilState(GAME_STATE_STARRY_BASE);
        var room = StarryBaseSystem.GetInstance();
        StarryBaseProxy.GetInstance().Data.PlayerData.RoleIDs_attack.Add(RoleProxy.GetInstance().CurrentRoleID);
        UIStarryBaseStarPresenter.Seize_logic(room.GetPlayerInfo_StarID(room.SearchResult(2)[0])!, isDeductCoin: true);
    }

    // The server works every fight out, and luck has a say in it; only the verdict is then replaced.
    private void DecideFights(bool wins)
    {
        // The manor and star replies carry the verdict twice, as a number in Result and as a flag
        // in a story report. Both are set, so that a reply cannot contradict itself.
        var verdict = (int)(wins ? eStarryBaseResultType.Battle_Victory : eStarryBaseResultType.Battle_Fail);
        Override("pvpfight", report => report["Success"] = wins);
        Override("lordfight", reply => reply["StoryReport"]!["Success"] = wins);
        Override("manorchallenge", reply => (reply["Result"], reply["StoryReport"]!["Success"]) = (verdict, wins));
        Override("robberystar", reply =>
        {
            reply["Result"] = verdict;
            reply["RoomData"]!["PlayerList"]![User.UserID]!["AttackStoryReport"]!["Success"] = wins;
        });

        void Override(string api, Action<JObject> change) => Game.Network.Overrides[api] = TestNetwork.Edited(change);
    }

    private void AssertFought(bool wins)
    {
        // Leaves the result open with its Confirm button showing, so the caller has to dismiss it.
        SkipReplay();
        Assert.Equal(Localization.Format(wins ? "fight_victory" : "fight_defeat"), Game.TextOf("Ribbon/Title"));
    }
}
