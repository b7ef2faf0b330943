namespace Game.Modes.Lord;

// The requests that read and change who serves whom.
public sealed partial class LordProxy
{
    private const int AsItIs = 0;
    private const int Free = 1;
    private const int Paid = 2;

    private const string NoAnswerTip = "网络连接失败提示信息";

    private static readonly Dictionary<int, string> RefusalKeys = new()
    {
        [LordResult.TargetGone] = "奴隶界面key7",
        [LordResult.Protected] = "奴隶界面key8",
        [LordResult.AlreadyYours] = "奴隶界面key9",
        [LordResult.TooManySlaves] = "奴隶界面key10",
        [LordResult.NotYourLord] = "奴隶界面key11",
        [LordResult.NotYourSlave] = "奴隶界面key40",
        [LordResult.AskedAlready] = "奴隶界面key27",
        [LordResult.NeedsNoHelp] = "奴隶界面key28",
        [LordResult.YourOwnLord] = "奴隶界面key36",
    };

    // With the feature's own words for a server that does not answer.
    private static readonly GameRequest Deed = GameRequest.Deed with { FailureTip = NoAnswerTip };
    private static readonly GameRequest Look = GameRequest.MaskedLook with { FailureTip = NoAnswerTip };

    // For an answer that the feature words by itself.
    private static readonly GameRequest QuietLook = GameRequest.MaskedLook with { FailureTip = "" };

    private readonly KeptDeed<LordHelp> _call =
        new("seekforhelp") { IsDone = reply => reply.Result == ApiResult.Success, Pass = CurrencyObtainPass.领主, IsShownLate = true };

    private readonly KeptDeed<LordPlayerList> _renewal = new("conquerablelist")
    {
        IsDone = reply => reply.Result == ApiResult.Success,
        Pass = CurrencyObtainPass.领主,
        BookLate = static reply => GetInstance().TakeRenewed(reply),
    };

    private bool _needRefreshHelpList;

    private (string, object) PowerField => ("power", TeamPower.ToFightData());

    /// <summary>Hands gold to the lord; the callback hears whether the server answered, and whether it accepted.</summary>
    /// <param name="pile">What it is a share of, for which the lord gets one only once.</param>
    public static void ReqCollectGod(OperationData amount, string pile, Action<bool, bool> callback) => Deed.Post<LordTurninResponse>(
        "lordturnin",
        reply => callback(true, reply.Result == ApiResult.Success),
        () => callback(false, false),
        ("coin", amount.ToFightData()),
        ("key", pile));

    /// <summary>
    /// Asks whom a player serves and rules; the player's own relation is kept. The callback hears whether it came, and the reply of a
    /// server that refused for no reason known.
    /// </summary>
    public void ReqLordInfo(string uid, Action<bool, LordSlaveInfo?>? callback = null) =>
        ReqLordInfo(GameRequest.Poll, uid, callback);

    /// <summary>Shows whom another player rules and serves.</summary>
    /// <param name="row">How the list or profile that was tapped shows them.</param>
    public void ShowRelation(ServerRank row) => ReqLordInfo(QuietLook, row.Uid ?? "", (isKnown, relation) =>
    {
        if (isKnown)
        {
            // The list may be older than the power that the server has just told.
            var power = relation!.SelfInfo.FightPower;
            relation.FixData_Other(row);
            relation.SelfInfo.FightPower = power.IsZero ? relation.SelfInfo.FightPower : power;
            UIManager.GetInstance().Open<UILordPlayerInfoView>(new UILordPlayerInfoModel(row, relation));
        }
    });

    /// <summary>Asks for the player's own relation behind the mask, and opens the feature's home with it.</summary>
    public void Enter(Action onEntered) => ReqLordInfo(QuietLook, User.UserID, (isKnown, _) =>
    {
        if (isKnown)
        {
            UIManager.GetInstance().Open<UILordMainView>();
            onEntered();
        }
        else
        {
            UICommonTools.ShowTips(NoAnswerTip);
        }
    });

    /// <summary>Opens the list of players to conquer once it has come.</summary>
    public void OnGetSlave() => ReqAttackList(Look, static players =>
        UIManager.GetInstance().Open<UILordPlayerListView>(new UILordPlayerListModel(players)));

    /// <summary>Opens the list of calls for help once it has come.</summary>
    public void OnClickHelp() => ReqHelpList(_needRefreshHelpList ? Deed : Look, _needRefreshHelpList, AsItIs, static players =>
        UIManager.GetInstance().Open<UILordHelpListView>(new UILordPlayerListModel(players)));

    /// <summary>Asks for other players to conquer. Once no free refresh is left they are paid for, when they are there.</summary>
    public void RenewAttackList(Action<List<SlavePlayerInfo>>? onList = null)
    {
        var isFree = GetAttackFreeRefreshInfo().Left > 0;
        _renewal.Post(
            Deed,
            isFree ? default : GetAttackRefreshCost(),
            reply =>
            {
                if (IsAccepted(reply.Result))
                {
                    TakeRenewed(reply);
                    onList?.Invoke(reply.LordInfo);
                }
            },
            null,
            [PowerField, .. ListFields(refresh: true, isFree ? Free : Paid)]);
    }

    /// <param name="refreshType">1 for a free refresh.</param>
    /// <param name="onList">Runs only when the list has come.</param>
    public void ReqHelpList(bool refresh, int refreshType, Action<List<SlavePlayerInfo>> onList) =>
        ReqHelpList(refresh ? Deed : Look, refresh, refreshType, onList);

    public void ReqFree(string targetUid) => Deed.Post<LordHelp>(
        "lordpardon",
        reply =>
        {
            ResetReqLordMailTime();
            if (IsAccepted(reply.Result))
            {
                OnDeleteSlave(targetUid);
            }
            else
            {
                ReqLordInfo(User.UserID);
            }
        },
        () => ReqLordInfo(User.UserID),
        ("targetUid", targetUid));

    /// <summary>Calls for help. Both are 0 for a call without an offer; an offer is taken from the wallet once the call is out.</summary>
    public void ReqHelp(int currency, int count, Action onSent) => _call.Post(
        Deed,
        (currency, count),
        reply =>
        {
            if (IsAccepted(reply.Result))
            {
                LordSlaveInfo?.SelfInfo.SendHelpTime = reply.RefreshTimeStamp;
                MSG_LORD_HELP_SUCCEED.Post();
                onSent();
                return;
            }

            ReqLordInfo(User.UserID);
        },
        () => ReqLordInfo(User.UserID),
        ("type", currency),
        ("coin", count));

    // Tells the player why not.
    private static bool IsAccepted(int result)
    {
        if (result != ApiResult.Success)
        {
            var reason = RefusalKeys.GetValueOrDefault(result, "");
            UIManager.GetInstance().Open<UIInfoView>(new UIInfoModel { TitleKey = "奴隶界面key12", ContentKey = reason, BtnKey = "奴隶界面key13" });
        }

        return result == ApiResult.Success;
    }

    private static (string, object)[] ListFields(bool refresh, int refreshType) => [("refresh", refresh), ("refreshType", refreshType)];

    private void ReqLordInfo(GameRequest request, string uid, Action<bool, LordSlaveInfo?>? callback) => request.Post<LordSlaveInfo>(
        "slavelist",
        reply =>
        {
            switch (reply.Result)
            {
                case ApiResult.Success:
                    Take(uid, reply);
                    callback?.Invoke(true, reply);
                    break;
                case LordResult.NotTakingPart or LordResult.NoSuchPlayer:
                    UICommonTools.ShowTips(reply.Result == LordResult.NotTakingPart ? "奴隶界面key19" : "奴隶界面key20");
                    callback?.Invoke(false, null);
                    break;
                default:
                    Log.Error($"Request /slavelist {reply.Result}");
                    callback?.Invoke(false, reply);
                    break;
            }
        },
        () => callback?.Invoke(false, null),
        PowerField,
        ("playerId", uid));

    private void Take(string uid, LordSlaveInfo relation)
    {
        if (uid != User.UserID)
        {
            return;
        }

        LordSlaveInfo = relation;
        relation.FixData_My();
        MSG_LORD_REFRESH_ALL.Post();
    }

    private void TakeRenewed(LordPlayerList reply)
    {
        AddAttackRefreshCount();
        MSG_LORD_REFRESH_ATTACKLIST.Post(reply.LordInfo);
    }

    private void ReqAttackList(GameRequest request, Action<List<SlavePlayerInfo>>? onList) =>
        request.Post<LordPlayerList>(
            "conquerablelist",
            reply =>
            {
                if (IsAccepted(reply.Result))
                {
                    onList?.Invoke(reply.LordInfo);
                    MSG_LORD_REFRESH_ATTACKLIST.Post(reply.LordInfo);
                }
            },
            [PowerField, .. ListFields(refresh: false, AsItIs)]);

    private void ReqHelpList(GameRequest request, bool refresh, int refreshType, Action<List<SlavePlayerInfo>>? onList) =>
        request.Post<LordPlayerList>(
            "seekhelplist",
            reply =>
            {
                if (reply.Result != ApiResult.Success)
                {
                    Log.Error($"Request /seekhelplist {reply.Result}");
                    return;
                }

                _needRefreshHelpList = reply.LordInfo.Count == 0;
                onList?.Invoke(reply.LordInfo);
                MSG_LORD_REFRESH_HELPLIST.Post(reply.LordInfo);
            },
            ListFields(refresh, refreshType));
}
