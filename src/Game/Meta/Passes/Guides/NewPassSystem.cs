namespace Game.Meta;

/// <summary>The rookie pass. It keeps no period of its own; the activity calendar presents it.</summary>
public sealed class NewPassSystem : ArchiveStore<NewPassSystem, RTSNewPassData>
{
    private const int ProductConfig = 45;

    public GuidePass Pass => new(
        TaskModuleEnum.NewPassTask, Data.IsVip, BaseConfig.Text(ProductConfig), CurrencyObtainPass.新手通行证, "BeginnerBattlePass",
        "beginnerbattlepass");

    public bool HasRedpoint => AllTaskProxy.GetInstance().HasCompleted(TaskModuleEnum.NewPassTask) && Pass.HasRedpoint;

    [GameStep(GamePhase.StartUp, 18, 6)]
    public void Init() => TaskSystem.GetInstance().ActivateModule(TaskModuleEnum.NewPassTask);

    [Grants(Acquisition.GuidePass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().Data.IsVip = true;
}
