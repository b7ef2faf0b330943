/*
 * Builds the growth systems of a theme run, registers them with one provider registry and binds
 * them to the run's stored data. The constructor only wires the systems to each other; Init then
 * hands each stored part to its system before it starts them, so it has to run before they can
 * work on a run. The main role property and the fighting capacity are not held here but read from
 * the theme player. ChangeUser freezes the registry and passes the change on to the player and the
 * registry.
 */
using static Game.Config.GameConstants;

namespace Game.Events.Fair;

/// <summary>The second set of growth systems, which is bound to the copy of the progress in the run being played.</summary>
public sealed class SystemsManager_ActivityTheme : SingletonObject<SystemsManager_ActivityTheme>, IChangeUser, IProgressSystems
{
    public const int EquippableRemains = 6;

    private readonly AttributeInitialValueSystem _initialValues;

    public SystemsManager_ActivityTheme()
    {
        _initialValues = Registry.Register(new AttributeInitialValueSystem());
        AttributeGrowthSystem = Registry.Register(new AttributeGrowthSystem(isMainLevel: false, CURRENCY_TYPE_ACTIVITY_THEME_GOLD));
        // PropGrowthSystem can be passed on here because property initializers run before the
        // constructor body.
        Partner = Registry.Register(new PartnerSystem(PropGrowthSystem));
        // Created before the relic, role and holy systems, which take it in their constructors;
        // placed after them, it would reach them as null.
        skillmentSystem = Registry.Register(new SkillmentSystem(PropGrowthSystem));
        skillBuffSystem = Registry.Register(new SkillBuffSystem());
        Remain = Registry.Register(new RemainSystem(skillmentSystem, EquippableRemains));
        roleSystem = Registry.Register(new RoleSystem(
            isMainLevel: false,
            increaseExpWithPropertyBuff: false,
            CURRENCY_TYPE_ACTIVITY_THEME_GOLD,
            CURRENCY_TYPE_ACTIVITY_THEME_INTENSIFY,
            CURRENCY_TYPE_ACTIVITY_THEME_BREAK_THROUGH,
            skillmentSystem));
        activityThemeRoleRisingStarBuffSystem = Registry.Register(new ActivityThemeRoleRisingStarSystem());
        holySystem = Registry.Register(new ActivityHolySystem(skillmentSystem));
    }

    public ProviderRegistry Registry { get; } = new() { Freezed = true };

    public PropGrowthSystem PropGrowthSystem { get; } = new(belong2MainLevel: false);

    public AttributeGrowthSystem AttributeGrowthSystem { get; }

    public PartnerSystem Partner { get; }

    public RemainSystem Remain { get; }

    public SkillmentSystem skillmentSystem { get; }

    public SkillBuffSystem skillBuffSystem { get; }

    public RoleSystem roleSystem { get; }

    public ActivityThemeRoleRisingStarSystem activityThemeRoleRisingStarBuffSystem { get; }

    public ActivityHolySystem holySystem { get; }

    public RoleProperty? MainRoleProperty => Player.MainRoleProperty;

    public FightingCapacity FightingCapacity => Player.FightingCapacity;

    private static ActivityThemePlayer Player => ActivityThemeSystem.GetInstance().activityThemePlayer;

    public void SetMainRoleProperty(RoleProperty roleProperty) => Player.SetMainRoleProperty(roleProperty);

    public void Init(RTSActivityThemeItemData run)
    {
        AttributeGrowthSystem.PassInStorageData(run.AtttributeGrowthData);
        PropGrowthSystem.PassInStorageData(run.PropsData);
        Remain.PassInStorageData(run.RemainsData);
        skillmentSystem.PassInStorageData(run.SkillmentData);
        Partner.PassInStorageData(run.PartnerData);
        roleSystem.PassInStorageData(run.RoleData);

        // Started ahead of the list below, which does not contain it; the partner and skill
        // systems are built on it.
        PropGrowthSystem.Init();
        BaseSystem[] startOrder =
        [
            AttributeGrowthSystem, _initialValues, Remain, skillmentSystem, skillBuffSystem, Partner, roleSystem, holySystem,
            activityThemeRoleRisingStarBuffSystem,
        ];
        // The array sets the order of starting, so a new system must be added at the right place
        // in it as well as registered in the constructor.
        Array.ForEach(startOrder, provider => provider.Init());
    }

    public void Release() => holySystem.Release();

    public void ChangeUser()
    {
        // Frozen first, so that the registry already stands still while the player and then the
        // providers change user.
        Registry.Freezed = true;
        Player.ChangeUser();
        Registry.ChangeUser();
    }
}
