using Protocol;
using Server.Saves;

namespace Server.Players;

/// <summary>Takes a person's public record out of their save.</summary>
public static class SavedProfile
{
    public static PvpPlayerInfoModel Read(SaveBundle save)
    {
        var look = SavedModule.Of(save, "r_t_s_player_info_data");
        var player = SavedModule.Of(save, "r_t_s_player_data");
        var equipment = SavedModule.Of(save, "r_t_s_equipment_data");
        var props = SavedModule.Of(save, "r_t_s_props_data")["DataDic"];
        var shownPower = BigNumber(player["PvpFightingCapacity"]);
        return new PvpPlayerInfoModel
        {
            Uid = save.UserID,
            NickName = look["NickName"].Text,
            HeadIconId = look["HeadIconId"].Text,
            HeadIconUrl = look["HeadIconUrl"].Text,
            HeadFrameId = look["HeadFrameID"].Text,
            TitleFrameId = look["TitleFrameID"].Text,
            NickNameColorId = look["NickNameColorID"].Text,
            VipLevel = look["Vip"].Int,
            FightPower = shownPower.IsZero ? BigNumber(player["CombatEffectiveness"]) : shownPower,
            Property = { Data = player["CombatPropertyDictionary"].Entries.ToDictionary(entry => entry.Key, entry => BigNumber(entry.Value)) },
            Weapon = Prop(equipment["CurrentWeaponID"]),
            Shield = Prop(equipment["CurrentShieldID"]),
        };

        PropData? Prop(SavedModule id) => id.Int > 0 ? new PropData { PropId = id.Int, PropLevel = props.Entry(id.Int)["PropLevel"].Int } : null;
    }

    private static FightData BigNumber(SavedModule number) => new() { Number = number["Number"].Number, Power = number["Power"].Int };
}
