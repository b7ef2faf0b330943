/*
 * Read gathers the full public record from the modules of a save, while ReadPower takes just the
 * id and the power, by the same rule. Much of the save refers to things by id, so small helpers
 * look up the level or stars that belong to an id. Where an id is zero or less they give null,
 * which stands for an empty place and is dropped from the lists by OfType. The name and the ids of
 * the look pass through ShownTexts, because other players will see them.
 */
using Server.Saves;

namespace Server.Players;

/// <summary>Takes a person's public record out of their save.</summary>
public static class SavedProfile
{
    private const string PartnerSlotPrefix = "gasla_partner_present_";
    private const int WingsSystemId = 10026;
    private const int GodWeaponsSystemId = 10027;

    public static PvpPlayerInfoModel Read(SaveBundle save)
    {
        var look = SavedModule.Of(save, "r_t_s_player_info_data");
        var player = SavedModule.Of(save, "r_t_s_player_data");
        var equipment = SavedModule.Of(save, "r_t_s_equipment_data");
        // Weapon, shield, skills, gems and partners are kept as bare ids; their levels are all in
        // this dictionary, which Prop reads.
        var props = SavedModule.Of(save, "r_t_s_props_data")["DataDic"];
        var roles = SavedModule.Of(save, "r_t_s_role_data");
        var skills = SavedModule.Of(save, "r_t_s_skill_slot_data")["Slots"].Items.Select(slot => slot["skillId"]);
        // The slots are picked by prefix and put in ordinal order of their keys, so the result
        // does not depend on the order in the save. Ordinal means by character: a key ending in 10
        // comes before one ending in 2.
        var partners = SavedModule.Of(save, "r_t_s_partner")["Dict"]["IntDict"].Entries
            .Where(entry => entry.Key.StartsWith(PartnerSlotPrefix, StringComparison.Ordinal))
            .OrderBy(entry => entry.Key, StringComparer.Ordinal)
            .Select(entry => entry.Value);
        var rings = SavedModule.Of(save, "r_t_s_ring_data");
        // The dictionary is keyed by the ring's instance, while the record shows the ID and Lv
        // found inside that entry.
        var ring = rings["DataDic"].Entry(rings["CurrentRingInstanceID"].Int);
        var weapon = SavedModule.Of(save, "r_t_s_god_weapon_data");
        var sockets = SavedModule.Of(save, "r_t_s_socket_gem_data")["GemSlots"];
        // Decides both wing fields: while the system is closed the avatar is reported as 0,
        // whatever the wing module holds.
        var hasWings = IsOpen(save, WingsSystemId);
        var attributes = player["CombatPropertyDictionary"].Entries;
        return new PvpPlayerInfoModel
        {
            Uid = save.UserID,
            NickName = ShownTexts.Name(look["NickName"].Text),
            HeadIconId = ShownTexts.Id(look["HeadIconId"].Text),
            HeadFrameId = ShownTexts.Id(look["HeadFrameID"].Text),
            TitleFrameId = ShownTexts.Id(look["TitleFrameID"].Text),
            NickNameColorId = ShownTexts.Id(look["NickNameColorID"].Text),
            VipLevel = look["Vip"].Int,
            Constellation = LitStars(SavedModule.Of(save, "r_t_s_collection")["NewLightDic"]),
            FightPower = Power(player),
            Property = { Data = attributes.ToDictionary(entry => entry.Key, entry => BigNumber(entry.Value)) },
            Weapon = Prop(equipment["CurrentWeaponID"]),
            Shield = Prop(equipment["CurrentShieldID"]),
            CurrentRole = Role(roles["DataDic"].Entry(roles["CurrentRoleID"].Int)),
            Roles = [.. roles["DataDic"].Entries.Select(entry => Role(entry.Value)).OfType<ItemData>()],
            Skills = [.. skills.Select(Prop).OfType<PropData>()],
            Ring = ring["ID"].Int > 0 ? new PropData { PropId = ring["ID"].Int, PropLevel = ring["Lv"].Int } : null,
            Gems = [.. sockets.Entries.Select(slot => Prop(slot.Value)).OfType<PropData>()],
            Toy = CarriedToy(save, roles["CurrentRoleID"].Int),
            Remains = ShownRemains(SavedModule.Of(save, "r_t_s_remain")["Dict"]["IntDict"]),
            AvatarUnLock = hasWings ? 1 : 0,
            AvatarID = hasWings ? SavedModule.Of(save, "r_t_s_wing_data")["AvatarID"].Int : 0,
            GodWeaponUnLock = IsOpen(save, GodWeaponsSystemId) ? 1 : 0,
            GodWeaponId = weapon["SkinID"].Int,
            GodWeaponStoneStage = weapon["Stage"].Int,
            GodWeaponStones = Levels(weapon["PartLevelDic"]),
            GodWeaponAvatars = Levels(weapon["SkinLevelDic"]),
            Partners = [.. partners.Select(Prop).OfType<PropData>()],
        };

        // Pairs an id with its level from the props dictionary. An id of zero or less gives null,
        // so Weapon and Shield may be null while the lists just get shorter.
        PropData? Prop(SavedModule id) =>
            id.Int > 0 ? new PropData { PropId = id.Int, PropLevel = props.Entry(id.Int)["PropLevel"].Int } : null;
    }

    /// <summary>The same with nothing but the id and the power.</summary>
    public static PvpPlayerInfoModel ReadPower(SaveBundle save) =>
        new() { Uid = save.UserID, FightPower = Power(SavedModule.Of(save, "r_t_s_player_data")) };

    /// <summary>
    /// PvpFightingCapacity is preferred; CombatEffectiveness steps in when that is zero. Both
    /// readers come through here, so a player's power is the same in a full record and in a short
    /// one.
    /// </summary>
    private static FightData Power(SavedModule player) =>
        BigNumber(player["PvpFightingCapacity"]) is { IsZero: false } shown ? shown : BigNumber(player["CombatEffectiveness"]);

    /// <summary>
    /// A toy names the role that carries it, so the search goes through the toys for the current
    /// role; the first match counts, and without one the result is null.
    /// </summary>
    private static ItemData? CarriedToy(SaveBundle save, int roleId) => SavedModule.Of(save, "r_t_s_toy_data")["ToyDatas"].Entries
        .Where(toy => toy.Value["RoleId"].Int == roleId)
        .Select(toy => new ItemData { ItemId = toy.Value["Id"].Int, PropLevel = toy.Value["Lv"].Int, StarLevel = toy.Value["Quality"].Int })
        .FirstOrDefault();

    /// <summary>
    /// A key that begins with equippedRemain_ holds the id of the remain in that place, and places
    /// with no positive id are skipped. Level and stars are under keys built from the id: for id 12
    /// they are Remain_12_level and Remain_12_breakthrough in _kwdRealDic.
    /// </summary>
    private static ItemData[] ShownRemains(SavedModule keys) =>
    [
        .. from place in keys.Entries
           where place.Key.StartsWith("equippedRemain_", StringComparison.Ordinal) && place.Value.Int > 0
           orderby place.Key
           let id = place.Value.Int
           select new ItemData
           {
               ItemId = id,
               PropLevel = keys["_kwdRealDic"][$"Remain_{id}_level"].Int,
               StarLevel = keys["_kwdRealDic"][$"Remain_{id}_breakthrough"].Int,
           },
    ];

    /// <summary>
    /// A system counts as open when its entry is above zero.
    /// </summary>
    private static bool IsOpen(SaveBundle save, int systemId) =>
        SavedModule.Of(save, "r_t_s_system_data")["SystemDatas"].Entry(systemId).Int > 0;

    /// <summary>
    /// The save nests two dictionaries, role to stars and star to level, and the result keeps that
    /// shape with numeric keys.
    /// </summary>
    private static Constellation LitStars(SavedModule starsByRole)
    {
        var sky = new Constellation();
        foreach (var (role, stars) in starsByRole.Entries)
        {
            // A role key that is not a number goes under 0. Assigning by index lets a later role
            // with the same number replace the earlier one.
            var lights = sky.Data.Data[int.TryParse(role, out var id) ? id : 0] = new NewLightKwdRealDicData();
            foreach (var star in Levels(stars))
            {
                lights.Data[(int)star.PropId] = (int)star.PropLevel;
            }
        }

        return sky;
    }

    /// <summary>
    /// Flattens a dictionary of id to level into a list; a key that is not a number becomes id 0
    /// instead of failing the whole record. God weapon stones, their avatars and the lit stars all
    /// use it.
    /// </summary>
    private static PropData[] Levels(SavedModule levelsById) =>
    [
        .. levelsById.Entries
            .Select(entry => new PropData { PropId = int.TryParse(entry.Key, out var id) ? id : 0, PropLevel = entry.Value.Int }),
    ];

    /// <summary>
    /// PromotionLv is used twice: it is shown as the stars, and it sets the cap up to which
    /// HeroLevels turns the experience into a level. Null when there is no role id, as for a
    /// current role that is not set.
    /// </summary>
    private static ItemData? Role(SavedModule role)
    {
        var (id, stars) = (role["RoleID"].Int, role["PromotionLv"].Int);
        return id > 0 ? new ItemData { ItemId = id, PropLevel = HeroLevels.Of(role["RoleExp"].Int, stars), StarLevel = stars } : null;
    }

    private static FightData BigNumber(SavedModule number) => new() { Number = number["Number"].Number, Power = number["Power"].Int };
}
