/*
 * Runs the pass in back-to-back periods whose end is saved as EndTimestamp. Init begins the first
 * when fishing opens; after that UpdateTime lets HandleTime close a period that has run out before
 * the base does its own work. Closing drops the purchase, clears the tasks, lets AutoDisplay show
 * the pass again and posts MSG_FISH_NEW_PASS_END.
 */
namespace Game.Modes.Fishing;

/// <summary>The fishing pass: a guide pass that starts over, unbought, with every period.</summary>
public sealed class FishNewPassSystem()
    : GuidePassSystem<FishNewPassSystem, RTSFishNewPassData>(TaskModuleEnum.FishNewPassTask, CurrencyObtainPass.钓鱼新手通行证)
{
    public override string AppleShopId => FishBaseConfig.Text(FishParameter.PassProduct);

    public override Message Refreshed => MSG_FISH_NEW_PASS_REFRESH;

    public override Message GotVip => MSG_FISH_NEW_PASS_GET_VIP;

    public long LeftTime => Math.Max(0, Data.EndTimestamp - TimeHelper.GetTimeStamp());

    /// <summary>
    /// PassDays must be above 0, since HandleTime divides by this.
    /// </summary>
    private static long PeriodSeconds => FishBaseConfig.Int(FishParameter.PassDays) * TimeHelper.SecondsPerDay;

    [GameStep(GamePhase.StartUp, 18, 7)]
    public void Init()
    {
        Start();
        SystemManagement.WhenOpen(SystemIds.Fishing, SingletonManager.UserScope, () =>
        {
            // 0 means that no period was begun yet; a running one must not start over at every
            // launch.
            if (Data.EndTimestamp == 0)
            {
                BeginPeriod();
            }
        });
    }

    /// <summary>Shows the pass once in every period.</summary>
    public void AutoDisplay()
    {
        if (Data.AutoDisplay && SystemManagement.IsSystemOpen(SystemIds.FishingPass))
        {
            Data.AutoDisplay = false;
            UIManager.GetInstance().Open<UIFishNewPassView>();
        }
    }

    protected override void UpdateTime()
    {
        HandleTime();
        base.UpdateTime();
    }

    protected override void SendToBI_GetReward(int taskID) =>
        BIEventHelper.SendEvent("FIshBattlePass", ("fIshbattlepass_have", IsVip ? "1" : "0"), ("fIshbattlepass_id", $"{taskID}"));

    [SoldDuring(Acquisition.FishingPass)]
    private static long Run() => GetInstance().Data.EndTimestamp;

    [Grants(Acquisition.FishingPass)]
    private static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);

    private void BeginPeriod()
    {
        Data.EndTimestamp = TimeHelper.GetTimeStamp_Zero() + PeriodSeconds;
        // A purchase that still has time left is restored, but not beyond this period: with 5 paid
        // days left of a 30-day period, the pass ends in 5 days.
        if (Data.PaidUntil > TimeHelper.GetTimeStamp())
        {
            (Data.IsVip, Data.EndTimestamp) = (true, Math.Min(Data.PaidUntil, Data.EndTimestamp));
        }
    }

    private void HandleTime()
    {
        if (WrongClock.HoldsUp(Data.EndTimestamp - PeriodSeconds))
        {
            BeginPeriod();
        }

        // With periods of 100 seconds and 250 missed, the end moves by (250 + 99) / 100 * 100 =
        // 300, to 50 seconds from now.
        var missed = TimeHelper.GetTimeStamp() - Data.EndTimestamp;
        if (Data.EndTimestamp < 1 || missed <= 0)
        {
            return;
        }

        // Must precede the next two changes, which overwrite IsVip and EndTimestamp.
        Data.PaidUntil = Data.IsVip ? Data.EndTimestamp : Data.PaidUntil;
        (Data.IsVip, Data.AutoDisplay) = (false, true);

        // All that passed in an absence end together, or each would take back a pass that is bought meanwhile.
        Data.EndTimestamp += (missed + PeriodSeconds - 1) / PeriodSeconds * PeriodSeconds;
        AllTaskProxy.GetInstance().ClearTaskStorageData(TaskModuleEnum.FishNewPassTask, -1);
        MSG_FISH_NEW_PASS_END.Post();
    }
}
