namespace Game.Modes.Arena;

/// <summary>Challenges and revenges: the request, what the answer costs and earns, and the hand-over to the replay.</summary>
public static class ArenaFights
{
    private const string NoAnswerTip = "竞技场系统飘字101";

    /// <summary>The arena's own words for a server that does not answer.</summary>
    public static readonly GameRequest Deed = GameRequest.Deed with { FailureTip = NoAnswerTip };

    public static readonly GameRequest Look = GameRequest.Look with { FailureTip = NoAnswerTip };

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    /// <param name="rival">Whom to challenge.</param>
    /// <param name="enableButtons">Told false when the request goes out, and true when it is over.</param>
    public static void OnClickAttack(UIArenaPlayerModel rival, Action<bool>? enableButtons = null)
    {
        if (Arena.Data.FirstLogin)
        {
            Arena.Data.FirstLogin = false;
            UIManager.GetInstance().Open<UIArenaChooseRoleView>();
            return;
        }

        Fight(Arena.Challenge, ("targetUid", rival.id), ArenaFromType.Challenge, null, enableButtons);
        Arena.RefreshTimes();
    }

    /// <param name="attack">What is to be avenged.</param>
    /// <param name="index">Its position in the last list that the server sent, which changes with every new attack.</param>
    public static void Avenge(UIArenaPlayerModel attack, int index) =>
        Fight(Arena.Revenge, ("index", $"{index}"), ArenaFromType.Message, () => attack.isAvengeSuccess = true, null);

    // Everything is booked before the replay, so that leaving in the middle of it changes nothing.
    internal static UIArenaResultModel Book(StoryReport report, ArenaFromType from)
    {
        report.CheckNull();
        Arena.me?.score = report.Score1 + report.ScoreChange1;
        MSG_TASK_ARENA_CHALLENGE_ONCE_TIME.Post();
        if (report.Success)
        {
            SystemManagement.Report(SystemConditionType.PVP_WIN, ++Arena.Data.SuccessCount);
            MSG_TASK_ARENA_CHALLENGE_AND_WIN.Post();
        }

        var passPoints = 0;
        if (Arena.CheckAddPassTimes())
        {
            passPoints = ArenaProxy.AddPassPoint(report.Success);
            Arena.Data.PassPointTimes += ArenaPassSystem.IsOffered ? 1 : 0;
        }

        var (isAttack, outcome) = (from == ArenaFromType.Challenge, report.Success ? "1" : "2");
        BIEventHelper.SendArenaEvent(arena_attack: isAttack ? outcome : "0", arena_revenge: isAttack ? "0" : outcome);
        return new UIArenaResultModel(report, from, ArenaPassSystem.IsOffered ? passPoints : 0);
    }

    private static void Fight(
        KeptDeed<StoryReport> kind, (string Name, object Value) target, ArenaFromType from, Action? onWon, Action<bool>? enableButtons)
    {
        if (ArenaProxy.PvpArenaIsClose().IsClosed)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        if (!ArenaProxy.ShowChallengeRedPoint())
        {
            Arena.OfferTickets();
            return;
        }

        enableButtons?.Invoke(false);
        Arena.ConfirmExistRole();
        var team = PlayerInfo.GetMyInfo(Arena.GetRoleIds());
        kind.Post(Deed, (ArenaProxy.Ticket, 1), OnReply, () => enableButtons?.Invoke(true), target, ("playerInfo", team));

        void OnReply(StoryReport report)
        {
            enableButtons?.Invoke(true);
            if (report.Success)
            {
                onWon?.Invoke();
            }

            Book(report, from).Watch();
        }
    }
}
