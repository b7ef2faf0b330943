/*
 * Keeps a single slot, Pending, for the next piece of world news and fills it from two sides. The
 * player's own achievements pass through Announce and SendBroadcast, which queues them here and
 * may report them to the server; others' news comes from RequestMsg and OnPolled. A timer started
 * in Init runs CheckShowMsgUpdate, which shows what is pending or else polls when the time has
 * come. Init has to run before anything else takes effect, because IsOpen is false until then and
 * again after ChangeUser.
 */
namespace Game.Social;

/// <summary>The world news: shows and reports what the player achieves, and in between polls for what others have.</summary>
public sealed class BroadcastNewsProxy : SingletonObject<BroadcastNewsProxy>, IChangeUser
{
    /// <summary>
    /// Columns 1 and 2 of this row bound the wait between polls, column 3 is the least time between
    /// two reports, and column 4 limits the reports of a day.
    /// </summary>
    private const int SettingsRow = 417;
    private const int DisplayGapSeconds = 6;
    private const int PumpMilliseconds = 500;
    private const string MaxIdKey = "NEWS_MAX_MSG_ID_KEY";
    private const string SendCountKey = "BroadcastNewsSendCount";
    private const string SendDayKey = "BroadcastNewsSendDay";

    private readonly BackOff _backOff = new();
    private bool _isInit;
    private double _nextReqTime;
    /// <summary>
    /// Negative infinity lets the very first item pass the gap check at once; the same holds for
    /// the first report below.
    /// </summary>
    private double _lastShowingTime = double.NegativeInfinity;
    private double _lastSendTime = double.NegativeInfinity;

    /// <summary>Tells the name key of the player's faction, with which news of a bought package is told. The war itself sets it.</summary>
    public Func<string> FactionName { get; set; } = static () => "";

    /// <summary>The one item that waits to be shown.</summary>
    public BroadcastNewsData? Pending { get; private set; }

    private static double Now => Time.RealTime;

    private static Player Device => Player.GetInstance();

    private bool IsOpen => _isInit && User.IsLoggedIn && SystemManagement.IsSystemOpen(SystemIds.WorldNews);

    [GameStep(GamePhase.StartUp, 48)]
    public void Init()
    {
        (_isInit, Pending) = (true, null);
        // The first poll waits its random time too, instead of going out with the first tick.
        WaitAWhile();
        SingletonManager.UserScope.Every(PumpMilliseconds, CheckShowMsgUpdate);
        MSG_PRIVILEGE_LEVELUP.Listen(SingletonManager.UserScope, OnVipLevelChange);
    }

    /// <summary>
    /// Closes IsOpen, so ticks and late replies do nothing until Init runs for the next user and
    /// empties the slot.
    /// </summary>
    public void ChangeUser() => _isInit = false;

    [GameStep(GamePhase.Start, 20)]
    internal void ListenToGoodNews()
    {
        var (news, views) = (GoodNews.GetInstance(), UIManager.GetInstance());
        // The view is fetched only after the check that it is open, so the order of the two
        // conditions matters.
        news.IsOnScreen = () => views.PanelIsOpen<UIBoradcastNewsView>() && views.GetPanelView<UIBoradcastNewsView>().IsPlaying;
        news.GotProp.Add(AddEquip);
        news.GotCommonItem.Add(GotCommonItem);
        news.GotRole.Add(GotRole);
        news.RoleRose.Add(hero => RoleUpStar(hero.RoleID, hero.Stars));
    }

    public void StarryRankStageChange(int rank) => Announce(NewsType.StarryTier, rank);

    public void PurchaseEventRoute(int id) => Announce(NewsType.RoulettePrize, id);

    public void WorldMap(int id) => Announce(NewsType.WorldMap, id);

    /// <summary>
    /// Rows are matched by the prop's quality, but the parameter carries its ID, from which the
    /// text takes the name. A prop 501 of quality 5 finds the Prop rows that list 5 and sends
    /// "501".
    /// </summary>
    public void AddEquip(int propID)
    {
        if (IsOpen && TableDatas.TryGetRow("item", propID, out var row))
        {
            Announce(NewsType.Prop, row.Int("Quality"), $"{propID}");
        }
    }

    /// <summary>Tells of several props at once: only the news that matters most.</summary>
    public void AddEquips(IEnumerable<int> propIDs)
    {
        var news = from propID in propIDs
                   where TableDatas.HasId("item", propID)
                   from row in RowsAbout(NewsType.Prop, TableDatas.GetRow("item", propID).Int("Quality"))
                   where row.Priority > 0
                   select (row, propID);
        // With no match the default pair holds a null row, the pattern fails and nothing is sent.
        // On equal priority the prop given first wins, as the sort is stable.
        if (news.OrderByDescending(item => item.row.Priority).FirstOrDefault() is ({ } best, var id))
        {
            SendBroadcast(best.ID, $"{id}");
        }
    }

    public void PurchaseEventRecharge(int id) => Announce(NewsType.EventRecharge, id);

    /// <summary>
    /// The rank alone selects the row, while the parameter holds both values: theme 7 at rank 2
    /// sends "7_2". BroadcastNewsData reads its subject before the first underscore and its detail
    /// after the last, so the order must stay.
    /// </summary>
    public void ThemeRank(int themeID, int rank) => Announce(NewsType.ThemeRank, rank, $"{themeID}_{rank}");

    public void GotRole(int roleID) => Announce(NewsType.Role, roleID);

    public void RoleUpStar(int roleID, int star) => Announce(NewsType.RoleStar, star, $"{roleID}_{star}");

    public void CollectionStar(int groupID, int star) => Announce(NewsType.CollectionStar, star, $"{groupID}_{star}");

    public void GotCommonItem(int itemId) => Announce(NewsType.CommonItem, itemId);

    public void OnVipLevelChange() => Announce(NewsType.VipLevel, PlayerInfoProxy.GetInstance().Vip);

    /// <summary>
    /// The package ID only selects the row; the text is filled with the faction's name key instead.
    /// </summary>
    public void OnBuyShopPackage(int packageID) => Announce(NewsType.ShopPackage, packageID, FactionName());

    /// <summary>Shows the player's own news, and reports it unless too much has been reported lately.</summary>
    public void SendBroadcast(int id, string param)
    {
        if (!IsOpen)
        {
            return;
        }

        // Queued before the limits below are checked, so they hold back only the report and not
        // the player's own display.
        AddQueue(new BroadcastNewsData(Rows<BroadcaseNewsDataTables>.Get(id), param, ServerRank.GetMyInfo()));
        var today = TimeHelper.Today;
        // A stored day other than today counts as nothing sent, which restarts the count daily
        // without a timer.
        var sent = Device.GetPlayerPrefsInt(SendDayKey) == today ? Device.GetPlayerPrefsInt(SendCountKey) : 0;
        if (sent > BaseConfig.Int(SettingsRow, 4) || Now < _lastSendTime + BaseConfig.Int(SettingsRow, 3))
        {
            return;
        }

        // Set at once, so with a gap above zero, further rows matched by the same Announce are
        // queued but not reported.
        _lastSendTime = Now;
        Device.SetPlayerPrefsInt(SendDayKey, today);
        Device.SetPlayerPrefsInt(SendCountKey, sent + 1);
        NetWorkHelper.Report("addbroadcastmessage", new() { ["id"] = $"{id}", ["parma"] = param });
    }

    /// <summary>Asks for the newest news of anybody.</summary>
    public void RequestMsg()
    {
        // Moves the next poll ahead before the request leaves, or the following tick would ask
        // again while this one is under way. A failure replaces the wait with the back-off.
        WaitAWhile();
        GameRequest.Poll.Post<BroadcastPbClass>(
            "getbroadcastmessage",
            OnPolled,
            () => _nextReqTime = Now + _backOff.Fail(),
            ("maxId", Device.GetPlayerPrefsInt(MaxIdKey)));
    }

    /// <summary>The player's own news displaces another's; otherwise the newer wins unless it matters less.</summary>
    public void AddQueue(BroadcastNewsData news)
    {
        // The item that loses is dropped, not kept for later. Own news of priority 1 displaces
        // another's of 5, but another's of 5 also displaces own news of 1.
        if (Pending == null || (news.isMi && !Pending.isMi) || news.Row.Priority >= Pending.Row.Priority)
        {
            Pending = news;
        }
    }

    private static IEnumerable<BroadcaseNewsDataTables> RowsAbout(NewsType type, int value) =>
        Rows<BroadcaseNewsDataTables>.All.Where(row => row.Type == type && row.Parameter1.Contains(value));

    /// <summary>
    /// One value may match several rows. Each goes through SendBroadcast, and the slot ends up with
    /// the one of highest priority, the last of them on a tie.
    /// </summary>
    private void Announce(NewsType type, int value, string? param = null)
    {
        foreach (var row in RowsAbout(type, value))
        {
            SendBroadcast(row.ID, param ?? $"{value}");
        }
    }

    private void CheckShowMsgUpdate()
    {
        // The display gap holds back polling as well, since both branches below lie behind this
        // check.
        if (!IsOpen || !UIManager.GetInstance().IsAtMainViewScene() || Now - _lastShowingTime < DisplayGapSeconds)
        {
            return;
        }

        if (Pending is { } news)
        {
            Show(news);
        }
        else if (Now >= _nextReqTime)
        {
            RequestMsg();
        }
    }

    private void Show(BroadcastNewsData news)
    {
        (Pending, _lastShowingTime) = (null, Now);
        WaitAWhile();
        // Own news has number 0; storing that would make messages already shown count as new
        // again.
        if (!news.isMi)
        {
            // Recorded when shown and not when received, so news displaced from the slot does not
            // count as seen.
            Device.SetPlayerPrefsInt(MaxIdKey, news.msgID);
        }

        // Opened only now, since every change of mode closes all views.
        if (!UIManager.GetInstance().PanelIsOpen<UIBoradcastNewsView>())
        {
            UIManager.GetInstance().Open<UIBoradcastNewsView>();
        }

        MSG_NEWS_SHOW.Post(news);
    }

    private void OnPolled(BroadcastPbClass reply)
    {
        // Checked again because the user may have changed while the request was out. A number not
        // above the stored one brings nothing new.
        if (!IsOpen || reply.Result != ApiResult.Success || reply.MaxMessageId <= Device.GetPlayerPrefsInt(MaxIdKey))
        {
            return;
        }

        _backOff.Reset();
        if (Rows<BroadcaseNewsDataTables>.Find(reply.Message) is not { } row)
        {
            Log.Error($"广播消息表没有找到id为{reply.Message}的配置");
            // Marks the unknown message as seen, or each later poll that returns it would log the
            // same error.
            Device.SetPlayerPrefsInt(MaxIdKey, reply.MaxMessageId);
        }
        else if (reply.PlayerInfo?.Uid != User.UserID)
        {
            // News under the player's own Uid does not get here, since SendBroadcast queues such
            // news as it happens.
            AddQueue(new BroadcastNewsData(row, reply.Param ?? "", reply.PlayerInfo ?? ServerRank.GetMyInfo(), reply.MaxMessageId));
        }
    }

    private void WaitAWhile()
    {
        var shortest = BaseConfig.Int(SettingsRow, 1);
        // The upper bound is raised to the lower one if the settings are reversed, so the range
        // cannot be negative.
        _nextReqTime = Now + Rng.Cosmetic.Next(shortest, Math.Max(shortest, BaseConfig.Int(SettingsRow, 2)));
    }
}
