using System.Collections.Frozen;

namespace Game.Config;

public static partial class GameConstants
{
    public const string GAME_RTS_TABLE_LEVELDATA = "r_t_s_level_data";
    public const string GAME_RTS_TABLE_TUTORIALDATA = "r_t_s_tutorial_data";
    public const string GAME_RTS_TABLE_SYSTEMDATA = "r_t_s_system_data";
    public const string GAME_RTS_TABLE_MAILDATA = "r_t_s_mail_data";
    public const string GAME_RTS_TABLE_SKILLSLOTDATA = "r_t_s_skill_slot_data";
    public const string GAME_RTS_TABLE_ACTIVITYDATA = "r_t_s_activity_system_data";
    public const string GAME_RTS_TABLE_PASSDATA = "r_t_s_pass_data";
    public const string GAME_RTS_TABLE_LATESTPASSDATA = "r_t_s_latest_pass_data";
    public const string GAME_RTS_TABLE_GALAPASSDATA = "r_t_s_gala_pass_data";
    public const string GAME_RTS_TABLE_AD = "r_t_s_ad_data";
    public const string GAME_RTS_TABLE_TASK = "r_t_s_task_data";
    public const string GAME_RTS_TABLE_ATTRIBUTE_GROWTH = "r_t_s_attribute_growth_data";
    public const string GAME_RTS_TABLE_BLESSING_BUFF = "r_t_s_blessing_buff_data";
    public const string GAME_RTS_TABLE_DOUBLE_SPEED_COMBAT = "r_t_s_double_speed_combat_data";
    public const string GAME_RTS_TABLE_EQUIPMENT = "r_t_s_equipment_data";
    public const string GAME_RTS_TABLE_ON_HOOK = "r_t_s_on_hook_data";
    public const string GAME_RTS_TABLE_PROPS = "r_t_s_props_data";
    public const string GAME_RTS_TABLE_ROLE = "r_t_s_role_data";
    public const string GAME_RTS_TABLE_ROULETTE = "r_t_s_roulette_data";
    public const string GAME_RTS_TABLE_SEVEN_DAYS_TASK = "r_t_s_seven_days_task_data";
    public const string GAME_RTS_TABLE_SHOP = "r_t_s_shop_data";
    public const string GAME_RTS_TABLE_SUMMON = "r_t_s_summon_data";
    public const string GAME_RTS_TABLE_PLAYER = "r_t_s_player_data";
    public const string GAME_RTS_TABLE_CHECK_IN = "r_t_s_check_in";
    public const string GAME_RTS_TABLE_COIN = "r_t_s_coin";
    public const string GAME_RTS_TABLE_DUNGEON = "r_t_s_dungeon";
    public const string GAME_RTS_TABLE_ILLUSTRATION = "r_t_s_illustration";
    public const string GAME_RTS_TABLE_LEVEL_RECORD = "r_t_s_level_record";
    public const string GAME_RTS_TABLE_MINING = "r_t_s_mining";
    public const string GAME_RTS_TABLE_PROFICIENCY = "r_t_s_proficiency";
    public const string GAME_RTS_TABLE_PROFICIENCY_BREAK = "r_t_s_proficiency_break";
    public const string GAME_RTS_TABLE_RESEARCH = "r_t_s_research";
    public const string GAME_RTS_TABLE_TIME = "r_t_s_time";
    public const string GAME_RTS_TABLE_TRAIT = "r_t_s_trait";
    public const string GAME_RTS_TABLE_MINING_REGION = "r_t_s_mining_region";
    public const string GAME_RTS_TABLE_PARTNER = "r_t_s_partner";
    public const string GAME_RTS_TABLE_REMAIN = "r_t_s_remain";
    public const string GAME_RTS_TABLE_FLOATAGE = "r_t_s_floatage";
    public const string GAME_RTS_TABLE_REMINDER = "r_t_s_level_experience_data";
    public const string GAME_RTS_TABLE_ALCHEMY = "r_t_s_alchemy_data";
    public const string GAME_RTS_TABLE_GLOBAL_BUFF = "r_t_s_global_buff";
    public const string GAME_RTS_TABLE_VIP = "r_t_s_vip";
    public const string GAME_RTS_TABLE_VERSION = "r_t_s_version";
    public const string GAME_RTS_TABLE_RING = "r_t_s_ring_data";
    public const string GAME_RTS_TABLE_NEW_PASS = "r_t_s_new_pass_data";
    public const string GAME_RTS_TABLE_GROWTH_JOURNAL = "r_t_s_growth_journal_data";
    public const string GAME_RTS_TABLE_ASSAULT_DUNGEON = "r_t_s_assault_v2_data";
    public const string GAME_RTS_TABLE_TOY = "r_t_s_toy_data";
    public const string GAME_RTS_TABLE_STRONGHOLD = "r_t_s_stronghold";
    public const string GAME_RTS_TABLE_SOCKET_GEM = "r_t_s_socket_gem_data";
    public const string GAME_RTS_TABLE_SACRIFICE = "r_t_s_sacrifice_data";
    public const string GAME_RTS_TABLE_FISHBOWL = "r_t_s_fishbowl_data";
    public const string GAME_RTS_TABLE_FISHPOND = "r_t_s_fish_pond_data";
    public const string GAME_RTS_TABLE_FISHDAILYORDERTASK = "r_t_s_fish_daily_order_task_data";
    public const string GAME_RTS_TABLE_FISHVIP = "r_t_s_fish_vip";
    public const string GAME_RTS_TABLE_FISHING_AUTO_PLAY = "r_t_s_fishing_auto_play";
    public const string GAME_RTS_TABLE_FISHING_ILLUSTRATION = "r_t_s_fishing_illustration";
    public const string GAME_RTS_TABLE_FISHING_ITEM_RECORD = "r_t_s_fishing_item_record";
    public const string GAME_RTS_TABLE_FISHING_RESULT = "r_t_s_fishing_result";
    public const string GAME_RTS_TABLE_FISH_NEW_PASS = "r_t_s_fish_new_pass_data";
    public const string GAME_RTS_TABLE_FISHERY = "r_t_s_fishery";
    public const string GAME_RTS_TABLE_FISH_BAIT = "r_t_s_fish_bait_data";
    public const string GAME_RTS_TABLE_HEADICON = "r_t_s_head_icon_data";
    public const string GAME_RTS_TABLE_PLAYER_INFO = "r_t_s_player_info_data";
    public const string GAME_RTS_TABLE_LORD_INFO = "r_t_s_lord_data";
    public const string GAME_RTS_TABLE_ACTICITY_CRAZY_PARTY = "r_t_s_activity_crazy_party_data";
    public const string GAME_RTS_TABLE_ACTICITY_COPY_PARTY = "r_t_s_activity_copy_party_data";
    public const string GAME_RTS_TABLE_ACTICITY_FISH_PARTY = "r_t_s_activity_fish_party_data";
    public const string GAME_RTS_TABLE_TOWER = "r_t_s_tower_data";
    public const string GAME_RTS_TABLE_WING = "r_t_s_wing_data";
    public const string GAME_RTS_TABLE_ARENA = "r_t_s_arena";
    public const string GAME_RTS_TABLE_ACTIVITY_WEEKLY = "r_t_s_activity_weekly_data";
    public const string GAME_RTS_TABLE_ACTIVITY_ACCRUAL_RECHARGE = "r_t_s_activity_accrual_recharge_data";
    public const string GAME_RTS_TABLE_CHOOSE_ROLE = "r_t_s_choose_role";
    public const string GAME_RTS_TABLE_LIMITED_ROLES_PACKAGE = "r_t_s_limited_roles_package_data";
    public const string GAME_RTS_TABLE_FISHING_FOOD = "r_t_s_fishing_food";
    public const string GAME_RTS_TABLE_HOLY = "r_t_s_holy";
    public const string GAME_RTS_TABLE_HOLY_VIP = "r_t_s_holy_vip";
    public const string GAME_RTS_TABLE_PATA_PASS = "r_t_s_pata_pass_data";
    public const string GAME_RTS_TABLE_ROLE_PIECE_LOTTERY = "r_t_s_role_piece_lottery";
    public const string GAME_RTS_TABLE_MAIL = "r_t_s_mail_data";
    public const string GAME_RTS_TABLE_ENDLESS_DUNGEON = "r_t_s_endless_dungeon";
    public const string GAME_RTS_TABLE_ENDLESS_DUNGEON_SHOP = "r_t_s_endless_dungeon_shop_data";
    public const string GAME_RTS_TABLE_ENDLESS_PASS = "r_t_s_endless_pass_data";
    public const string GAME_RTS_TABLE_URBAN_CHAPTER_LIST = "r_t_s_urban_chapter_list";
    public const string GAME_RTS_TABLE_URBAN_ACTIVATING_CHAPTER = "r_t_s_urban_activating_chapter";
    public const string GAME_RTS_TABLE_VIP_MANOR = "r_t_s_manor_vip";
    public const string GAME_RTS_TABLE_MANOR_TASK = "r_t_s_manor_task_data";
    public const string GAME_RTS_TABLE_MANOR_DATAS = "r_t_s_manor_datas";
    public const string GAME_RTS_TABLE_SHEEP = "r_t_s_sheep";
    public const string GAME_RTS_TABLE_SHEEP_LEVEL_SELECT = "r_t_s_sheep_level_select";
    public const string GAME_RTS_TABLE_ACTIVITY_THEME = "r_t_s_activity_theme_data";
    public const string GAME_RTS_TABLE_Collection = "r_t_s_collection";
    public const string GAME_RTS_TABLE_Title = "r_t_s_title_data";
    public const string GAME_RTS_TABLE_PVPShop = "r_t_s_p_v_p_shop_data";
    public const string GAME_RTS_TABLE_STARRY_BASE = "r_t_s_starry_base_data";
    public const string GAME_RTS_TABLE_MANOR_ROBOTLIST = "r_t_s_manor_robot_list_data";
    public const string GAME_RTS_TABLE_PURCHASE_EVENT_MONSTER_STOMP = "r_t_s_purchase_event_monster_stomp";
    public const string GAME_RTS_TABLE_PURCHASE_EVENT_SHEEP = "r_t_s_purchase_event_sheep";
    public const string GAME_RTS_TABLE_RTSBlocWarData = "r_t_s_bloc_war_data";
    public const string GAME_RTS_TABLE_RIRE = "r_t_s_gu_gu_act_data";
    public const string GAME_RTS_TABLE_RIRE_ROLETTE = "r_t_s_gu_gu_act_rolette_data";
    public const string GAME_RTS_TABLE_PLAYER_SNAPSHOT = "r_t_s_player_snapshot";
    public const string GAME_RTS_TABLE_WORLD_MAP = "r_t_s_world_map_data";
    public const string GAME_RTS_TABLE_GOD_WEAPON = "r_t_s_god_weapon_data";
    public const string GAME_RTS_TABLE_BACKPACK = "r_t_s_backpack_data";
    public const string GAME_RTS_TABLE_FISH_MAIN = "r_t_s_fish_main_data";
    public const string GAME_RTS_TABLE_FISH_RESTAURANT = "r_t_s_fish_restaurant_data";
    public const string GAME_RTS_TABLE_SPRINTLIST = "r_t_s_sprint_list_data";
    public const string GAME_RTS_TABLE_GACHA_ROLE_CARD = "r_t_s_gacha_role_card_data";
    public const string GAME_RTS_TABLE_SPRINTSHOP = "r_t_s_sprint_shop_data";
    public const string GAME_RTS_DESTROY_BUILDING = "r_t_s_destroy_building";
    public const string GAME_RTS_TABLE_CONSTELLATIONTOWER = "r_t_s_constellation_tower_data";
    public const string GAME_RTS_TABLE_ARENAPASSDATA = "r_t_s_arena_pass_data";
    public const string GAME_RTS_TABLE_PRIVILEGE = "r_t_s_privilege_data";
    public const string GAME_RTS_TABLE_UNION = "r_t_s_union_data";
    public const string GAME_RTS_TABLE_UNION_SHOP = "r_t_s_union_shop_data";
    public const string GAME_RTS_CHAT_RECORD = "r_t_s_chat_record_data";
    public const string GAME_RTS_TABLE_UNION_TECH = "r_t_s_union_tech";

    /// <summary>The module list as the server expects it: in this order, with the mail module twice.</summary>
    public static readonly IReadOnlyList<string> GAME_TABLES =
    [
        GAME_RTS_TABLE_LEVELDATA, GAME_RTS_TABLE_TUTORIALDATA, GAME_RTS_TABLE_SYSTEMDATA, GAME_RTS_TABLE_MAILDATA,
        GAME_RTS_TABLE_SKILLSLOTDATA, GAME_RTS_TABLE_ACTIVITYDATA, GAME_RTS_TABLE_PASSDATA, GAME_RTS_TABLE_LATESTPASSDATA,
        GAME_RTS_TABLE_GALAPASSDATA, GAME_RTS_TABLE_AD, GAME_RTS_TABLE_TASK, GAME_RTS_TABLE_ATTRIBUTE_GROWTH,
        GAME_RTS_TABLE_BLESSING_BUFF, GAME_RTS_TABLE_DOUBLE_SPEED_COMBAT, GAME_RTS_TABLE_EQUIPMENT, GAME_RTS_TABLE_ON_HOOK,
        GAME_RTS_TABLE_PROPS, GAME_RTS_TABLE_ROLE, GAME_RTS_TABLE_ROULETTE, GAME_RTS_TABLE_SEVEN_DAYS_TASK, GAME_RTS_TABLE_SHOP,
        GAME_RTS_TABLE_SUMMON, GAME_RTS_TABLE_PLAYER, GAME_RTS_TABLE_CHECK_IN, GAME_RTS_TABLE_COIN, GAME_RTS_TABLE_DUNGEON,
        GAME_RTS_TABLE_ILLUSTRATION, GAME_RTS_TABLE_LEVEL_RECORD, GAME_RTS_TABLE_MINING, GAME_RTS_TABLE_PROFICIENCY,
        GAME_RTS_TABLE_PROFICIENCY_BREAK, GAME_RTS_TABLE_RESEARCH, GAME_RTS_TABLE_TIME, GAME_RTS_TABLE_TRAIT,
        GAME_RTS_TABLE_MINING_REGION, GAME_RTS_TABLE_PARTNER, GAME_RTS_TABLE_REMAIN, GAME_RTS_TABLE_FLOATAGE,
        GAME_RTS_TABLE_REMINDER, GAME_RTS_TABLE_ALCHEMY, GAME_RTS_TABLE_GLOBAL_BUFF, GAME_RTS_TABLE_VIP, GAME_RTS_TABLE_VERSION,
        GAME_RTS_TABLE_RING, GAME_RTS_TABLE_NEW_PASS, GAME_RTS_TABLE_GROWTH_JOURNAL, GAME_RTS_TABLE_ASSAULT_DUNGEON,
        GAME_RTS_TABLE_TOY, GAME_RTS_TABLE_STRONGHOLD, GAME_RTS_TABLE_SOCKET_GEM, GAME_RTS_TABLE_SACRIFICE,
        GAME_RTS_TABLE_FISHBOWL, GAME_RTS_TABLE_FISHPOND, GAME_RTS_TABLE_FISHDAILYORDERTASK, GAME_RTS_TABLE_FISHVIP,
        GAME_RTS_TABLE_FISHING_AUTO_PLAY, GAME_RTS_TABLE_FISHING_ILLUSTRATION, GAME_RTS_TABLE_FISHING_ITEM_RECORD,
        GAME_RTS_TABLE_FISHING_RESULT, GAME_RTS_TABLE_FISH_NEW_PASS, GAME_RTS_TABLE_FISHERY, GAME_RTS_TABLE_FISH_BAIT,
        GAME_RTS_TABLE_HEADICON, GAME_RTS_TABLE_PLAYER_INFO, GAME_RTS_TABLE_LORD_INFO, GAME_RTS_TABLE_ACTICITY_CRAZY_PARTY,
        GAME_RTS_TABLE_ACTICITY_COPY_PARTY, GAME_RTS_TABLE_ACTICITY_FISH_PARTY, GAME_RTS_TABLE_TOWER, GAME_RTS_TABLE_WING,
        GAME_RTS_TABLE_ARENA, GAME_RTS_TABLE_ACTIVITY_WEEKLY, GAME_RTS_TABLE_ACTIVITY_ACCRUAL_RECHARGE, GAME_RTS_TABLE_CHOOSE_ROLE,
        GAME_RTS_TABLE_LIMITED_ROLES_PACKAGE, GAME_RTS_TABLE_FISHING_FOOD, GAME_RTS_TABLE_HOLY, GAME_RTS_TABLE_HOLY_VIP,
        GAME_RTS_TABLE_PATA_PASS, GAME_RTS_TABLE_ROLE_PIECE_LOTTERY, GAME_RTS_TABLE_MAIL, GAME_RTS_TABLE_ENDLESS_DUNGEON,
        GAME_RTS_TABLE_ENDLESS_DUNGEON_SHOP, GAME_RTS_TABLE_ENDLESS_PASS, GAME_RTS_TABLE_URBAN_CHAPTER_LIST,
        GAME_RTS_TABLE_URBAN_ACTIVATING_CHAPTER, GAME_RTS_TABLE_VIP_MANOR, GAME_RTS_TABLE_MANOR_TASK, GAME_RTS_TABLE_MANOR_DATAS,
        GAME_RTS_TABLE_SHEEP, GAME_RTS_TABLE_SHEEP_LEVEL_SELECT, GAME_RTS_TABLE_ACTIVITY_THEME, GAME_RTS_TABLE_Collection,
        GAME_RTS_TABLE_Title, GAME_RTS_TABLE_PVPShop, GAME_RTS_TABLE_STARRY_BASE, GAME_RTS_TABLE_MANOR_ROBOTLIST,
        GAME_RTS_TABLE_PURCHASE_EVENT_MONSTER_STOMP, GAME_RTS_TABLE_PURCHASE_EVENT_SHEEP, GAME_RTS_TABLE_RTSBlocWarData,
        GAME_RTS_TABLE_RIRE, GAME_RTS_TABLE_RIRE_ROLETTE, GAME_RTS_TABLE_PLAYER_SNAPSHOT, GAME_RTS_TABLE_WORLD_MAP,
        GAME_RTS_TABLE_GOD_WEAPON, GAME_RTS_TABLE_BACKPACK, GAME_RTS_TABLE_FISH_MAIN, GAME_RTS_TABLE_FISH_RESTAURANT,
        GAME_RTS_TABLE_SPRINTLIST, GAME_RTS_TABLE_GACHA_ROLE_CARD, GAME_RTS_TABLE_SPRINTSHOP, GAME_RTS_DESTROY_BUILDING,
        GAME_RTS_TABLE_CONSTELLATIONTOWER, GAME_RTS_TABLE_ARENAPASSDATA, GAME_RTS_TABLE_PRIVILEGE, GAME_RTS_TABLE_UNION,
        GAME_RTS_TABLE_UNION_SHOP, GAME_RTS_CHAT_RECORD, GAME_RTS_TABLE_UNION_TECH,
    ];

    public static readonly FrozenSet<string> GAME_TABLES_SET = [.. GAME_TABLES];
}
