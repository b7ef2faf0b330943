namespace Game.Modes.Lord;

// The requests that read and change who serves whom.
public sealed partial class LordProxy
{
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

    /// <summary>The feature's own words for a server that does not answer.</summary>
    internal static readonly GameRequest Masked = GameRequest.Masked with { FailureTip = NoAnswerTip };

    private const string NoAnswerTip = "网络连接失败提示信息";

    private static readonly GameRequest Plain = GameRequest.Plain with { FailureTip = NoAnswerTip };

    private (string, object) PowerField => ("power", Lineup.Power.ToFightData());

    /// <summary>The player's own relation is kept. A callback hears null after a failure, of which the player is told.</summary>
    public void ReqLordInfo(string uid, Action<LordSlaveInfo?>? callback = null)
    {
        var request = callback == null ? GameRequest.Silent : Plain;
        request.Post<LordSlaveInfo>("slavelist", OnRelation, () => callback?.Invoke(null), PowerField, ("playerId", uid));

        void OnRelation(LordSlaveInfo relation)
        {
            if (relation.Result is LordResult.NotTakingPart or LordResult.NoSuchPlayer)
            {
                UICommonTools.ShowTips(relation.Result == LordResult.NotTakingPart ? "奴隶界面key19" : "奴隶界面key20");
            }
            else if (relation.Result == ApiResult.Success && uid == User.UserID)
            {
                LordSlaveInfo = relation;
                MSG_LORD_REFRESH_ALL.Post();
            }

            callback?.Invoke(relation.Result == ApiResult.Success ? relation : null);
        }
    }

    /// <summary>Shows whom another player rules and serves.</summary>
    public void ShowRelation(string uid)
    {
        UIManager.GetInstance().OpenTopMask();
        ReqLordInfo(uid, relation =>
        {
            UIManager.GetInstance().CloseTopMask();
            if (relation != null)
            {
                UIManager.GetInstance().Open<UILordPlayerInfoView>(new UILordPlayerInfoModel(relation));
            }
        });
    }

    /// <param name="api">The list's request.</param>
    /// <param name="refreshType">0 for the list as it is, 1 for a free refresh and 2 for a paid one.</param>
    /// <param name="onList">Runs only when it has come.</param>
    public void ReqList(string api, int refreshType, Action<List<SlavePlayerInfo>> onList)
    {
        (string, object)[] refresh = [("refresh", refreshType > 0), ("refreshType", refreshType)];
        (refreshType > 0 ? Masked : Plain).Post<LordPlayerList>(
            api,
            reply =>
            {
                if (IsAccepted(reply.Result))
                {
                    onList(reply.LordInfo);
                }
            },
            api == "conquerablelist" ? [PowerField, .. refresh] : refresh);
    }

    public void ReqFree(string targetUid) => Masked.Post<LordHelp>(
        "lordpardon",
        reply =>
        {
            Mail.ResetReqLordMailTime();
            if (IsAccepted(reply.Result))
            {
                LordSlaveInfo?.SlaveInfo.RemoveAll(slave => slave.Uid == targetUid);
                MSG_LORD_REFRESH_SLAVELIST.Post();
            }
        },
        ("targetUid", targetUid));

    /// <summary>Both are 0 for a call without an offer.</summary>
    public void ReqHelp(int currency, int count, Action onSent) => Masked.Post<LordHelp>(
        "seekforhelp",
        reply =>
        {
            if (IsAccepted(reply.Result))
            {
                LordSlaveInfo?.SelfInfo.SendHelpTime = reply.RefreshTimeStamp;
                MSG_LORD_HELP_SUCCEED.Post();
                onSent();
            }
        },
        ("type", currency),
        ("coin", count));

    /// <summary>Hands gold to the lord; the callback hears whether the server answered, and whether it accepted.</summary>
    public static void ReqCollectGod(OperationData amount, Action<bool, bool> callback) => Masked.Post<LordHelp>(
        "lordturnin",
        reply => callback(true, reply.Result == ApiResult.Success),
        () => callback(false, false),
        ("coin", amount.ToFightData()));

    // Tells the player why not.
    internal static bool IsAccepted(int result)
    {
        if (result != ApiResult.Success)
        {
            var reason = RefusalKeys.GetValueOrDefault(result, "");
            UIManager.GetInstance().Open<UIInfoView>(new UIInfoModel { TitleKey = "奴隶界面key12", ContentKey = reason, BtnKey = "奴隶界面key13" });
        }

        return result == ApiResult.Success;
    }
}
