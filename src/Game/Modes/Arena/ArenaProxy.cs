using static Game.Config.GameConstants;

namespace Game.Modes.Arena;

/// <summary>The arena's team, its daily counters and its clock. Ranks, opponents and records are the server's.</summary>
public sealed class ArenaProxy : ArchiveStore<ArenaProxy, RTSArena>
{
    public const int Ticket = CURRENCY_TYPE_ARENA_CHALLENGE_COUPON;

    private const int MaxRefreshTimesCount = 5;
    private const int RefreshPriceConfig = 66;
    private const int FreeRefreshConfig = 415;
    private const int TicketConfig = 416;

    public ArenaProxy() => MSG_PAST_DAYS.Listen(SingletonManager.GameScope, _ =>
    {
        if (IsLoaded)
        {
            RefreshTimes();
            Data.PassPointTimes = 0;
        }
    });

    /// <summary>The player's row in the last ladder that the server sent.</summary>
    public PvpRank? me { get; set; }

    public PvpRankRedPointResp entryRedpoint { get; set; } = new();

    public PvpLineup Lineup => new(Data.DefaultRoles, Data.PvpRoles);

    public int FreeRefreshesLeft => Math.Max(0, BaseConfig.Int(FreeRefreshConfig) - Data.RefreshTimes);

    /// <summary>The price climbs from the third refresh of the day to the fifth.</summary>
    public (int Currency, int Amount) RefreshPrice =>
        (BaseConfig.Int(RefreshPriceConfig), BaseConfig.Int(RefreshPriceConfig, Math.Clamp(Data.RefreshTimes, 2, 4)));

    public static bool HasTicket => CoinProxy.GetInstance().GetNumber(Ticket) > 0;

    public bool HasRedpoint => ArenaPassSystem.GetInstance().OnCanReward() || (HasTicket && !PvpArenaIsClose().IsClosed);

    public static (bool IsClosed, long Seconds) PvpArenaIsClose() =>
        Rows<PvpTime>.Get(PvpTime.Season).Cycle.At(TimeHelper.GetTimeStamp_UTC());

    public static long PvpArenaDayTime() => Rows<PvpTime>.Get(PvpTime.Day).Cycle.At(TimeHelper.GetTimeStamp_UTC()).Seconds;

    public void RefreshTimes() => Data.RefreshTimes = Data.ChallengeTimes = 0;

    public void AddRefreshTimes() => Data.RefreshTimes = Math.Min(MaxRefreshTimesCount, Data.RefreshTimes + 1);

    public int GetChallengeTimesDiffMax() => Math.Max(0, BaseConfig.Int(TicketConfig, 3) - Data.ChallengeTimes);

    public void ChooseRoles() => Lineup.Choose(eChooseRoleTAG.Arena_Roles, MSG_ARENA_REQUEST_RANK_DATA.Post);

    public void OfferTickets()
    {
        // To the bulk offer a limit of 0 would mean none.
        if (GetChallengeTimesDiffMax() == 0)
        {
            UICommonTools.ShowTips("竞技场挑战卷限制");
            return;
        }

        var (currency, price) = (BaseConfig.Int(TicketConfig), BaseConfig.Int(TicketConfig, 2));
        var offer = new UIBuyInBulkModel(currency, price, Ticket, GetChallengeTimesDiffMax(), "", CurrencyObtainPass.PVP)
        {
            onPurchasedCallback = (isPaid, count, _) => Data.ChallengeTimes += isPaid ? count : 0,
        };
        UIManager.GetInstance().Open<UIBuyInBulkView>(offer);
    }

    public void RequestReddot() => NetWorkHelper.Request<PvpRankRedPointResp>("pvpredpoint", news => entryRedpoint = news, null);

    public override void ChangeUser()
    {
        base.ChangeUser();
        (me, entryRedpoint) = (null, new());
    }

    [GameStep(GamePhase.PlayerReport, 4)]
    private void ReportZone()
    {
        if (me != null)
        {
            BISystem.Report("arena_zoneid", me.ZoneId);
        }
    }

    [GameStep(GamePhase.StartUp, 49)]
    private void Init()
    {
        SystemManagement.GetInstance().SetProgressSource(SystemConditionType.PVP_WIN, wins => IsLoaded && Data.SuccessCount >= wins);
        MSG_MAIL_OPERATION.Listen(SingletonManager.UserScope, OnMailOperation);
    }

    // The prizes for a rank come by mail.
    private static void OnMailOperation(RequestMailOperationType operation, List<string> ids)
    {
        if (operation != RequestMailOperationType.Receive)
        {
            return;
        }

        foreach (var id in ids)
        {
            if (id.StartsWith(ArenaMail.Season, StringComparison.Ordinal))
            {
                BIEventHelper.SendArenaEvent(arena_weekly: "1");
            }
            else if (id.StartsWith(ArenaMail.Day, StringComparison.Ordinal))
            {
                BIEventHelper.SendArenaEvent(arena_daily: "1");
            }
        }
    }
}
