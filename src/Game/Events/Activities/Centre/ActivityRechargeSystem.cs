namespace Game.Events.Activities;

/// <summary>
/// The rules of the activity centre: a ladder for the days on which something was bought, with a free gift every day, and a hundred
/// daily gifts.
/// </summary>
public sealed class ActivityRechargeSystem : SingletonObject<ActivityRechargeSystem>
{
    private const int FreeAwardConfig = 76;
    private const int HundredDayConfig = 353;

    public static int FreeAwardDropID => BaseConfig.Int(FreeAwardConfig);

    /// <summary>How many daily gifts there are in all.</summary>
    public static int TotalDays => BaseConfig.Int(HundredDayConfig, 1);

    public static int HundredDayDropID => BaseConfig.Int(HundredDayConfig, 2);

    /// <summary>The number of the player's day; the first one is 1.</summary>
    public static int DayNumber => TimeProxy.GetInstance().GetDaysFromFirstPlay() + 1;

    /// <summary>The hundred daily gifts are not offered at present. Looking at them and testing them opens them.</summary>
    internal bool OffersHundredDays { get; set; }

    private static ActivityBundle? AccrualRecharge => ActivitySystem.GetInstance().GetActivityBundle(ActivityIds.AccrualRecharge)
        is { activityState: ActivityState.PRE or ActivityState.PLAY } bundle ? bundle : null;

    private static ActivityAccrualRechargeProxy Store => ActivityAccrualRechargeProxy.GetInstance();

    private static int DueHundredDayRewards => Math.Min(DayNumber, TotalDays) - Store.CollectedCount_hundredDayReward;

    [GameStep(GamePhase.StartUp, 14)]
    public void Init()
    {
        MSG_RECHARGE_SUCCESS.Listen(SingletonManager.UserScope, _ => OnRechargeSuccess());
        MSG_ACTIVITY_CLEAR_DATA.Listen(SingletonManager.UserScope, OnActivityClose);
    }

    /// <summary>What has a page in the centre now.</summary>
    public List<ActivityInfo> Offered() =>
    [
        .. AccrualRecharge is { activityData.location: ActivitySystem.Location_RechargeActivity } bundle
            ? [bundle.activityInfo] : Array.Empty<ActivityInfo>(),
        .. IsHundredDayAwardOpening() ? [Rows<ActivityInfo>.Get(ActivityIds.HundredDays)] : Array.Empty<ActivityInfo>(),
    ];

    public bool IsExistRedpoint_accrualRecharge() => AccrualRecharge != null
        && (!Store.IsCollectFreeAward() || Rows<ActivityAccrualRechargeTableData>.All.Any(CanCollect));

    public bool IsExistRedpoint_hundredDayReward() => IsHundredDayAwardOpening() && DueHundredDayRewards > 0;

    public bool IsExistRedpoint_All() => IsExistRedpoint_accrualRecharge() || IsExistRedpoint_hundredDayReward();

    public bool IsHundredDayAwardOpening() => OffersHundredDays;

    public bool CanCollect(ActivityAccrualRechargeTableData step) =>
        Store.RechargeDaysCount >= step.rechargeDaysID && !Store.IsCollectAward(step.rechargeDaysID);

    public void Collect(ActivityAccrualRechargeTableData step)
    {
        if (CanCollect(step))
        {
            SendPackage(step.dropID, CurrencyObtainPass.累计充值活动);
            Store.CollectOneAward(step.rechargeDaysID);
        }
    }

    public void CollectFreeAward()
    {
        if (!Store.IsCollectFreeAward())
        {
            SendPackage(FreeAwardDropID, CurrencyObtainPass.累计充值活动);
            Store.CollectFreeAward();
        }
    }

    /// <summary>Hands out the gifts of every day that has come and was not collected.</summary>
    public void SendHundredDayRewards()
    {
        if (!IsExistRedpoint_hundredDayReward())
        {
            return;
        }

        var due = DueHundredDayRewards;
        UICommonTools.ShowRewards(
            DropSystemHelper.DropGroup(Enumerable.Repeat(HundredDayDropID, due), CurrencyObtainPass.百日奖励活动));
        Store.CollectedCount_hundredDayReward += due;
    }

    public bool IsHundredDayExtraAwardCollected() => Store.LastCollectedExtraAward_hundredDayReward >= DayNumber;

    /// <summary>One more gift for a player who has paid today, which the server knows.</summary>
    public void OnClickCollectExtraAwardButton()
    {
        if (!IsHundredDayExtraAwardCollected())
        {
            GameRequest.MaskedLook.Get<RechargeAmountModel_Today>("todaypay", OnTodayPay);
        }
    }

    private static void SendPackage(int dropID, CurrencyObtainPass reason) =>
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(dropID, reason));

    private static void OnRechargeSuccess()
    {
        if (ActivitySystem.GetInstance().GetActivityState(ActivityIds.AccrualRecharge) == ActivityState.PLAY)
        {
            Store.RechargeOnceTime();
        }
    }

    private static void OnActivityClose(ActivityInfo info)
    {
        if (info.Id == ActivityIds.AccrualRecharge)
        {
            Store.ClearAll();
        }
    }

    private static void OnTodayPay(RechargeAmountModel_Today reply)
    {
        if (reply.TodayPay <= 0)
        {
            // Leaving the question by any other way is a "no", so the way to the shop is what is confirmed.
            UIManager.GetInstance().Open<UIInfoConfirmView>(new UIInfoConfirmModel
            {
                TitleKey = "通用key提示",
                ContentKey = "提示文字key01",
                BtnConfirmKey = "通用key前往充值",
                BtnCancelKey = "通用key取消",
                OnClickConfirm = () => UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopPackages),
            });
            return;
        }

        Store.LastCollectedExtraAward_hundredDayReward = DayNumber;
        SendPackage(HundredDayDropID, CurrencyObtainPass.百日奖励活动);
        BIEventHelper.SendHundredDayAwardEvent(0, Store.CollectedCount_hundredDayReward);
        MSG_ACTIVITY_CENTER_HUNDRED_DAY_AWARD_REFRESH.Post();
    }
}
