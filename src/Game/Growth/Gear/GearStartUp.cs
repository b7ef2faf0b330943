/*
 * Hooks the gear systems into shared registries in two start steps, the second ordered after the
 * first. JoinFightsAndRewards supplies skill levels, battle hooks and the handling of wing skins
 * among rewards; FillTheHeroTab describes the wing, god weapon and ring slots. Levels, worn skins
 * and red points are handed over as lambdas, so they are read from the proxies when asked for and
 * not frozen at start-up.
 */
namespace Game.Growth;

/// <summary>Gives wings, god weapons, rings and gems their places in the fight, among the rewards and on the hero tab.</summary>
public static class GearStartUp
{
    private static SystemsManager Systems => SystemsManager.GetInstance();

    [GameStep(GamePhase.Start, 21)]
    internal static void JoinFightsAndRewards()
    {
        var levels = SkillLevels.GetInstance();
        // Wings and gems look their level up by skill, while the god weapon and the ring ignore
        // the skill ID and report one current level.
        levels.Register(SystemEnum.WIND, skillID => Systems.wingSystem.GetStar(skillID));
        levels.Register(SystemEnum.GOD_WEAPON, _ => Systems.godWeaponSystem.GetAvatarSkillLevel());
        levels.Register(SystemEnum.RING, _ => RingProxy.GetInstance().CurrentRingLv);
        levels.Register(SystemEnum.GEM, skillID => Systems.socketGemSystem.GetGemLvBySkillID(skillID));

        var hooks = BattleHooks.GetInstance();
        // WornSkin is resolved at call time, so a skin changed later is picked up without
        // registering again.
        hooks.GodWeaponNormalAttacks = () => GodWeaponProxy.GetInstance().GodWeaponNormalAttackSkillIDs(GodWeaponProxy.WornSkin);
        hooks.RoleCreated += role =>
        {
            Systems.wingSystem.EquipPassiveSkill();
            WingGraphicManager.Attach(role.graphic?.Figure, WingProxy.GetInstance().AvatarID);
        };

        var rewards = DropSystem.GetInstance().Output;
        rewards.Register(DropContentItemType.WingAvatar, grant => WingProxy.GetInstance().UnlockAvatar(grant.Item.ID));
        rewards.RegisterDuplicate(DropContentItemType.WingAvatar, WingProxy.WorthOfDuplicate);
    }

    [GameStep(GamePhase.Start, 21, 1)]
    internal static void FillTheHeroTab()
    {
        var slots = RoleFeatures.GetInstance();
        slots.Wing.ViewName = nameof(UIWingView);
        slots.Wing.HasNews = () => Systems.wingSystem.CanGrow || Systems.wingSystem.EnableAddSkin();
        slots.Wing.Worn = _ => RewardLook.Of(new DropResultItem(DropContentItemType.WingAvatar, WingProxy.GetInstance().AvatarID, 1));
        slots.GodWeapon.ViewName = nameof(UIGodWeaponView);
        slots.GodWeapon.HasNews = () => GodWeaponProxy.GetInstance().CanGrow || GodWeaponProxy.GetInstance().EnableUpStarCurrency();
        slots.GodWeapon.Worn = _ => GodWeaponAvatarTableDatas.LookOf(GodWeaponProxy.GetInstance().SkinID);
        slots.Ring.ViewName = nameof(UIRingView);
        // With two rings and none current the dot lights; with no rings, or with one current, it
        // stays dark.
        slots.Ring.HasNews = () => RingProxy.GetInstance() is { RingCount: > 0, CurrentRing: null };
        slots.Ring.Worn = _ => RingProxy.GetInstance().CurrentRing?.Row?.Look;
        MainTabRedpoints.GetInstance().Add(MainTab.Role, () => slots.Wing.IsOpen && Systems.wingSystem.EnableAddSkin());
    }
}
