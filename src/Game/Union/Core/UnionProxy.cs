using static Game.Config.GameConstants;

namespace Game.Union;

/// <summary>The player's union as the server last described it, and the requests that change who is in it.</summary>
public sealed class UnionProxy : ArchiveStore<UnionProxy, RTSUnionData>
{
    private const int Refuse = 1;
    private const int Accept = 2;

    public UnionBaseInfo baseInfo { get; private set; } = new();

    public List<UnionRank> playerList { get; private set; } = [];

    public UnionRank? self { get; private set; }

    public bool ApplyForRed { get; private set; }

    public bool IsInUnion => baseInfo.Id != UnionBaseInfo.NoUnion;

    public bool IsOfficer => self?.Job is UnionJob.Leader or UnionJob.SecLeader;

    public long NoticeSecondsLeft => Math.Max(0, Data.ModifyNoticeStamps + UnionTableDatas.NoticeCD - TimeHelper.GetTimeStamp_UTC());

    public int RenamePrice => baseInfo.ModNameCnt > 0 ? UnionTableDatas.RenamePrice : 0;

    private static UIManager Views => UIManager.GetInstance();

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 35)]
    public void Init()
    {
        if (SystemManagement.IsSystemOpen(SystemIds.Union))
        {
            StartLogic();
        }
        else
        {
            SystemManagement.WhenOpen(SystemIds.Union, SingletonManager.UserScope, StartLogic);
        }
    }

    public override void ChangeUser() => (baseInfo, playerList, self, ApplyForRed) = (new UnionBaseInfo(), [], null, false);

    public bool May(UnionActionType action) => UnionTableDatas.May(self?.Job, action);

    public bool ShowRedPoint() => ApplyForRed || UnionBossProxy.GetInstance().RedPoint();

    public int GetJobCount() => playerList.Count(member => member.Job == UnionJob.SecLeader);

    /// <summary>Leads to the union's hall, or to the list of unions for a player who has none.</summary>
    public void Enter(Action? inHall = null) => UnionApi.Ask("getunioninfo", reply =>
    {
        Take(reply);
        BIEventHelper.SendUnionTap(IsInUnion ? baseInfo.Id : "0");
        if (IsInUnion)
        {
            OpenHall(inHall ?? OpenPopup_First);
            return;
        }

        // The server judges a union's level limit by the last upload.
        RTSManager.GetInstance().SaveToServer();
        RequestUnionListData(list => Views.Open<UIUnionAddView>(new UIUnionAddModel(list)));
    });

    /// <summary>Asks in the background; a rise of the union's level since the last answer is reported to analytics.</summary>
    public void ReqUnionInfo(Action<bool> callBack)
    {
        var known = baseInfo;
        UnionApi.Send(GameRequest.Silent, "getunioninfo", OnReply, () => callBack(false));

        void OnReply(UnionReply reply)
        {
            // Whoever has joined or left meanwhile knows more than this answer.
            if (reply.IsSuccess && baseInfo == known)
            {
                var hasRisen = IsInUnion && reply.unionInfo?.Lv > baseInfo.Lv;
                Take(reply);
                if (hasRisen)
                {
                    BIEventHelper.SendUnionInfoChange(this);
                }
            }

            callBack(reply.IsSuccess);
        }
    }

    public void ReqUnionPlayerList(Action? then = null) => UnionApi.Poll("getmemberunion", reply =>
    {
        if (reply.playerList.Count > 0)
        {
            (playerList, baseInfo.PeopleNumber) = (reply.playerList, reply.playerList.Count);
            self = playerList.Find(member => member.Uid == User.UserID) ?? self;
        }

        ApplyForRed &= IsOfficer;
        MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
        then?.Invoke();
    }, ("unionId", baseInfo.Id));

    public void RequestUnionListData(Action<List<UnionBaseInfo>> then) => UnionApi.Ask("listunion", reply => then(reply.unionList));

    public void ReqSearchUnion(string unionId, Action<UnionBaseInfo?> then) =>
        UnionApi.Ask("searchunion", reply => then(reply.unionInfo), ("unionId", unionId));

    public void ReqCreatUnion(string name, int iconId) => UnionApi.Ask("createunion", reply =>
    {
        Wallet.TrySpend(CURRENCY_TYPE_BLUE_DIAMOND, UnionTableDatas.CreatCost, CurrencyObtainPass.联盟);
        Arrive(reply);
        BIEventHelper.SendUnionSetup(baseInfo);
    }, ("name", name), ("icon", iconId));

    public void ReqQuickAddUnion() => UnionApi.Ask("autojoinunion", reply =>
    {
        Arrive(reply);
        BIEventHelper.SendUnionJoin(baseInfo, "3", User.UserID);
    });

    /// <summary>The callback runs only when the application has to wait for an officer.</summary>
    public void ReqApplyForUnion(string unionId, Action<UnionBaseInfo> onFiled) => UnionApi.Ask("joinunion", reply =>
    {
        if (reply.unionInfo is { } applied)
        {
            onFiled(applied);
            return;
        }

        UnionApi.Ask("getunioninfo", joined =>
        {
            Arrive(joined);
            BIEventHelper.SendUnionJoin(baseInfo, "1", User.UserID);
        });
    }, ("unionId", unionId));

    /// <summary>Nothing is paid, shown or timed until the server has taken the change.</summary>
    public void ReqUnionInfo_Setting(UnionSettingType type, object value, Action? then = null) => UnionApi.Ask("modunionnotice", reply =>
    {
        if (type == UnionSettingType.Name && RenamePrice > 0)
        {
            Wallet.TrySpend(CURRENCY_TYPE_BLUE_DIAMOND, RenamePrice, CurrencyObtainPass.联盟);
        }

        if (type == UnionSettingType.Notice)
        {
            Data.ModifyNoticeStamps = TimeHelper.GetTimeStamp_UTC();
        }

        Take(reply);
        BIEventHelper.SendUnionInfoChange(this);
        then?.Invoke();
    }, ("type", (int)type), ("modify", value));

    public void ReqUnionInfo_Appoint(string uid, UnionJob action, Action then) =>
        UnionApi.Ask(action == UnionJob.Quit ? "kickunionmember" : "unionappoint", _ =>
        {
            BIEventHelper.SendUnionManage(baseInfo.Id, uid, (int)action + 1);
            ReqUnionPlayerList();
            then();
        }, action == UnionJob.Quit ? [("target", uid)] : [("target", uid), ("Job", (int)action)]);

    public void RequestUnionApplyForList(int index, Action<UnionReply>? then = null) => UnionApi.Poll("getunionapply", reply =>
    {
        TakeApplications(reply);
        then?.Invoke(reply);
    }, ("applyId", baseInfo.Id), ("index", index));

    /// <summary>The callback gets the first page of the applications that are left.</summary>
    public void RequestUnionAgreeApplyFor(bool isAccepted, UnionRank applicant, Action<UnionReply> then) => UnionApi.Ask(
        "verifyunion",
        reply =>
        {
            TakeApplications(reply);
            then(reply);
            if (isAccepted)
            {
                BIEventHelper.SendUnionJoin(baseInfo, "2", applicant.Id);
                ChatProxy.GetInstance().SendUnionMsgNewMemberJoined(applicant);
                ReqUnionPlayerList();
            }
        },
        () => RequestUnionApplyForList(0, then),
        ("applyId", applicant.Id),
        ("decide", isAccepted ? Accept : Refuse));

    public void RequestUnionQuit() => UnionApi.Ask("unionexit", _ =>
    {
        BIEventHelper.SendUnionExit(this);
        Forget();
    });

    /// <summary>The player is in no union any more; its screens close.</summary>
    public void Forget()
    {
        ChangeUser();
        UnionBossProxy.GetInstance().ClearBossData();
        MSG_UNION_QUIT.Post();
    }

    /// <summary>A union and members to look at a screen with.</summary>
    public void ShowSample()
    {
        baseInfo = new UnionBaseInfo { Id = "1001", Name = "Big Feet Club", Icon = 1, Lv = 2, Exp = 1200, PeopleNumber = 2 };
        self = ServerRank.GetMyInfo<UnionRank>();
        var seen = TimeHelper.GetTimeStamp_UTC();
        playerList = [self, new UnionRank { Uid = "7", NickName = "Pebbles", Job = UnionJob.Member, LastTime = seen }];
    }

    private static void OpenPopup_First()
    {
        if (!Player.GetInstance().GetPlayerFlag_Daily(Player.PLAYER_DAILY_UNION_GIFT))
        {
            Player.GetInstance().SetPlayerFlag_Daily(Player.PLAYER_DAILY_UNION_GIFT, true);
            ShopSystem.GetInstance().OpenShopShlefPopupView(ShopSystem.PopupShelfID_Union);
        }
    }

    private void StartLogic()
    {
        Refresh();
        SingletonManager.UserScope.Every(UnionTableDatas.RefreshSeconds * TimeHelper.MillisecondsPerSecond, ShowRed);
    }

    private void Refresh() => ReqUnionInfo(_ =>
    {
        if (IsInUnion)
        {
            UnionBossProxy.GetInstance().ReqBossInfo();
            ReqUnionPlayerList(ShowRed);
        }
    });

    private void ShowRed()
    {
        if (IsOfficer && User.IsLoggedIn)
        {
            RequestUnionApplyForList(0);
        }
    }

    private void OpenHall(Action? then) => UnionBossProxy.GetInstance().AskBossInfo(() =>
    {
        Views.Close<UIUnionAddView>();
        Views.Open<UIUnionMainView>();
        ReqUnionPlayerList(ShowRed);
        then?.Invoke();
    });

    private void Arrive(UnionReply reply)
    {
        Take(reply);
        OpenHall(() => ChatProxy.GetInstance().SendUnionMsgNewMemberJoined(ServerRank.GetMyInfo()));
    }

    private void Take(UnionReply reply)
    {
        var union = reply.unionInfo ?? new UnionBaseInfo();
        if (IsInUnion && union.Id != baseInfo.Id)
        {
            Forget();
        }

        baseInfo = union;
        MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
    }

    private void TakeApplications(UnionReply reply)
    {
        ApplyForRed = reply.Count > 0;
        MSG_ACTIVITY_UNION_UPDATE_APPLYFORLIST.Post();
    }
}
