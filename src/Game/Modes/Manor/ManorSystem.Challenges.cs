namespace Game.Modes.Manor;

/// <content>The fights against the rivals on the challenge squares, which the server works out.</content>
public sealed partial class ManorSystem
{
    private bool _isAsked;

    /// <summary>What a rival's factors for a win and a loss multiply.</summary>
    public long Stake => (long)ManorHelper.GetAverageArriveOutput() * Period.PaidOdds;

    /// <summary>From the player's wish to fight until the fight begins or comes to nothing.</summary>
    public bool IsChallenging => _isAsked || UIManager.GetInstance().PanelIsOpen<UIStarryBaseChooseRoleView>();

    /// <summary>Opens the picker; leaving it without saving changes nothing.</summary>
    public static void OpenAttackingRolesSelectView(Action? onSaved = null, bool startsFight = false)
    {
        const int Places = ManorProxy.MaxRoleCount;
        var choice = new UIStarryBaseChooseRoleModel(eChooseRoleTAG.Manor_Attacking_Roles, Places, [.. Period.AttackRoleIDs], (_, chosen) =>
        {
            Period.SetAttackRoleIDs(chosen);
            onSaved?.Invoke();
        })
        {
            StartsFight = startsFight,
        };
        choice.ShowBattlePositionQuality = Places;
        UIManager.GetInstance().Open<UIStarryBaseChooseRoleView>(choice);
    }

    public void CheckChallengeTargetData()
    {
        if (Period.ChallengeTargetDatas.Count() < ChallengeTargetNum)
        {
            ManorNetWorkHelper.Request_matchmanor(reply => SeatRivals(reply.Result == ApiResult.Success ? reply.PlayerList : []));
        }
    }

    /// <summary>Fights the rival on the piece's square, once for each landing. Without a team the player chooses one first.</summary>
    public void Challenge(RTSManorItem square)
    {
        if (IsChallenging || !Period.CanActOn(square) || Period.GetChallengeTargetPlayerData(square.ChallengeTargetUID) is not { } target)
        {
            return;
        }

        if (Period.AttackRoleIDs.Count() == 0)
        {
            OpenAttackingRolesSelectView(() => RequestChallenge(square, target), startsFight: true);
            return;
        }

        RequestChallenge(square, target);
    }

    private static void SeatRivals(ManorPlayer[] players)
    {
        Period.UpdateChallengeTargetPlayerData(players);
        MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Post();
    }

    private void RequestChallenge(RTSManorItem square, RTSOtherPlayerData target)
    {
        var period = Period.ActivityID;
        _isAsked = true;
        ManorNetWorkHelper.Request_manorchallenge(
            target.Uid,
            reply =>
            {
                _isAsked = false;
                if (period == Period.ActivityID)
                {
                    Book(square, target, reply);
                }
            },
            () => _isAsked = false);
    }

    // Everything is booked before the replay, so that leaving in the middle of it changes nothing.
    private void Book(RTSManorItem square, RTSOtherPlayerData target, ManorChallenge_response reply)
    {
        if (reply is not { Result: ManorChallenge_response.Won or ManorChallenge_response.Lost, StoryReport: { } report })
        {
            UICommonTools.ShowNoAnswer();
            return;
        }

        const int Coin = GameConstants.CURRENCY_TYPE_MANOR_COIN;
        var isWon = reply.Result == ManorChallenge_response.Won;
        var award = (long)((isWon ? target.WinCoinNum : target.LoseCoinNum) * Stake);
        Period.Owe(Coin, award);
        Period.RemoveChallengeTarget(target, square.Cell());
        Period.SetAction();
        SeatRivals(reply.PlayerList);
        MSG_MANOR_CHALLENGE_ONCE_TIME.Post();
        if (isWon)
        {
            MSG_MANOR_CHALLENGE_SUCCESS.Post();
            BIEventHelper.SendManorMoneyEvent(BIEventEnum.eManorCoinObtainPass.ChallengeSuccess, award);
        }

        BIEventHelper.SendManorPVPEvent(isWon);
        var board = ManorMapSystem.GetInstance();
        Action? endTurn = board.IsBusy ? () => board.OnTriggerDone(square.StorageID) : null;
        if (UIManager.GetInstance().IsElsewhere)
        {
            // The answer comes too late to be shown. A player who has left is paid at the next visit, where it counts for the ranking.
            if (_isEntered)
            {
                ManorPurse.PayOwed();
            }

            endTurn?.Invoke();
            return;
        }

        board.HoldTurn();
        MSG_GAMESTATE_GOTO_STORY.Post(new GameStoryParameter(
            report, new ManorChallenge_PostBattleData(Period.ActivityID, square.Cell(), Coin, award, endTurn)));
    }
}
