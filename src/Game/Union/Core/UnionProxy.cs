namespace Game.Union;

/// <summary>The player's union as the server last described it, and the way into it.</summary>
public sealed partial class UnionProxy : ArchiveStore<UnionProxy, RTSUnionData>
{
    private static readonly UnionBaseInfo Unknown = new();

    private readonly KeptDeed<GetUnionInfo> _founding = Paid("createunion");
    private readonly KeptDeed<GetUnionInfo> _renaming = Paid(ChangeApi);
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

    public override void ChangeUser() => (unionInfo, self, ApplyForRed) = (null, null, false);

    public bool May(UnionActionType action) => UnionTableDatas.May(self?.Job, action);

    public bool ShowRedPoint() => ApplyForRed || Bosses.RedPoint();

    /// <summary>The number of vice leaders.</summary>
    public int GetJobCount() => playerList.Count(member => member.Job == UnionJob.SecLeader);

    /// <summary>Leads to the union's hall, or to the list of unions for a player who has none.</summary>
    public void Enter(Action? inHall = null) => ReqUnionInfo(UnionApi.MaskedLook, info =>
    {
        if (info == null)
        {
            return;
        }

        BIEventHelper.SendUnionTap();
        if (IsInUnion)
        {
            MeetMembers();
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
            baseInfo = new UnionBaseInfo
            {
                Id = "1001",
                Name = "Marzipan Maulers",
                Notice = string.Concat(Enumerable.Repeat("Pancakes ", UnionTableDatas.MaxNoticeLength))[..UnionTableDatas.MaxNoticeLength],
                HasOwnNotice = true,
                Icon = 1,
                Lv = 2,
                Exp = 1200,
                PeopleNumber = 2,
            },
            playerList = [self, new UnionRank { Uid = "7", NickName = Longest.NickName, Job = UnionJob.Member, LastTime = self.LastTime }],
        };
    }

    /// <summary>The gift shelf; buying from it may have changed how the union stands with its bosses.</summary>
    public bool OpenGiftShelf() => ShopSystem.GetInstance().OpenShopShlefPopupView(
        ShopSystem.PopupShelfID_Union, onPurchasedDone: (_, _) => Bosses.ReqBossInfo());

    // Whoever was let in since the login, or could not ask then, does not know them yet.
    private void MeetMembers()
    {
        if (self == null)
        {
            ReqMembers(() =>
            {
                MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
                StartRefreshing();
            });
        }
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
    private void ReqMembership(Action onKnown) => ReqUnionInfo(GameRequest.Poll, info =>
    {
        if (info != null && IsInUnion)
        {
            ReqMembers(onKnown);
        }
        else if (info != null)
        {
            onKnown();
        }
    });

    private void ReqMembers(Action onKnown) => ReqUnionPlayerList(GameRequest.Poll, isKnown =>
    {
        if (isKnown)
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
            RequestUnionApplyForList(GameRequest.Poll, 0, onFailure: () => ReqMembership(() => MSG_ACTIVITY_UNION_UPDATE_INFO.Post()));
        }
    }

    private void Arrive(UnionBaseInfo? union)
    {
        Take(union);
        Views.Close<UIUnionAddView>();
        Views.Open<UIUnionMainView>();
        ReqUnionPlayerList(GameRequest.Poll, _ =>
        {
            MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
            if (IsInUnion)
            {
                Chat.SendUnionMsgNewMemberJoined(ServerRank.GetMyInfo());
            }
        });
    }

    private void Take(UnionBaseInfo? union)
    {
        union ??= new UnionBaseInfo { Id = UnionBaseInfo.NoUnion };
        if (IsInUnion && union.Id != baseInfo.Id)
        {
            Forget();
        }

        unionInfo ??= new UnionInfo();
        unionInfo.baseInfo = union;
        MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
    }
}
