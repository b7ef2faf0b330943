/*
 * Holds the names of the server's data modules twice over: as a list, where order and repetition
 * count, and as a set for asking whether a name is known. The set is built from the list, so a
 * module is added or removed in the list alone. Position matters there, so a new name must go
 * where the server expects it and not where it sorts best. Names follow no common ending, some
 * closing with "_data" and others not, so they have to be given in full.
 */
using System.Collections.Frozen;

namespace Game.Config;

public static partial class GameConstants
{
    /// <summary>The module list as the server expects it: in this order, with the mail module twice.</summary>
    public static readonly IReadOnlyList<string> GAME_TABLES =
    [
        "r_t_s_level_data", "r_t_s_tutorial_data", "r_t_s_system_data", "r_t_s_mail_data", "r_t_s_skill_slot_data",
        "r_t_s_activity_system_data", "r_t_s_pass_data", "r_t_s_latest_pass_data", "r_t_s_gala_pass_data", "r_t_s_ad_data",
        "r_t_s_task_data", "r_t_s_attribute_growth_data", "r_t_s_blessing_buff_data", "r_t_s_double_speed_combat_data",
        "r_t_s_equipment_data", "r_t_s_on_hook_data", "r_t_s_props_data", "r_t_s_role_data", "r_t_s_roulette_data",
        "r_t_s_seven_days_task_data", "r_t_s_shop_data", "r_t_s_summon_data", "r_t_s_player_data", "r_t_s_check_in", "r_t_s_coin",
        "r_t_s_dungeon", "r_t_s_illustration", "r_t_s_level_record", "r_t_s_mining", "r_t_s_proficiency", "r_t_s_proficiency_break",
        "r_t_s_research", "r_t_s_time", "r_t_s_trait", "r_t_s_mining_region", "r_t_s_partner", "r_t_s_remain", "r_t_s_floatage",
        "r_t_s_level_experience_data", "r_t_s_alchemy_data", "r_t_s_global_buff", "r_t_s_vip", "r_t_s_version", "r_t_s_ring_data",
        "r_t_s_new_pass_data", "r_t_s_growth_journal_data", "r_t_s_assault_v2_data", "r_t_s_toy_data", "r_t_s_stronghold",
        "r_t_s_socket_gem_data", "r_t_s_sacrifice_data", "r_t_s_fishbowl_data", "r_t_s_fish_pond_data", "r_t_s_fish_daily_order_task_data",
        "r_t_s_fish_vip", "r_t_s_fishing_auto_play", "r_t_s_fishing_illustration", "r_t_s_fishing_item_record", "r_t_s_fishing_result",
        "r_t_s_fish_new_pass_data", "r_t_s_fishery", "r_t_s_fish_bait_data", "r_t_s_head_icon_data", "r_t_s_player_info_data",
        "r_t_s_lord_data", "r_t_s_activity_crazy_party_data", "r_t_s_activity_copy_party_data", "r_t_s_activity_fish_party_data",
        "r_t_s_tower_data", "r_t_s_wing_data", "r_t_s_arena", "r_t_s_activity_weekly_data", "r_t_s_activity_accrual_recharge_data",
        "r_t_s_choose_role", "r_t_s_limited_roles_package_data", "r_t_s_fishing_food", "r_t_s_holy", "r_t_s_holy_vip",
        "r_t_s_pata_pass_data", "r_t_s_role_piece_lottery", "r_t_s_mail_data", "r_t_s_endless_dungeon", "r_t_s_endless_dungeon_shop_data",
        "r_t_s_endless_pass_data", "r_t_s_urban_chapter_list", "r_t_s_urban_activating_chapter", "r_t_s_manor_vip", "r_t_s_manor_task_data",
        "r_t_s_manor_datas", "r_t_s_sheep", "r_t_s_sheep_level_select", "r_t_s_activity_theme_data", "r_t_s_collection", "r_t_s_title_data",
        "r_t_s_p_v_p_shop_data", "r_t_s_starry_base_data", "r_t_s_manor_robot_list_data", "r_t_s_purchase_event_monster_stomp",
        "r_t_s_purchase_event_sheep", "r_t_s_bloc_war_data", "r_t_s_gu_gu_act_data", "r_t_s_gu_gu_act_rolette_data",
        "r_t_s_player_snapshot", "r_t_s_world_map_data", "r_t_s_god_weapon_data", "r_t_s_backpack_data", "r_t_s_fish_main_data",
        "r_t_s_fish_restaurant_data", "r_t_s_sprint_list_data", "r_t_s_gacha_role_card_data", "r_t_s_sprint_shop_data",
        "r_t_s_destroy_building", "r_t_s_constellation_tower_data", "r_t_s_arena_pass_data", "r_t_s_privilege_data", "r_t_s_union_data",
        "r_t_s_union_shop_data", "r_t_s_chat_record_data", "r_t_s_union_tech",
    ];

    /// <summary>
    /// Built once from the list above. Static fields of one file are initialised from top to
    /// bottom, so this line has to stay below GAME_TABLES; above it, the list would still be null.
    /// The repeated mail module becomes a single entry, which makes the set's Count smaller than
    /// the list's. Neither that Count nor the set's enumeration order can stand in for the list.
    /// Lookups are case-sensitive.
    /// </summary>
    public static readonly FrozenSet<string> GAME_TABLES_SET = [.. GAME_TABLES];
}
