/*
 * Collects, levels and renews the blessings and turns those in force into attribute bonuses.
 * CollectBuff is the one way in, for clicks and automatic renewals alike: it upgrades, saves the
 * start, starts the timer and sums the bonuses again. Each timer ticks until GetSecondsLeft
 * reaches 0; Continue then renews the blessing if the player has the privilege, or lets it lapse.
 * Resume repeats that check after a pause or when the privilege arrives. Levels and starts live in
 * BlessingBuffProxy, and this class keeps just the timers and a reused result.
 */
namespace Game.Growth;

/// <summary>
/// Timed bonuses that the player collects: the first time for free, then for a video, or by themselves with the privilege.
/// Whether one is in force follows from its saved start alone.
/// </summary>
public sealed class BlessingBuffSystem() : BaseSystem(SystemType_AttributeRelated.BlessingBuffSystem)
{
    public const int AllTypes = -1;

    private const int ExpConfig = 3;
    private const int DurationConfig = 6;
    private const int FirstAdID = 401;
    private const int TypesWithAd = 3;

    private readonly Dictionary<int, (bool InForce, long SecondsLeft)> _result = [];
    /// <summary>
    /// At most one running timer per type; StartTimer disposes the old one before it makes another.
    /// </summary>
    private readonly Dictionary<int, IDisposable> _timers = [];

    /// <summary>The seconds that a collected blessing lasts.</summary>
    public static int BlessingBuffCD => BaseConfig.Int(DurationConfig, fallback: 1200);

    public BlessingBuffTableDatas tableDatas => TableCache.Get<BlessingBuffTableDatas>();

    private static BlessingBuffProxy Store => BlessingBuffProxy.GetInstance();

    /// <summary>
    /// Types 1, 2 and 3 give 401, 402 and 403, and any other type gives -1.
    /// </summary>
    public static int GetAdID(int type) => type is >= 1 and <= TypesWithAd ? FirstAdID + type - 1 : -1;

    public static string GetName(int type) => Localization.Format($"BUFF类型文字10{type}");

    /// <summary>0 for a blessing that is not in force.</summary>
    public static long GetSecondsLeft(int type)
    {
        var start = Store.GetBlessingBuffItemData(type).BuffInForceTime;
        var elapsed = TimeHelper.GetTimeStamp() - start;
        // A start below 1 means never collected, and a negative elapsed time means a start in the
        // future; both give 0. With a duration of 1200, a start 500 seconds ago leaves 700.
        return start < 1 || elapsed < 0 ? 0 : Math.Max(0, BlessingBuffCD - elapsed);
    }

    public override void Init()
    {
        InitParameters();
        MSG_BLESSING_BUFF_VIP.Listen(SingletonManager.UserScope, Resume);
        MSG_SYSTEM_PAUSE.Listen(SingletonManager.UserScope, isPaused =>
        {
            if (!isPaused)
            {
                Resume();
            }
        });
        // Takes up timers that were running at the last exit and renews lapsed blessings for the
        // privilege. InitParameters has already summed those in force, and a renewal sums them
        // again.
        Array.ForEach(tableDatas.BuffTypes, Continue);
    }

    public override void InitParameters()
    {
        base.InitParameters();
        SumBonuses();
    }

    /// <summary>The answer is one dictionary that the next call refills.</summary>
    public Dictionary<int, (bool InForce, long SecondsLeft)> GetBlessingBuffStatus(int blessingBuffType)
    {
        _result.Clear();
        foreach (var type in tableDatas.BuffTypes.Where(type => blessingBuffType == AllTypes || type == blessingBuffType))
        {
            var secondsLeft = GetSecondsLeft(type);
            _result[type] = (secondsLeft > 0, secondsLeft);
        }

        return _result;
    }

    public bool EnbaleCollectBuff(int type) => tableDatas.BuffTypes.Contains(type) && GetSecondsLeft(type) == 0;

    /// <summary>
    /// Level 1 without experience is the state before the first collection. The experience that
    /// CollectBuff adds below the top level ends it.
    /// </summary>
    public bool IsFreeCollect(int type) => Store.GetBlessingBuffItemData(type) is { BuffLv: 1, BuffExp: 0 };

    public bool IsHitMaxLevel(int type) => Store.GetBlessingBuffItemData(type).BuffLv >= tableDatas.GetMaxLevel(type);

    public BlessingBuffTableData? GetTableData_CurrentLevel(int type) =>
        tableDatas.GetTableData(type, Store.GetBlessingBuffItemData(type).BuffLv);

    /// <summary>Puts a blessing in force, without asking for a video.</summary>
    public bool CollectBuff(int type)
    {
        // Refuses a blessing still in force, so collecting cannot restart a running one or gain
        // experience twice.
        if (!EnbaleCollectBuff(type))
        {
            return false;
        }

        UpgradeBlessBuff(type);
        // Must come before StartTimer, which works out the time left from this start, and before
        // the bonuses are summed.
        Store.SetBlessingBuffTimer(type, TimeHelper.GetTimeStamp());
        StartTimer(type);
        ReCalculateBuffParameters();
        BIEventHelper.SendBlessingStatusMsg(GetBlessingBuffStatus(AllTypes), clickObtainBtn: false, payid: "");
        MSG_BLESSING_BUFF_GET.Post(type);
        return true;
    }

    public void OnClickCollectButton(int type, Action? onWatchedADCallback)
    {
        if (IsFreeCollect(type))
        {
            CollectBuff(type);
            return;
        }

        UIVideoPopupModel.Offer(GetAdID(type), Localization.Format("祝福广告二次确认文字内容", GetName(type)), () =>
        {
            CollectBuff(type);
            onWatchedADCallback?.Invoke();
        });
    }

    public void ClickBlessingVipObtainButton_SendBI() =>
        BIEventHelper.SendBlessingStatusMsg(GetBlessingBuffStatus(AllTypes), clickObtainBtn: true, payid: "");

    public void OnClickProductPurchaseBtn_SendBI(string payid) =>
        BIEventHelper.SendBlessingStatusMsg(GetBlessingBuffStatus(AllTypes), clickObtainBtn: false, payid);

    private void UpgradeBlessBuff(int type)
    {
        // At the top level no more experience is gathered.
        if (IsHitMaxLevel(type))
        {
            return;
        }

        Store.IncreaseBlessingBuffExp(type, BaseConfig.Int(ExpConfig));
        // This is the stored item, so the loop sees each level and remainder that
        // SetBlessingBuffLevel writes.
        var saved = Store.GetBlessingBuffItemData(type);
        var levelBefore = saved.BuffLv;
        // One collection can pass several levels. With 9 experience and steps of 3 and 5, level 1
        // becomes 2 with 6 left, then 3 with 1 left. A missing row also ends the loop.
        while (!IsHitMaxLevel(type) && GetTableData_CurrentLevel(type) is { } row && saved.BuffExp >= row.exp_upgrade)
        {
            Store.SetBlessingBuffLevel(type, saved.BuffLv + 1, saved.BuffExp - row.exp_upgrade);
        }

        if (saved.BuffLv > levelBefore)
        {
            MSG_BLESSING_UP_GRADE.Post(type, saved.BuffLv);
        }
    }

    private void Resume()
    {
        Array.ForEach(tableDatas.BuffTypes, Continue);
        // Needed even when nothing was renewed, as a blessing may have run out during the pause.
        ReCalculateBuffParameters();
    }

    private void Continue(int type)
    {
        // StartTimer returns false for a blessing that is not in force, which is when a renewal is
        // due.
        if (!StartTimer(type) && Store.IsBlessingBuffVip)
        {
            AutoContinuation(type);
        }
    }

    private void AutoContinuation(int type)
    {
        // Read before CollectBuff, which changes the answer. The free first collection must not
        // count as an ad.
        var isFree = IsFreeCollect(type);
        if (CollectBuff(type) && !isFree)
        {
            AdProxy.GetInstance().PlayAdOnceTime(GetAdID(type));
        }
    }

    private bool StartTimer(int type)
    {
        // Comes before the check for 0, so that a lapsed blessing's timer is stopped and does not
        // go on ticking.
        _timers.GetValueOrDefault(type)?.Dispose();
        var secondsLeft = (int)GetSecondsLeft(type);
        if (secondsLeft == 0)
        {
            return false;
        }

        _timers[type] = SingletonManager.UserScope.EverySecond(() => OnTimer(type));
        MSG_BLESSING_BUFF_TIMER.Post(type, secondsLeft);
        return true;
    }

    // Each tick reads the clock instead of counting, so that a blessing also ends while the computer sleeps.
    private void OnTimer(int type)
    {
        var secondsLeft = (int)GetSecondsLeft(type);
        MSG_BLESSING_BUFF_TIMER.Post(type, secondsLeft);
        if (secondsLeft == 0)
        {
            Continue(type);
            // Runs after Continue, so the sum holds a renewed blessing and drops a lapsed one.
            ReCalculateBuffParameters();
        }
    }

    private void ReCalculateBuffParameters()
    {
        SumBonuses();
        ReportAll();
    }

    private void SumBonuses()
    {
        // The sum is rebuilt from nothing, since adding to the old one would count running
        // blessings twice.
        ClearContributions();
        foreach (var type in tableDatas.BuffTypes.Where(type => GetSecondsLeft(type) > 0))
        {
            // A level without a table row adds no bonus.
            foreach (var (mark, value) in GetTableData_CurrentLevel(type)?.markAndValues ?? [])
            {
                Contribute(mark, value);
            }
        }
    }
}
