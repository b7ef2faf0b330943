namespace Game.Modes.Arena;

/// <summary>Challenges and revenges: the request, what the answer costs and earns, and the hand-over to the replay.</summary>
public static class ArenaFights
{
    private const string NoAnswerTip = "竞技场系统飘字101";

    /// <summary>The arena's own words for a server that does not answer.</summary>
    public static readonly GameRequest Plain = GameRequest.Plain with { FailureTip = NoAnswerTip };

    private static readonly GameRequest Masked = GameRequest.Masked with { FailureTip = NoAnswerTip };

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    public static void Challenge(string targetUid)
    {
        if (Arena.Data.FirstLogin)
        {
            Arena.Data.FirstLogin = false;
            Arena.ChooseRoles();
            return;
        }

        Fight("pvpfight", ("targetUid", targetUid), ArenaFromType.Challenge);
        Arena.RefreshTimes();
    }

    /// <param name="index">The record's position in the last list that the server sent.</param>
    public static void Avenge(int index) => Fight("pvprevenge", ("index", $"{index}"), ArenaFromType.Message);

    private static void Fight(string api, (string, object) target, ArenaFromType from)
    {
        if (ArenaProxy.PvpArenaIsClose().IsClosed)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        if (!ArenaProxy.HasTicket)
        {
            Arena.OfferTickets();
            return;
        }

        Masked.Post<StoryReport>(api, report => Book(report, from), target, ("playerInfo", PlayerInfo.GetMyInfo(Arena.Lineup.RoleIds)));
    }

    // Everything is booked before the replay, so that leaving in the middle of it changes nothing.
    private static void Book(StoryReport report, ArenaFromType from)
    {
        Arena.me?.Score = report.Score1 + report.ScoreChange1;
        CoinProxy.GetInstance().TrySpend(ArenaProxy.Ticket, 1, CurrencyObtainPass.竞技场);
        MSG_TASK_ARENA_CHALLENGE_ONCE_TIME.Post();
        if (report.Success)
        {
            SystemManagement.Report(SystemConditionType.PVP_WIN, ++Arena.Data.SuccessCount);
            MSG_TASK_ARENA_CHALLENGE_AND_WIN.Post();
        }

        var passPoints = ArenaPassSystem.GetInstance().AddPassPoint(report.Success);
        var (isAttack, outcome) = (from == ArenaFromType.Challenge, report.Success ? "1" : "2");
        BIEventHelper.SendArenaEvent(arena_attack: isAttack ? outcome : "0", arena_revenge: isAttack ? "0" : outcome);
        new UIArenaResultModel(report, from, passPoints).Watch();
    }
}
