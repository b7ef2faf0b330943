/*
 * Holds one shared description for each gear slot, page and button of the hero screens, so that
 * the screens can draw and open them without knowing the systems behind them. Entries without a
 * view name, news check or model here keep the defaults of RoleFeature until their owner sets
 * them. UIRoleInfoView draws the Gear and Pages lists in their order, and a start step ties some
 * entries to the red point of the main tab.
 */
using static Game.Config.GameConstants;

namespace Game.Roles;

/// <summary>
/// The gear slots, pages and buttons of the hero screens. A feature takes over its own in a start-up step:
/// <c>RoleFeatures.GetInstance().Toy.Worn = roleID => RewardLook.OfToy(...)</c>.
/// </summary>
public sealed class RoleFeatures : SingletonObject<RoleFeatures>
{
    public RoleFeature Weapon { get; } = new(SystemIds.Weapon, "role_gear_weapon", "icon-sword");

    public RoleFeature Shield { get; } = new(SystemIds.Shield, "role_gear_shield", "icon-shield");

    public RoleFeature Ring { get; } = new(SystemIds.Rings, "role_gear_ring", "icon-ring");

    public RoleFeature Toy { get; } = new(SystemIds.Toys, "玩具系统界面文字key01", "icon-ft-toys");

    public RoleFeature Wing { get; } = new(SystemIds.Wings, "role_gear_wings", "icon-ft-wings");

    public RoleFeature GodWeapon { get; } = new(SystemIds.GodWeapons, "role_gear_legend", "icon-ft-forge");

    /// <summary>The first page, which is the hero's own and has no view apart.</summary>
    public RoleFeature Hero { get; } = new(SystemIds.Roles, "界面文字key05", "avatar-rumbo", "");

    public RoleFeature Skills { get; } = new(SystemIds.Skills, "界面文字key06", "icon-sk-meteor", nameof(UISkillmentView))
    {
        HasNews = () => Systems.PropGrowthSystem.HasAnyEnableUpgrade(PROP_TYPE_SKILL),
    };

    public RoleFeature Remains { get; } = new(SystemIds.Remains, "界面文字key07", "icon-ft-relics");

    public RoleFeature Proficiency { get; } = new(SystemIds.Proficiency, "界面文字key08", "icon-cur-mastery");

    public RoleFeature Traits { get; } = new(SystemIds.Traits, "界面文字key09", "icon-cur-trait");

    public RoleFeature Roster { get; } = new(SystemIds.RoleSwitch, "界面文字key04", "icon-refresh", nameof(UIRoleView))
    {
        HasNews = () => Systems.roleSystem.GetRedpointValue(),
        CreateModel = roleID => new UIRoleModel(roleID, OpenSource.RoleInfo),
    };

    public RoleFeature Collection { get; } = new(SystemIds.Collections, "星座", "icon-cur-constellation")
    {
        CreateModel = ReturnToHero,
    };

    public RoleFeature Holy { get; } = new(SystemIds.HolyRealm, "大地图入口名称2", "icon-ft-sanctuary")
    {
        CreateModel = ReturnToHero,
    };

    /// <summary>
    /// The list is built on first use and holds the same objects as the properties, so what a
    /// feature sets on its entry later shows here too.
    /// </summary>
    public IReadOnlyList<RoleFeature> Gear => field ??= [Weapon, Shield, Ring, Toy, Wing, GodWeapon];

    /// <summary>
    /// The position is the page number that UIRoleInfoView uses, and its page 0 is the hero's own,
    /// so Hero has to stay first.
    /// </summary>
    public IReadOnlyList<RoleFeature> Pages => field ??= [Hero, Skills, Remains, Proficiency, Traits];

    private static SystemsManager Systems => SystemsManager.GetInstance();

    [GameStep(GamePhase.Start, 20)]
    internal void LightTheMainTab()
    {
        foreach (var feature in new[] { Weapon, Shield, Skills, Remains, Roster })
        {
            // GetPoint is handed over as a method and not as a result, so a HasNews or Point that
            // is set after this step still counts.
            MainTabRedpoints.GetInstance().Add(MainTab.Role, feature.GetPoint);
        }
    }

    private static UIModel ReturnToHero(int roleID) => new() { WayBack = () => MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Role, null) };
}
