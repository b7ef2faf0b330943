namespace Game.Modes.Fishing;

/// <summary>The fishing pass: a ladder of tasks that starts over, unbought, with every period.</summary>
public sealed class FishNewPassSystem : ArchiveStore<FishNewPassSystem, RTSFishNewPassData>
{
    private const TaskModuleEnum Module = TaskModuleEnum.FishNewPassTask;
    private const int Config = 1500001;

    public GuidePass Pass =>
        new(Module, Data.IsVip, BaseConfig.Text(Config, 2), CurrencyObtainPass.钓鱼新手通行证, "FIshBattlePass", "fIshbattlepass");

    public bool HasRedpoint => AllTaskProxy.GetInstance().HasCompleted(Module) && Pass.HasRedpoint;

    public long LeftTime => Math.Max(0, Data.EndTimestamp - TimeHelper.GetTimeStamp());

    private static long PeriodSeconds => BaseConfig.Long(Config, 1) * TimeHelper.SecondsPerDay;

    [GameStep(GamePhase.StartUp, 18, 7)]
    public void Init() => SystemManagement.WhenOpen(SystemIds.Fishing, SingletonManager.UserScope, () =>
    {
        if (Data.EndTimestamp == 0 || WrongClock.HoldsUp(Data.EndTimestamp - PeriodSeconds))
        {
            Data.EndTimestamp = TimeHelper.GetTimeStamp_Zero() + PeriodSeconds;
        }

        TaskSystem.GetInstance().ActivateModule(Module);
        HandleTime();
        SingletonManager.UserScope.EverySecond(HandleTime);
    });

    [SoldDuring(Acquisition.FishingPass)]
    private static long Run() => GetInstance() is { LeftTime: > 0 } pass ? pass.Data.EndTimestamp : SalePeriods.Over;

    [Grants(Acquisition.FishingPass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().Data.IsVip = true;

    private void HandleTime()
    {
        var overdue = TimeHelper.GetTimeStamp() - Data.EndTimestamp;
        if (overdue <= 0)
        {
            return;
        }

        Data.IsVip = false;
        Data.EndTimestamp += (((overdue - 1) / PeriodSeconds) + 1) * PeriodSeconds;
        AllTaskProxy.GetInstance().ClearTaskStorageData(Module, -1);
        MSG_FISH_NEW_PASS_END.Post();
    }
}
