namespace Game.Events.Activities;

/// <summary>The top-up days: a gift every day, and a ladder for the days on which something was bought.</summary>
public sealed class ActivityRechargeSystem : ArchiveStore<ActivityRechargeSystem, RTSActivityAccrualRechargeData>
{
    private const int FreeAwardConfig = 76;

    public static int FreeAwardDropID => BaseConfig.Int(FreeAwardConfig);

    public static ActivityBundle? Bundle => ActivitySystem.GetInstance().GetActivityBundle(ActivityIds.AccrualRecharge) is
    { activityState: ActivityState.PRE or ActivityState.PLAY } bundle ? bundle : null;

    public bool IsCollectFreeAward => Data.FreeAwardDay >= Today;

    public bool HasRedpoint => Bundle != null && (!IsCollectFreeAward || Rows<ActivityAccrualRechargeTableData>.All.Any(CanCollect));

    private static int Today => TimeProxy.GetInstance().GetDaysFromFirstPlay();

    [GameStep(GamePhase.StartUp, 14)]
    public void Init()
    {
        MSG_RECHARGE_SUCCESS.Listen(SingletonManager.UserScope, _ => CountToday());
        MSG_ACTIVITY_CLEAR_DATA.Listen(SingletonManager.UserScope, info =>
        {
            if (info.Id == ActivityIds.AccrualRecharge)
            {
                (Data.RechargeDays, Data.RechargeDaysCount, Data.FreeAwardDay) = (-1, 0, -1);
                Data.CollectedIDs.Clear();
            }
        });
    }

    public bool CanCollect(ActivityAccrualRechargeTableData step) =>
        Data.RechargeDaysCount >= step.rechargeDaysID && !Data.CollectedIDs.Contains(step.rechargeDaysID);

    public void Collect(ActivityAccrualRechargeTableData step)
    {
        if (CanCollect(step))
        {
            Data.CollectedIDs.Add(step.rechargeDaysID);
            SendPackage(step.dropID);
        }
    }

    public void CollectFreeAward()
    {
        if (!IsCollectFreeAward)
        {
            Data.FreeAwardDay = Today;
            SendPackage(FreeAwardDropID);
        }
    }

    private static void SendPackage(int dropID) =>
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(dropID, CurrencyObtainPass.累计充值活动));

    private void CountToday()
    {
        if (Bundle?.activityState == ActivityState.PLAY && Data.RechargeDays < Today)
        {
            Data.RechargeDays = Today;
            Data.RechargeDaysCount++;
        }
    }
}
