/*
 * Builds the main game's growth systems once, in the constructor, and registers the attribute
 * providers among them with Registry, which from then on routes their changes. Init then feeds six
 * systems their stored data, starts PropGrowthSystem and starts the providers in a hand-written
 * order. Code that must work for both copies of the progress asks Current, which picks this object
 * or the theme's systems by PropertyManager's IsInTheme. The main role's property and fighting
 * capacity are not held here but read from Player. ChangeUser passes through Registry to the
 * registered providers.
 */
using Game.Events.Holy;
using Game.Modes.BlocWar;
using Game.Modes.Dungeons;
using Game.Modes.Fishing;
using Game.Modes.Urban;
using Game.Union;
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Creates the main game's attribute providers and starts them, in a fixed order, after every archive load.</summary>
public sealed class SystemsManager : SingletonObject<SystemsManager>, IChangeUser, IProgressSystems
{
    private const int EquippableRemains = 7;

    public SystemsManager()
    {
        // Comes first because the equipment, partner, skillment and socket gem systems below take
        // it as an argument. It is not registered, so Registry neither asks it for parameters nor
        // tells it of a user change.
        PropGrowthSystem = new PropGrowthSystem(belong2MainLevel: true);
        AttributeInitialValueSystem = Registry.Register(new AttributeInitialValueSystem());
        EquipmentSystem = Registry.Register(new EquipmentSystem(PropGrowthSystem));
        AttributeGrowthSystem = Registry.Register(new AttributeGrowthSystem(isMainLevel: true, CURRENCY_TYPE_GOLD));
        BlessingBuffSystem = Registry.Register(new BlessingBuffSystem());
        CollectionBuffSystem = Registry.Register(new CollectionBuffSystem());
        PrivilegeSystem = Registry.Register(new PrivilegeSystem());
        Partner = Registry.Register(new PartnerSystem(PropGrowthSystem));
        buff = Registry.Register(new BuffSystem());
        // Must be built before RemainSystem and RoleSystem, which receive this very object;
        // created later, the property would still be null when they read it.
        skillmentSystem = Registry.Register(new SkillmentSystem(PropGrowthSystem));
        skillBuffSystem = Registry.Register(new SkillBuffSystem());
        Illustration = Registry.Register(new IllustrationSystem());
        Research = Registry.Register(new ResearchSystem());
        Remain = Registry.Register(new RemainSystem(skillmentSystem, EquippableRemains));
        // Both go into the same Registry, so each number has to lead to a different SystemType, or
        // the second Add throws.
        Proficiencies = [Registry.Register(new ProficiencySystem(0)), Registry.Register(new ProficiencySystem(1))];
        Trait = Registry.Register(new TraitSystem());
        advertisementVipSystem = Registry.Register(new AdvertisementVipSystem());
        roleSystem = Registry.Register(new RoleSystem(
            isMainLevel: true,
            increaseExpWithPropertyBuff: true,
            CURRENCY_TYPE_GOLD,
            CURRENCY_TYPE_EXP_CRYSTAL,
            CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL,
            skillmentSystem));
        ringSystem = Registry.Register(new RingSystem());
        assDunSystem = Registry.Register(new AssaultDungeonSystem());
        toySystem = Registry.Register(new ToySystem());
        socketGemSystem = Registry.Register(new SocketGemSystem(PropGrowthSystem));
        fishbowlSystem = Registry.Register(new FishbowlSystem());
        wingSystem = Registry.Register(new WingSystem());
        godWeaponSystem = Registry.Register(new GodWeaponSystem());
        blocWarBuffSystem = Registry.Register(new BlocWarBuffSystem());
        unionBossBuffSystem = Registry.Register(new UnionBossBuffSystem());
        holySystem = Registry.Register(new HolySystem());
        urbanBuffSystem = Registry.Register(new UrbanBuffSystem());
        UnionTech = Registry.Register(new UnionTechSystem());
    }

    /// <summary>The systems of the progress being played: the theme's inside the themed activity, else the main game's.</summary>
    public static IProgressSystems Current =>
        PropertyManager.GetInstance().IsInTheme ? Battlefield.Theme.Systems : GetInstance();

    /// <summary>
    /// Initialised before the constructor body runs, which the Register calls there depend on.
    /// </summary>
    public ProviderRegistry Registry { get; } = new();

    public PropGrowthSystem PropGrowthSystem { get; }

    public AttributeInitialValueSystem AttributeInitialValueSystem { get; }

    public EquipmentSystem EquipmentSystem { get; }

    public AttributeGrowthSystem AttributeGrowthSystem { get; }

    public BlessingBuffSystem BlessingBuffSystem { get; }

    public CollectionBuffSystem CollectionBuffSystem { get; }

    public PrivilegeSystem PrivilegeSystem { get; }

    public PartnerSystem Partner { get; }

    public BuffSystem buff { get; }

    public SkillmentSystem skillmentSystem { get; }

    public SkillBuffSystem skillBuffSystem { get; }

    public IllustrationSystem Illustration { get; }

    public ResearchSystem Research { get; }

    public RemainSystem Remain { get; }

    /// <summary>
    /// The index in the list equals the number given to the constructor: Proficiencies[1] is
    /// ProficiencySystem(1).
    /// </summary>
    public IReadOnlyList<ProficiencySystem> Proficiencies { get; }

    public TraitSystem Trait { get; }

    public AdvertisementVipSystem advertisementVipSystem { get; }

    public RoleSystem roleSystem { get; }

    public RingSystem ringSystem { get; }

    public AssaultDungeonSystem assDunSystem { get; }

    public ToySystem toySystem { get; }

    public SocketGemSystem socketGemSystem { get; }

    public FishbowlSystem fishbowlSystem { get; }

    public WingSystem wingSystem { get; }

    public GodWeaponSystem godWeaponSystem { get; }

    public BlocWarBuffSystem blocWarBuffSystem { get; }

    public UnionBossBuffSystem unionBossBuffSystem { get; }

    public HolySystem holySystem { get; }

    public UrbanBuffSystem urbanBuffSystem { get; }

    public UnionTechSystem UnionTech { get; }

    /// <summary>
    /// Read from Player at each access, so a role property set later is seen at once; null until
    /// one has been set.
    /// </summary>
    public RoleProperty? MainRoleProperty => Player.GetInstance().MainRoleProperty;

    public FightingCapacity FightingCapacity => Player.GetInstance().FightingCapacity;

    public void SetMainRoleProperty(RoleProperty roleProperty) => Player.GetInstance().SetMainRoleProperty(roleProperty);

    /// <summary>
    /// A further run feeds the new data to the same provider objects, since the constructor alone
    /// creates them.
    /// </summary>
    [GameStep(GamePhase.StartUp, 7)]
    public void Init()
    {
        // All six systems get their stored data before the first Init below, so an Init may read
        // from another of them whatever the start order.
        PropGrowthSystem.PassInStorageData(PropProxy.GetInstance().Data);
        skillmentSystem.PassInStorageData(SkillmentProxy.GetInstance().Data);
        AttributeGrowthSystem.PassInStorageData(AttributeGrowthProxy.GetInstance().Data);
        Remain.PassInStorageData(RemainProxy.GetInstance().Data);
        Partner.PassInStorageData(PartnerProxy.GetInstance().Data);
        roleSystem.PassInStorageData(RoleProxy.GetInstance().Data);

        // Started by its own call, ahead of the providers that were built on it.
        PropGrowthSystem.Init();
        // Neither the constructor's order nor the registry's key order: CollectionBuffSystem and
        // PrivilegeSystem, for example, are created before Partner but start after roleSystem. The
        // list is kept by hand, so a new provider has to be added here as well as in the
        // constructor to be started.
        BaseSystem[] startOrder =
        [
            AttributeInitialValueSystem, skillmentSystem, skillBuffSystem, EquipmentSystem, AttributeGrowthSystem, BlessingBuffSystem,
            Remain, Partner, Illustration, Research, .. Proficiencies, Trait, advertisementVipSystem, roleSystem, CollectionBuffSystem,
            PrivilegeSystem, ringSystem, assDunSystem, toySystem, socketGemSystem, fishbowlSystem, wingSystem, godWeaponSystem,
            blocWarBuffSystem, unionBossBuffSystem, holySystem, urbanBuffSystem, UnionTech,
        ];
        foreach (var provider in startOrder)
        {
            provider.Init();
            Stage.Breathe();
        }
    }

    /// <summary>
    /// Reaches the providers in key order, not in the order in which Init starts them.
    /// </summary>
    public void ChangeUser() => Registry.ChangeUser();
}
