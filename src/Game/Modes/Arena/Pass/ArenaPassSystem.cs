/*
 * Keeps the player's arena pass: the period that the clock is in, the rewards taken in it and
 * whether the paid track is owned. Nearly everything goes through Current, which calls Settle, so
 * even a plain read may create a period, move its timestamps or swap the point balance. Claims go
 * through a PassLadder, built anew on each access, whose tracks write back to the saved period.
 * Init sets the starting stamp when the arena opens; before that Current is null and claims do
 * nothing. UpdateTime then tells the listeners every second how things stand.
 */
namespace Game.Modes.Arena;

/// <summary>The arena pass: fights earn points, points reach levels, and each level has a free and a paid reward.</summary>
public sealed class ArenaPassSystem : ArchiveStore<ArenaPassSystem, RTSArenaPassData>
{
    private const int ProductConfig = 446;
    private const int SwitchConfig = 449;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.竞技场通行证;

    /// <summary>
    /// The period last reported by UpdateTime; null until the first report for this user.
    /// </summary>
    private string? _announcedPeriod;

    public static bool IsOffered => BaseConfig.Int(SwitchConfig) == 1;

    public static string ProductId => BaseConfig.Text(ProductConfig);

    /// <summary>
    /// The period that the clock is in, with the points earned in it: a new one begins with none. Null before the arena has opened.
    /// </summary>
    public ArenaPassData? Current => IsLoaded && Data.SystemTimestamp > 0 ? Settle() : null;

    /// <summary>
    /// Current is read first on purpose: it may enter another period and reset the balance, so
    /// GetPassPoint must come after it.
    /// </summary>
    public long Points => Current == null ? 0 : ArenaProxy.GetPassPoint();

    /// <summary>The points beyond the top level that no extra reward has been taken for.</summary>
    public long ExtraPoints =>
        Math.Max(0, Points - ArenaPassConfig.ExtraInitExp - ((Current?.extraCount ?? 0) * ArenaPassConfig.Extra.LvExp));

    /// <summary>
    /// With a top level at 1000 and 200 for each extra, 1450 points and one extra taken leave 250,
    /// enough for another; after that 50 remain.
    /// </summary>
    public bool CanGetExtra => ExtraPoints >= ArenaPassConfig.Extra.LvExp;

    /// <summary>
    /// The order of the tracks must match TrackOf: free is 0, paid is 1.
    /// </summary>
    private PassLadder? Ladder => Current is not { } period ? null
        : new PassLadder(ArenaPassConfig.Steps, [FreeTrack(period), PaidTrack(period)], Points, Pass)
        {
            LastTrackFirst = true,
        };

    /// <summary>The first level whose reward on the player's track still waits; the number of levels when all are taken.</summary>
    public int GetRewardIndex()
    {
        // Goes by what was taken, not by what was reached, so it may point at a level still out of
        // reach. With levels 1 and 3 taken it returns index 1, which is level 2. Once the pass is
        // bought, only the paid track counts.
        var next = ArenaPassConfig.Levels.FindIndex(level => !IsClaimed(level, Current?.isVip == true));
        return next < 0 ? ArenaPassConfig.Levels.Count : next;
    }

    public bool IsClaimed(ArenaPassPoint level, bool isVip) => Ladder?.Tracks[TrackOf(isVip)].IsClaimed(level.Level) == true;

    public bool CanClaim(ArenaPassPoint level, bool isVip) => Ladder?.CanClaim(level.Step, TrackOf(isVip)) == true;

    public int OnCheckReward() => Ladder?.Claimable().Count() ?? 0;

    public bool OnCanReward() => IsOffered && (Ladder?.HasClaimable == true || CanGetExtra);

    public bool OnGetReward(bool isVip, ArenaPassPoint level) => Show(Ladder?.Claim(level.Step, TrackOf(isVip)));

    public bool OnReceiveAllReword() => Show(Ladder?.ClaimAll());

    public bool OnGetExtra()
    {
        if (!CanGetExtra)
        {
            return false;
        }

        // The count goes up before the drop, so ExtraPoints has already shrunk when the rewards
        // are shown and the same points cannot pay twice.
        Current!.extraCount++;
        Data.SetDirty();
        return Show(DropSystem.GetInstance().Drop(ArenaPassConfig.Extra.DropId, Pass));
    }

    public void OnGetVip() => PayProxy.GetInstance().PayInReal(ProductId, OnGetVipSuccess);

    /// <summary>
    /// Reached both from the payment's callback and from GrantPurchase. It marks the period that is
    /// current at that moment; a second call leaves isVip as it is but posts the message again.
    /// </summary>
    public void OnGetVipSuccess()
    {
        if (Current is { } period)
        {
            period.isVip = true;
            Data.SetDirty();
            MSG_ARENAPASS_GET_VIP.Post();
        }
    }

    private static int TrackOf(bool isVip) => isVip ? 1 : 0;

    /// <summary>
    /// A null result, as when there is no period, and an empty one both count as nothing taken: no
    /// popup, and false for the caller.
    /// </summary>
    private static bool Show(DropResult? granted)
    {
        if (granted is not { Items.Count: > 0 })
        {
            return false;
        }

        UICommonTools.ShowRewards(granted);
        return true;
    }

    [SoldDuring(Acquisition.ArenaPass)]
    internal static long Run() => GetInstance().Current?.closeTimestamp ?? EventRun.Over;

    [Grants(Acquisition.ArenaPass)]
    private static void GrantPurchase(PaymentProductInfo product) => GetInstance().OnGetVipSuccess();

    public override void ChangeUser()
    {
        base.ChangeUser();
        // Otherwise the next user's first tick could announce the close of a period that belonged
        // to the previous one.
        _announcedPeriod = null;
    }

    [GameStep(GamePhase.StartUp, 49, 1)]
    private void Init()
    {
        SystemManagement.WhenOpen(SystemIds.Arena, SingletonManager.UserScope, () =>
        {
            // Periods are counted in days from this stamp, so one that is already set must stay; a
            // new one would renumber them all.
            if (Data.SystemTimestamp == 0)
            {
                Data.SystemTimestamp = TimeHelper.GetTimeStamp_Zero();
            }
        });
        SingletonManager.UserScope.EverySecond(UpdateTime);
        MSG_ARENA_CHANGEPASSPOINT.Listen(SingletonManager.UserScope, _ => OnChangePassPoint());
    }

    private void OnChangePassPoint()
    {
        if (Current != null)
        {
            MSG_ARENAPASS_LEVEL_UP.Post();
        }
    }

    private void UpdateTime()
    {
        if (Current is not { } period)
        {
            return;
        }

        // When the clock passes from period "2" to "3", this posts CLOSE for "2" before START goes
        // out for "3" below. On the first tick nothing has been announced, so nothing closes.
        if (_announcedPeriod != null && _announcedPeriod != period.passId)
        {
            MSG_ARENAPASS_CHANGE_STATE.Post(_announcedPeriod, PassState.CLOSE);
        }

        _announcedPeriod = period.passId;
        MSG_ARENAPASS_REFRESH.Post();
        MSG_ARENAPASS_ENTRY_REFRESH.Post(OnCanReward(), RedpointNode.ePointType.Redpoint);
        MSG_ARENAPASS_CHANGE_STATE.Post(period.passId, PassState.START);
    }

    private PassTrack FreeTrack(ArenaPassData period) => new("", level => period.Of(level).freeGet, level =>
    {
        period.Of(level).freeGet = true;
        Data.SetDirty();
    });

    private PassTrack PaidTrack(ArenaPassData period) => new("", level => period.Of(level).vipGet, level =>
    {
        period.Of(level).vipGet = true;
        Data.SetDirty();
    })
    {
        IsOwned = period.isVip,
    };

    private ArenaPassData Settle()
    {
        // The count begins later than today if the clock was far ahead when the arena opened.
        if (WrongClock.HasMade(Data.SystemTimestamp) && TimeProxy.GetInstance().HasGoneOn)
        {
            Data.SystemTimestamp = TimeHelper.GetTimeStamp_Zero();
        }

        // With periods of 7 days, day 9 gives the id "1", start 7 and close 14. These are days,
        // turned into timestamps below.
        var info = ArenaPassConfig.GetPass(Data.SystemTimestamp, TimeHelper.GetTimeStamp());
        if (!Data.PassDatas.TryGetValue(info.Id, out var period))
        {
            // A restingPoints of 0 rather than null marks the new period as not yet entered, so
            // the check at the end calls Enter for it.
            period = new ArenaPassData { passId = info.Id, restingPoints = 0 };
            // Makes one record more than there are levels, because records are indexed by level
            // number and index 0 goes unused.
            period.MakeRoom(ArenaPassConfig.Levels.Count);
            Data.PassDatas.Add(period.passId, period);
        }

        var start = Data.SystemTimestamp + (info.Start * TimeHelper.SecondsPerDay);
        // True for a new record, whose stamp is still 0, and for a saved one after SystemTimestamp
        // has moved.
        if (period.startTimestamp != start)
        {
            period.startTimestamp = start;
            period.closeTimestamp = Data.SystemTimestamp + (info.Close * TimeHelper.SecondsPerDay);
            Data.SetDirty();
        }

        if (period.restingPoints is { } points)
        {
            Enter(period, points);
        }

        return period;
    }

    private void Enter(ArenaPassData period, long points)
    {
        // The period being left is the one with null here. It must take the balance before the
        // reset below: leaving "0" with 340 points stores 340, and if the clock goes back to "0",
        // Gain returns them.
        foreach (var left in Data.PassDatas.Values().Where(other => other.restingPoints == null))
        {
            left.restingPoints = ArenaProxy.GetPassPoint();
        }

        // Set before the points are gained, because a read of Current during Gain would otherwise
        // enter the period a second time.
        period.restingPoints = null;
        Data.SetDirty();
        ArenaProxy.ResetPassPoint();
        if (points > 0)
        {
            CoinProxy.GetInstance().Gain(GameConstants.CURRENTY_TYPE_AREAN_PASS_POINT, points, Pass);
        }
    }
}
