using Game.Modes.Lord;
using static Game.Config.GameConstants;

namespace Game.Growth;

// Paying the pile out, and the extra pile that rests between two videos.
public sealed partial class OnHookSystem
{
    private const CurrencyObtainPass Pass = CurrencyObtainPass.挂机;

    private const string PaidBonusKey = "PaidExtendBonus";

    private bool _isCollecting;
    private IDisposable? _countdown;

    /// <summary>The part of the gold that goes to the lord; 0 for a player who serves nobody.</summary>
    public static float LordsShare => LordProxy.GetInstance().GetGoldToLordPercent();

    public long CDTime_ExtendBonus => BaseConfig.Long(ExtendBonusConfig);

    /// <summary>The idle time that one extra pile is worth.</summary>
    public long TimeSpace_CalculateExtendBonus => BaseConfig.Long(ExtendBonusConfig, 2);

    public int ExtendBonusSecondsLeft =>
        (int)Math.Clamp(Store.timeStamp_ExtendBonus_StartTiming + CDTime_ExtendBonus - Now, 0, CDTime_ExtendBonus);

    /// <summary>
    /// The gold flies from the position. The callback hears false when the lord's share could not be sent; the pile stays then.
    /// </summary>
    public void CollectAllOnHookAward(Vector2 position, Action<bool> callBack) =>
        PayTribute($"{Store.timeStamp_StartTiming}", Store.goldCount_Received, refundsShare: false, callBack, gold =>
        {
            var counted = Store.timeStamp_LastCalculateAwawrd;
            var pot = Store.Accrued;
            Store.Accrued = new IdlePot();
            Grant(pot, gold, counted - Store.timeStamp_StartTiming, position);
            Store.timeStamp_StartTiming = Store.timeStamp_LastCalculateAwawrd = Math.Max(Now, counted);
            NotifyEntryButton();
            MSG_ONHOOK_COLLECT_AWARD.Post();
        });

    /// <summary>Whether a video has already paid for the extra pile, which may have to wait for the server to be taken.</summary>
    public bool IsExtendBonusPaid
    {
        get => PresentBonus > 0 && Player.GetInstance().GetPlayerPrefsInt(PaidBonusKey) == PresentBonus;
        set => Player.GetInstance().SetPlayerPrefsInt(PaidBonusKey, value ? PresentBonus : 0);
    }

    // Taking the pile starts the next rest, and so makes a new one of it.
    private static int PresentBonus => int.CreateSaturating(Store.timeStamp_ExtendBonus_StartTiming);

    public bool EnableCollectExtendBonus() => Store.goldCount_ExtendBonus.GreaterThanZero;

    /// <summary>Rolls the extra pile anew when it is due; otherwise counts down to it.</summary>
    public void CalculateOnHookAward_ExtendBonus()
    {
        var restingSince = Store.timeStamp_ExtendBonus_StartTiming;
        Store.timeStamp_ExtendBonus_StartTiming = restingSince == 0 ? Now - CDTime_ExtendBonus : Math.Min(restingSince, Now);
        _countdown?.Dispose();
        if (ExtendBonusSecondsLeft < 1)
        {
            RollExtendBonus();
        }
        else
        {
            _countdown = SingletonManager.UserScope.EverySecond(CountDown);
        }
    }

    public void CollectAllOnHookAward_ExtendBonus(Vector2 position, Action<bool> callBack) =>
        PayTribute($"extra {Store.timeStamp_ExtendBonus_StartTiming}", Store.goldCount_ExtendBonus, refundsShare: true, callBack, gold =>
        {
            var pot = Store.ExtendBonus;
            Store.ExtendBonus = new IdlePot();
            Store.timeStamp_ExtendBonus_StartTiming = Now;
            Grant(pot, gold, TimeSpace_CalculateExtendBonus, position);
            CalculateOnHookAward_ExtendBonus();
        });

    private void CountDown()
    {
        var secondsLeft = ExtendBonusSecondsLeft;
        if (secondsLeft < 1)
        {
            _countdown?.Dispose();
            RollExtendBonus();
        }

        MSG_ONHOOK_TIMER.Post(secondsLeft);
    }

    private void RollExtendBonus()
    {
        if (!_isCollecting && Yield is { } row)
        {
            Store.ExtendBonus = Fill(new IdlePot(), row, TimeSpace_CalculateExtendBonus);
        }
    }

    /// <summary>The pile as it is paid: the sidekicks add to its things, and the wallet takes no more of some than their limit.</summary>
    public static IdlePot Payable(IdlePot pot)
    {
        var factor = 1 + (decimal)LordProxy.GetInstance().GetSlaveAddItemPercent();
        var payable = new IdlePot(pot.Gold, pot.Peculiarity, []);
        foreach (var (id, count) in pot.Props)
        {
            payable.AddPropAward(id, CoinProxy.GetInstance().GetCouldAddLimitCoin(id, int.CreateSaturating(factor * count), Pass));
        }

        return payable;
    }

    // A refused tribute leaves the player all the gold, and for the extra pile the lord's share on top.
    private void PayTribute(string pile, OperationData gold, bool refundsShare, Action<bool> callBack, Action<OperationData> grant)
    {
        if (_isCollecting)
        {
            callBack(false);
            return;
        }

        if (LordsShare is not (> 0 and var share))
        {
            grant(gold);
            callBack(true);
            return;
        }

        var (upload, cap) = (gold * share, LordProxy.GetInstance().GetMaxUploadGoldByLevel());
        _isCollecting = true;
        LordProxy.ReqCollectGod(cap < OperationData.Zero ? upload : OperationData.Min(upload, cap), pile, (isAnswered, isAccepted) =>
        {
            // After a logout the pile belongs to somebody else.
            isAnswered &= _isCollecting;
            _isCollecting = false;
            if (isAnswered)
            {
                var whenRefused = refundsShare ? gold + upload : gold;
                grant(isAccepted ? gold - upload : whenRefused);
            }

            callBack(isAnswered);
        });
    }

    private void Grant(IdlePot pot, OperationData gold, long seconds, Vector2 position)
    {
        var wallet = CoinProxy.GetInstance();
        wallet.AddCoinWithAnimation_OD(CURRENCY_TYPE_GOLD, gold, position, true, Pass);
        wallet.Gain(CURRENCY_TYPE_PECULIARITY, pot.Peculiarity, Pass);
        var props = Payable(pot).Props;
        foreach (var (id, count) in props)
        {
            DropSystemHelper.GrantByID(id, count, Pass);
        }

        BIEventHelper.SendOnHookMsg(gold, seconds, props, pot.Peculiarity);
    }
}
