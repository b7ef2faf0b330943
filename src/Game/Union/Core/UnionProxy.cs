namespace Game.Union;

/// <summary>The player's union as the server last described it, and the requests that change who is in it.</summary>
public sealed class UnionProxy : ArchiveStore<UnionProxy, RTSUnionData>
{
    private const int Refuse = 1;
    private const int Accept = 2;

    private static readonly UnionBaseInfo Unknown = new();

    private UnionNaming _naming = new();
    private IDisposable? _refresh;

    /// <summary>Null until the feature has opened.</summary>
    public UnionInfo? unionInfo { get; private set; }

    public UnionBaseInfo baseInfo => unionInfo?.baseInfo ?? Unknown;

    public List<UnionRank> playerList => unionInfo?.playerList ?? [];

    /// <summary>The player's own row of the members.</summary>
    public UnionRank? self { get; private set; }

    public bool ApplyForRed { get; private set; }

    public bool IsInUnion => baseInfo.Id is not ("" or UnionBaseInfo.NoUnion);

    /// <summary>The id that analytics name.</summary>
    public string ReportedID => IsInUnion ? baseInfo.Id : "0";

    public bool IsOfficer => self?.Job is UnionJob.Leader or UnionJob.SecLeader;

    /// <summary>Until the player may write another notice; 0 or less when they may.</summary>
    public long NoticeSecondsLeft => WrongClock.HasMade(Data.ModifyNoticeStamps)
        ? 0
        : Data.ModifyNoticeStamps + UnionTableDatas.NoticeCD - TimeHelper.GetTimeStamp_UTC();

    public int RenamePrice => baseInfo.ModNameCnt > 0 ? UnionTableDatas.RenamePrice : 0;

    private static UIManager Views => UIManager.GetInstance();

    private static UnionBossProxy Bosses => UnionBossProxy.GetInstance();

    private static ChatProxy Chat => ChatProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 35)]
    public void Init() => SystemManagement.WhenOpen(SystemIds.Union, SingletonManager.UserScope, StartLogic);

    public override void ChangeUser() => (unionInfo, self, ApplyForRed, _naming) = (null, null, false, new());

    public bool May(UnionActionType action) => UnionTableDatas.May(self?.Job, action);

    public bool ShowRedPoint() => ApplyForRed || Bosses.RedPoint();

    /// <summary>The number of vice leaders.</summary>
    public int GetJobCount() => playerList.Count(member => member.Job == UnionJob.SecLeader);

    /// <summary>Leads to the union's hall, or to the list of unions for a player who has none.</summary>
    public void Enter(Action? inHall = null) => ReqUnionInfo(UnionApi.Masked, info =>
    {
        if (info == null)
        {
            return;
        }

        BIEventHelper.SendUnionTap();
        if (IsInUnion)
        {
            Bosses.AskBossInfo(() =>
            {
                Views.Open<UIUnionMainView>();
                (inHall ?? OpenPopup_First)();
            });
            return;
        }

        // The server judges a union's level limit by the last upload.
        RTSManager.GetInstance().SaveToServer();
        RequestUnionListData(list => Views.Open<UIUnionAddView>(new UIUnionAddModel(list)));
    });

    /// <summary>The callback gets null when the server has not told.</summary>
    /// <param name="upLv">Whether a rise of the union's level since the last answer is reported to analytics.</param>
    public void ReqUnionInfo(GameRequest how, Action<UnionInfo?> callBack, bool upLv = false)
    {
        var known = unionInfo?.baseInfo;
        UnionApi.Send<GetUnionInfo>(how, "getunioninfo", reply =>
        {
            // Whoever has joined or left meanwhile knows more than this answer.
            if (known == unionInfo?.baseInfo)
            {
                if (upLv && baseInfo.Lv < reply.unionInfo?.Lv)
                {
                    BIEventHelper.SendUnionInfoChange(this, reply.unionInfo.Lv);
                }

                Take(reply.unionInfo);
            }

            callBack(unionInfo);
        }, () => callBack(null));
    }

    /// <summary>The callback hears whether the members are known now.</summary>
    public void ReqUnionPlayerList(GameRequest how, Action<bool>? callBack = null) => UnionApi.Send<GetUnionPlayerListInfo>(
        how,
        "getmemberunion",
        reply =>
        {
            if (unionInfo != null && reply.playerList.Count > 0)
            {
                self = reply.playerList.Find(member => member.Uid == User.UserID) ?? self;
                (unionInfo.playerList, baseInfo.PeopleNumber) = (reply.playerList, reply.playerList.Count);
            }

            ApplyForRed &= IsOfficer;
            callBack?.Invoke(true);
        },
        () => callBack?.Invoke(false),
        ("unionId", baseInfo.Id));

    public void RequestUnionListData(Action<UnionListInfo> callBack) => UnionApi.Ask("listunion", callBack);

    public void ReqSearchUnion(string unionId, Action<UnionBaseInfo?> callBack) =>
        UnionApi.Ask<GetUnionInfo>("searchunion", reply => callBack(reply.unionInfo), ("unionId", unionId));

    public void ReqCreatUnion(string name, int iconId)
    {
        _naming.Owe(UnionTableDatas.CreatCost, name, earlierNames: -1);
        UnionApi.Send<GetUnionInfo>(UnionApi.Masked, "createunion", reply =>
        {
            _naming.Price.Pay();
            Arrive(reply.unionInfo);
            BIEventHelper.SendUnionSetup(baseInfo);
        }, () => AskWhetherNamed(info =>
        {
            if (info != null && IsInUnion)
            {
                Arrive(baseInfo);
            }
        }), ("name", name), ("icon", iconId));
    }

    public void ReqQuickAddUnion() => UnionApi.Ask<GetUnionInfo>("autojoinunion", reply =>
    {
        Arrive(reply.unionInfo);
        BIEventHelper.SendUnionJoin(baseInfo, "3", User.UserID);
    });

    /// <summary>The callback runs only when the application has to wait for an officer.</summary>
    public void ReqApplyForUnion(string unionId, Action<UnionBaseInfo> onFiled) => UnionApi.Ask<GetUnionInfo>("joinunion", reply =>
    {
        if (reply.unionInfo is { } applied)
        {
            onFiled(applied);
            return;
        }

        UnionApi.Send<GetUnionInfo>(GameRequest.Silent, "getunioninfo", joined =>
        {
            Arrive(joined.unionInfo);
            BIEventHelper.SendUnionJoin(baseInfo, "1", User.UserID);
        }, null);
    }, ("unionId", unionId));

    public void SetName(string name)
    {
        _naming.Owe(RenamePrice, name, baseInfo.ModNameCnt);
        ReqUnionInfo_Setting(UnionSettingType.Name, name, _naming.Price.Pay, UnionApi.Masked, () => AskWhetherNamed(static _ => { }));
    }

    public void SetIcon(int flagId) => ReqUnionInfo_Setting(UnionSettingType.Icon, flagId);

    public void SetNotice(string text) => ReqUnionInfo_Setting(
        UnionSettingType.Notice, text, () => Data.ModifyNoticeStamps = TimeHelper.GetTimeStamp_UTC());

    public void SetCondition(int levelCondition) => ReqUnionInfo_Setting(UnionSettingType.Condition, levelCondition);

    public void SetAddCondition(int mode) => ReqUnionInfo_Setting(UnionSettingType.Add, mode);

    public void ReqUnionInfo_Appoint(string uid, UnionJob action, Action callBack) =>
        UnionApi.Ask(action == UnionJob.Quit ? "kickunionmember" : "unionappoint", _ =>
        {
            callBack();
            BIEventHelper.SendUnionManage(baseInfo.Id, uid, (int)action + 1);
        }, action == UnionJob.Quit ? [("target", uid)] : [("target", uid), ("Job", (int)action)]);

    public void RequestUnionApplyForList(
        GameRequest how, int index, Action<UnionApplyForListInfo>? callBack = null, Action? onFailure = null) =>
        UnionApi.Send<UnionApplyForListInfo>(how, "getunionapply", reply =>
        {
            ApplyForRed = reply.applyList.Count > 0;
            MSG_ACTIVITY_UNION_UPDATE_APPLYFORLIST.Post();
            callBack?.Invoke(reply);
        }, onFailure, ("applyId", baseInfo.Id), ("index", index));

    /// <summary>The callback gets the first page of those that are left, also when the server has refused the decision.</summary>
    public void RequestUnionAgreeApplyFor(bool isAccepted, UnionApplyForRank applicant, Action<UnionApplyForListInfo> callBack) =>
        UnionApi.Masked.Post<UnionApplyForListInfo>("verifyunion", reply =>
        {
            ApplyForRed = reply.Count > 0;
            callBack(reply);
            if (!reply.IsSuccess)
            {
                UnionApi.ShowRefusal(reply.Result);
                return;
            }

            MSG_ACTIVITY_UNION_UPDATE_APPLYFORLIST.Post();
            if (isAccepted)
            {
                BIEventHelper.SendUnionJoin(baseInfo, "2", applicant.Id);
                Chat.SendUnionMsgNewMemberJoined(applicant);
            }
        }, ("applyId", applicant.Id), ("decide", isAccepted ? Accept : Refuse));

    /// <summary>Leaves; when the leader does, the union is no more.</summary>
    public void RequestUnionQuit() => UnionApi.Ask("unionexit", _ =>
    {
        BIEventHelper.SendUnionExit(this);
        Forget();
    });

    /// <summary>The player is in no union any more; its screens close.</summary>
    public void Forget()
    {
        unionInfo?.baseInfo = new UnionBaseInfo { Id = UnionBaseInfo.NoUnion };
        unionInfo?.playerList = [];
        (self, ApplyForRed) = (null, false);
        Bosses.ClearBossData();
        MSG_UNION_QUIT.Post();
    }

    /// <summary>A union and members to look at a screen with.</summary>
    public void ShowSample()
    {
        self = ServerRank.GetMyInfo<UnionRank>();
        self.LastTime = TimeHelper.GetTimeStamp_UTC();
        unionInfo = new UnionInfo
        {
            baseInfo = new UnionBaseInfo { Id = "1001", Name = "Big Feet Club", Icon = 1, Lv = 2, Exp = 1200, PeopleNumber = 2 },
            playerList = [self, new UnionRank { Uid = "7", NickName = "Pebbles", Job = UnionJob.Member, LastTime = self.LastTime }],
        };
    }

    /// <summary>The gift shelf; buying from it may have changed how the union stands with its bosses.</summary>
    public bool OpenGiftShelf() => ShopSystem.GetInstance().OpenShopShlefPopupView(
        ShopSystem.PopupShelfID_Union, onPurchasedDone: (_, _) => Bosses.ReqBossInfo());

    private void AskWhetherNamed(Action<UnionInfo?> callBack)
    {
        _naming.Price.MissAnswer();
        ReqUnionInfo(GameRequest.Silent, callBack);
    }

    private void OpenPopup_First()
    {
        if (!Player.GetInstance().GetPlayerFlag_Daily(Player.PLAYER_DAILY_UNION_GIFT))
        {
            Player.GetInstance().SetPlayerFlag_Daily(Player.PLAYER_DAILY_UNION_GIFT, true);
            OpenGiftShelf();
        }
    }

    private void StartLogic()
    {
        unionInfo = new UnionInfo();
        Bosses.Init();
        ReqMembership(StartRefreshing);
    }

    /// <summary>Asks in the background for the union, and for the player's own job in it.</summary>
    private void ReqMembership(Action onKnown) => ReqUnionInfo(GameRequest.Silent, info =>
    {
        if (info != null && IsInUnion)
        {
            ReqUnionPlayerList(GameRequest.Silent, isKnown =>
            {
                if (isKnown)
                {
                    onKnown();
                }
            });
        }
        else if (info != null)
        {
            onKnown();
        }
    });

    private void StartRefreshing()
    {
        _refresh?.Dispose();
        _refresh = SingletonManager.UserScope.Every(UnionTableDatas.RefreshSeconds * TimeHelper.MillisecondsPerSecond, ShowRed);
        ShowRed();
    }

    private void ShowRed()
    {
        if (IsOfficer && User.IsLoggedIn)
        {
            // Whoever is refused has lost the office or the union meanwhile.
            RequestUnionApplyForList(GameRequest.Silent, 0, onFailure: () => ReqMembership(() => MSG_ACTIVITY_UNION_UPDATE_INFO.Post()));
        }
    }

    /// <summary>Nothing is paid, shown or timed until the server has taken the change.</summary>
    private void ReqUnionInfo_Setting(
        UnionSettingType type, object value, Action? onTaken = null, GameRequest? how = null, Action? onFailure = null) =>
        UnionApi.Send<GetUnionInfo>(how ?? GameRequest.Silent, "modunionnotice", reply =>
        {
            onTaken?.Invoke();
            Take(reply.unionInfo);
            BIEventHelper.SendUnionInfoChange(this, baseInfo.Lv);
        }, onFailure, ("type", (int)type), ("modify", value));

    private void Arrive(UnionBaseInfo? union)
    {
        Take(union);
        Views.Close<UIUnionAddView>();
        Views.Open<UIUnionMainView>();
        ReqUnionPlayerList(GameRequest.Silent, _ =>
        {
            MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
            Chat.SendUnionMsgNewMemberJoined(ServerRank.GetMyInfo());
        });
    }

    private void Take(UnionBaseInfo? union)
    {
        union ??= new UnionBaseInfo { Id = UnionBaseInfo.NoUnion };
        _naming.Settle(union);
        if (IsInUnion && union.Id != baseInfo.Id)
        {
            Forget();
        }

        unionInfo ??= new UnionInfo();
        unionInfo.baseInfo = union;
        MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
    }
}
