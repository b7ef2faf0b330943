/*
 * Keeps the challenge squares supplied with rivals and has the server work out the fights.
 * CheckChallengeTargetData asks for rivals when too few are known, and
 * UpdateChallengeTargetPlayerData seats them. Fight makes sure of a team and sends the request;
 * Book turns the answer into an owed award, a freed square, new rivals and a replay. Rivals and
 * team are kept in the current period, which may change while a request is under way.
 */
namespace Game.Modes.Manor;

/// <summary>The rivals on the challenge squares, the attacking team, and the fights that the server works out.</summary>
public static class ManorChallenges
{
    public const int ChallengeTargetNum = 4;

    /// <summary>What a rival's factors for a win and a loss multiply.</summary>
    public static long Stake => (long)ManorHelper.GetAverageArriveOutput() * ManorDice.GetInstance().PaidOdds;

    private static RTSManor Period => ManorProxy.Period;

    private static FightData Power => Player.GetInstance().GetNowPVPFightingCapacity();

    public static void CheckChallengeTargetData()
    {
        if (Period.ChallengeTargetDatas.Count() < ChallengeTargetNum)
        {
            GameRequest.Plain.Post<ManorMatch_response>("matchmanor", OnMatch, ("fightData", Power));
        }
    }

    /// <summary>Opens the picker; leaving it without saving changes nothing.</summary>
    public static void ChooseTeam(Action? onSaved, string rulesKey = "")
    {
        var places = PvpLineup.MaxRoleCount;
        // The picker gets a copy of the team, so choosing in it leaves the stored list alone until
        // the callback runs.
        var choice = new UIStarryBaseChooseRoleModel(eChooseRoleTAG.Manor_Attacking_Roles, places, [.. Period.BattleRoleIDs], (_, chosen) =>
        {
            // The stored list is refilled before onSaved is called, because Fight reads the team
            // from there.
            Period.BattleRoleIDs.Clear();
            chosen.ForEach(Period.BattleRoleIDs.Add);
            onSaved?.Invoke();
        });
        (choice.ShowBattlePositionQuality, choice.ContentStr) = (places, rulesKey);
        UIManager.GetInstance().Open<UIStarryBaseChooseRoleView>(choice);
    }

    public static void Fight(RTSManorItem square)
    {
        if (Period.BattleRoleIDs.Count() == 0)
        {
            // Saving a team starts the fight over, this time past the check; leaving the picker
            // sends no request.
            ChooseTeam(() => Fight(square));
            return;
        }

        var request = new ManorChallenge_request
        {
            TargetUid = square.ChallengeTargetUID,
            FightData = Power,
            RoleDatas_attack = NetWorksPlayerDataHelper.GetRoleItemDatas(Period.BattleRoleIDs),
            StoryFight = NetWorksPlayerDataHelper.GetPlayerFightInfo(),
            StoryPlayerInfo = NetWorksPlayerDataHelper.GetPlayerInfo(Period.BattleRoleIDs),
        };
        // Remembered for the answer: if another period is current by then, the square belongs to
        // the old board and the reply is dropped.
        var period = Period;
        GameRequest.Masked.Post<ManorChallenge_response>("manorchallenge", reply =>
        {
            if (period == Period)
            {
                Book(square, reply);
            }
        }, ("request", request));
    }

    /// <summary>Seats each new rival on a free challenge square, while there is room.</summary>
    public static void UpdateChallengeTargetPlayerData(IEnumerable<ManorPlayer> players)
    {
        var targets = Period.ChallengeTargetDatas;
        // ExceptBy leaves out the known rivals and also repeats within the reply, so nobody is
        // added twice.
        var strangers = players.ExceptBy(targets.Select(known => known.Uid), player => player.Uid);
        // With three rivals known, one more is taken; with four or more, none. ToList finishes the
        // query before the loop adds to the list that it reads.
        foreach (var player in strangers.Take(ChallengeTargetNum - targets.Count()).ToList())
        {
            targets.Add(RTSOtherPlayerData.Of(player));
            // Looked up anew for each rival, because the pass before has taken a square. If none
            // is free, the null check skips the seating.
            var free = Period.ItemsOf(ManorItemLogicType.Challenge).FirstOrDefault(item => item.ChallengeTargetUID == "");
            free?.ChallengeTargetUID = player.Uid;
        }

        // Posted even when nobody was added, since Book calls this after it has emptied a square.
        MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Post();
    }

    private static void OnMatch(ManorMatch_response reply)
    {
        // A failed match changes nothing; the count stays short, so the next
        // CheckChallengeTargetData asks again.
        if (reply.Result == ApiResult.Success)
        {
            UpdateChallengeTargetPlayerData(reply.PlayerList);
        }
    }

    // Everything is booked before the replay, so that leaving in the middle of it changes nothing.
    private static void Book(RTSManorItem square, ManorChallenge_response reply)
    {
        // Checked before anything is changed, so an unusable answer leaves the rival and the
        // square as they were.
        if (reply is not { Result: ManorChallenge_response.Won or ManorChallenge_response.Lost, StoryReport: { } report }
            || Period.TargetOf(square) is not { } target)
        {
            UICommonTools.ShowNoAnswer();
            return;
        }

        var isWon = reply.Result == ManorChallenge_response.Won;
        // A loss uses the same formula with its own factor. An average output of 200 at paid odds
        // of 3 makes a stake of 600, and a factor of 0.5 gives 300; the cast drops fractions.
        var award = (long)((isWon ? target.WinCoinNum : target.LoseCoinNum) * Stake);
        ManorPurse.Owe(GameConstants.CURRENCY_TYPE_MANOR_COIN, award);
        // The beaten or victorious rival has to go before the new ones are seated: the list must
        // be below four and the square free for a newcomer to fit in.
        Period.ChallengeTargetDatas.Remove(target);
        (square.ChallengeTargetUID, Period.IsAction) = ("", true);
        UpdateChallengeTargetPlayerData(reply.PlayerList);
        MSG_MANOR_CHALLENGE_ONCE_TIME.Post();
        if (isWon)
        {
            MSG_MANOR_CHALLENGE_SUCCESS.Post();
            BIEventHelper.SendManorMoneyEvent(BIEventEnum.eManorCoinObtainPass.ChallengeSuccess, award);
        }

        BIEventHelper.SendManorPVPEvent(isWon);
        MSG_GAMESTATE_GOTO_STORY.Post(new GameStoryParameter(report, new ManorChallenge_PostBattleData(Period.ActivityID, award)));
    }
}
