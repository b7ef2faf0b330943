/*
 * Gathers the player's present state from the game's singletons into fresh records, and keeps
 * nothing between calls. GetPlayerFightInfo gives a short summary, GetPlayerInfo the full side
 * that a replay can be built from, and GetRoleItemDatas the given roles as items. The two that
 * take role ids get levels and stars from the same helpers, so their figures agree.
 */
using static Game.Config.GameConstants;

namespace Game.Replay;

/// <summary>Builds the records about the player that PvP requests carry.</summary>
public static class NetWorksPlayerDataHelper
{
    public static FightInfo GetPlayerFightInfo() => new()
    {
        Fight = Player.GetInstance().PVPFightingCapacity,
        Attack = Attribute(COMBAT_ATTRIBUTE_ATTACK_POWER),
        CriRatio = Attribute(COMBAT_ATTRIBUTE_CRIT_RATE),
        Critical = Attribute(COMBAT_ATTRIBUTE_CRITIAL_DAMAGE),
        Dodge = Attribute(COMBAT_ATTRIBUTE_DODGE_RATE),
    };

    /// <summary>
    /// Role ids, levels and stars become parallel lists matched by position. The ids are walked
    /// three times, so the sequence has to give the same ids in the same order on each pass.
    /// </summary>
    public static PlayerInfo GetPlayerInfo(IEnumerable<int> roleIDs)
    {
        var systems = SystemsManager.GetInstance();
        var profile = PlayerInfoProxy.GetInstance();
        return new PlayerInfo
        {
            Uid = User.UserID,
            RoleIds = [.. roleIDs],
            RoleLevelList = [.. roleIDs.Select(LevelOf)],
            RolePromotionLevels = [.. roleIDs.Select(StarsOf)],
            PartnerIds = [.. systems.Partner.presences.Select(partner => partner.id)],
            SkillIds = [.. systems.skillmentSystem.ProxyLogic.GetSkillIds()],
            AvatarID = Player.GetInstance().CurrentWingID,
            GodWeaponAvatarId = Player.GetInstance().CurrentGodWeaponSkinID,
            Property = Player.GetInstance().GetPropertyData(),
            NickName = profile.NickName,
            HeadIconId = profile.HeadIconId,
            HeadIconUrl = profile.HeadIconUrl,
            HeadFrameId = profile.HeadFrameID,
            TitleFrameId = profile.TitleFrameID,
            NickNameColorId = profile.NickNameColorID,
            VipLevel = profile.Vip,
        };
    }

    public static ItemData[] GetRoleItemDatas(IEnumerable<int> roleIDs) =>
        [.. roleIDs.Select(id => new ItemData { ItemId = id, PropLevel = LevelOf(id), StarLevel = StarsOf(id) })];

    private static int LevelOf(int roleID) => SystemsManager.GetInstance().roleSystem.GetRole_Level_Exp(roleID).Level;

    private static int StarsOf(int roleID) => SystemsManager.GetInstance().roleSystem.ProxyLogic.GetRolePormotionLevel(roleID);

    /// <summary>
    /// Gives zero both while the main role has no attributes yet and when it lacks this one, so a
    /// request can be built at any time.
    /// </summary>
    private static OperationData Attribute(int id) =>
        Player.GetInstance().MainRoleProperty is { } attributes && attributes.ContainsProperty(id) ? attributes[id] : OperationData.Zero;
}
