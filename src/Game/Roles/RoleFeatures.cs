using Game.Events.Holy;
using static Game.Config.GameConstants;

namespace Game.Roles;

/// <summary>
/// The gear slots, pages and buttons of the hero screens. A feature takes over its own in a start-up step:
/// <c>RoleFeatures.GetInstance().Toy.Worn = roleID => RewardLook.OfToy(...)</c>.
/// </summary>
public sealed class RoleFeatures : SingletonObject<RoleFeatures>
{
    public RoleFeature Weapon { get; } = Equipment(EQUIPMENT_TYPE_WEAPON, SystemIds.Weapon, "role_gear_weapon", "icon-sword");

    public RoleFeature Shield { get; } = Equipment(EQUIPMENT_TYPE_SHIELD, SystemIds.Shield, "role_gear_shield", "icon-shield");

    public RoleFeature Ring { get; } = new(SystemIds.Rings, "role_gear_ring", "icon-ring", nameof(UIRingView));

    public RoleFeature Toy { get; } = new(SystemIds.Toys, "玩具系统界面文字key01", "icon-ft-toys", nameof(UIToyView));

    public RoleFeature Wing { get; } = new(SystemIds.Wings, "role_gear_wings", "icon-ft-wings", nameof(UIWingView));

    public RoleFeature GodWeapon { get; } = new(SystemIds.GodWeapons, "role_gear_legend", "icon-ft-forge", nameof(UIGodWeaponView));

    /// <summary>The first page, which is the hero's own and has no view apart.</summary>
    public RoleFeature Hero { get; } = new(SystemIds.Roles, "界面文字key05", "avatar-rumbo", "");

    public RoleFeature Skills { get; } = new(SystemIds.Skills, "界面文字key06", "icon-sk-meteor", nameof(UISkillmentView))
    {
        HasNews = () => Systems.PropGrowthSystem.HasAnyEnableUpgrade(PROP_TYPE_SKILL),
    };

    public RoleFeature Remains { get; } = new(SystemIds.Remains, "界面文字key07", "icon-ft-relics", nameof(UIRemainView));

    public RoleFeature Proficiency { get; } = new(SystemIds.Proficiency, "界面文字key08", "icon-cur-mastery", nameof(UIProficiencyView));

    public RoleFeature Traits { get; } = new(SystemIds.Traits, "界面文字key09", "icon-cur-trait", nameof(UITraitView));

    public RoleFeature Roster { get; } = new(SystemIds.RoleSwitch, "界面文字key04", "icon-refresh", nameof(UIRoleView))
    {
        HasNews = () => Systems.roleSystem.GetRedpointValue(),
        CreateModel = roleID => new UIRoleModel(roleID, OpenSource.RoleInfo),
    };

    public RoleFeature Collection { get; } = new(SystemIds.Collections, "星座", "icon-cur-constellation", nameof(UICollectionView))
    {
        CreateModel = ReturnToHero,
    };

    public RoleFeature Holy { get; } = new(SystemIds.HolyRealm, "大地图入口名称2", "icon-ft-sanctuary", nameof(UIHolyMainView))
    {
        CreateModel = ReturnToHero,
    };

    public IReadOnlyList<RoleFeature> Gear => field ??= [Weapon, Shield, Ring, Toy, Wing, GodWeapon];

    public IReadOnlyList<RoleFeature> Pages => field ??= [Hero, Skills, Remains, Proficiency, Traits];

    private static SystemsManager Systems => SystemsManager.GetInstance();

    [GameStep(GamePhase.Start, 20)]
    internal void LightTheMainTab()
    {
        foreach (var feature in new[] { Weapon, Shield, Skills, Remains, Roster })
        {
            MainTabRedpoints.GetInstance().Add(MainTab.Role, feature.ShowsRedpoint);
        }
    }

    private static UIModel ReturnToHero(int roleID) => new() { WayBack = () => MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Role, null) };

    private static bool CanUpgrade(EquipmentTableData piece) => Systems.PropGrowthSystem.EnableUpgrade(piece.id);

    private static RoleFeature Equipment(int type, string id, string nameKey, string icon) =>
        new(id, nameKey, icon, nameof(UIEquipmentView))
        {
            HasNews = () => !Systems.EquipmentSystem.IsWearingMaxBonusEquipment(type)
                || Array.Exists(Systems.EquipmentSystem.tableDatas.OfType(type), CanUpgrade),
            Worn = _ => Systems.EquipmentSystem.GetWearingEquipmentID(type) is > 0 and var id
                ? RewardLook.Of(new DropResultItem(DropContentItemType.Item, id, 1))
                : null,
            CreateModel = _ => new UIEquipmentModel(type),
        };
}
