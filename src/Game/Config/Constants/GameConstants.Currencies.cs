/*
 * Numbers the game's currencies from 1000 to 1102 without a gap and sorts the ids into groups.
 * Three sets divide them by how the wallet stores them: keys and big numbers are listed by hand,
 * while whole counts are computed as the full range minus those two sets and three exceptions. A
 * new id therefore lands among the whole counts unless it is listed elsewhere. The computed set
 * reads the other two while the class initialises, in textual order, so it must stay below them.
 * The unused set is independent of storage and overlaps the whole counts.
 */
using System.Collections.Frozen;

namespace Game.Config;

public static partial class GameConstants
{
    /// <summary>
    /// Lower end of the range from which the whole counts are computed. An id below 1000 would miss
    /// that range and belong to no storage set unless it were listed by hand.
    /// </summary>
    public const int CURRENCY_TYPE_GOLD = 1000;
    public const int CURRENCY_TYPE_DIAMOND = 1001;
    /// <summary>
    /// The six key ids are 1002, 1003, 1015, 1016, 1017 and 1019. They are not consecutive, so test
    /// for membership in CURRENCY_TYPE_KEY_GROUP, not for a range.
    /// </summary>
    public const int CURRENCY_TYPE_DIAMOND_INSTANCE_KEY = 1002;
    public const int CURRENCY_TYPE_GOLD_INSTANCE_KEY = 1003;
    public const int CURRENCY_TYPE_ORE = 1004;
    public const int CURRENCY_TYPE_PICKAXE = 1005;
    public const int CURRENCY_TYPE_SMALL_BOOM = 1006;
    public const int CURRENCY_TYPE_BIG_BOOM = 1007;
    public const int CURRENCY_TYPE_EXP_CRYSTAL = 1008;
    public const int CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL = 1009;
    public const int CURRENCY_TYPE_MASTER_VALUE = 1010;
    /// <summary>
    /// Stored as a big number, although its neighbours 1010 and 1012 are whole counts, so the
    /// storage form cannot be told from the position of an id.
    /// </summary>
    public const int CURRENCY_TYPE_REMAINS = 1011;
    public const int CURRENCY_TYPE_PECULIARITY = 1012;
    public const int CURRENCY_TYPE_COIN_IN_ACTIVITY = 1013;
    public const int CURRENCY_TYPE_SCORE_IN_ACTIVITY = 1014;
    public const int CURRENCY_TYPE_SWEEP_INSTANCE_KEY = 1015;
    public const int CURRENCY_TYPE_DWARF_INSTANCE_KEY = 1016;
    public const int CURRENCY_TYPE_KEY_01_IN_ACTIVITY = 1017;
    /// <summary>
    /// A whole count between two keys: a range test from 1015 to 1019 would wrongly take 1018 for a
    /// key.
    /// </summary>
    public const int CURRENCY_TYPE_ALCHEMY = 1018;
    public const int CURRENCY_TYPE_ASSAULT_INSTANCE_KEY = 1019;
    public const int CURRENCY_TYPE_RING_ESSENCE = 1020;
    public const int CURRENCY_TYPE_TOY_WINDING = 1021;
    public const int CURRENCY_TYPE_TOY_HEART_GEM = 1022;
    public const int CURRENCY_TYPE_BREAK_MASTER_VALUE = 1023;
    public const int CURRENCY_TYPE_SILVER_STAR = 1024;
    public const int CURRENCY_TYPE_FISH_PHYSICAL = 1025;
    /// <summary>
    /// In the unused set, yet also among the computed whole counts, because the unused set is not
    /// subtracted from the range.
    /// </summary>
    public const int CURRENCY_TYPE_FISH_SLIVER_COIN = 1026;
    public const int CURRENCY_TYPE_FISH_PEARL = 1027;
    public const int CURRENCY_TYPE_FISH_ACCELERATOR_CARD = 1028;
    public const int CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD = 1029;
    public const int CURRENCY_TYPE_FISH_ORDER_TASK_RESET_CARD = 1030;
    public const int CURRENCY_TYPE_ACTIVITY_CRAZY_PARTY_COOKIE = 1031;
    public const int CURRENCY_TYPE_WING_BLUE = 1032;
    public const int CURRENCY_TYPE_WING_YELLOW = 1033;
    public const int CURRENCY_TYPE_WING_EXP = 1034;
    public const int CURRENCY_TYPE_CAPSULE_TOY = 1035;
    public const int CURRENCY_TYPE_ARENA_SCORE = 1036;
    public const int CURRENCY_TYPE_ARENA_CHALLENGE_COUPON = 1037;
    public const int CURRENCY_TYPE_ACTIVITY_FISHING_WEEK_SCORE = 1038;
    public const int CURRENCY_TYPE_ACTIVITY_ARENA_WEEK_SCORE = 1039;
    public const int CURRENCY_TYPE_HOLY_1 = 1040;
    public const int CURRENCY_TYPE_HOLY_2 = 1041;
    public const int CURRENCY_TYPE_HOLY_SUMMON_SCORE = 1042;
    public const int CURRENCY_TYPE_ROLE_PIECE_EGG = 1043;
    public const int CURRENCY_TYPE_ZOMBIE_VENOM = 1044;
    public const int CURRENCY_TYPE_UNIVERSAL_ROLE_FRAGMENT = 1045;
    public const int CURRENCY_TYPE_MANOR_DICE = 1046;
    public const int CURRENCY_TYPE_MANOR_FOR_BUILDING = 1047;
    public const int CURRENCY_TYPE_MANOR_FOR_GOODS = 1048;
    public const int CURRENCY_TYPE_MANOR_EXP = 1049;
    public const int CURRENCY_TYPE_SHEEP_PHYSICAL = 1050;
    public const int CURRENCY_TYPE_SHEEP_REVOKE = 1051;
    public const int CURRENCY_TYPE_SHEEP_HINT = 1052;
    public const int CURRENCY_TYPE_SHEEP_SHUFFLE = 1053;
    /// <summary>
    /// Of the four consecutive theme ids this one alone is a big number; 1055 to 1057 fall to the
    /// whole counts.
    /// </summary>
    public const int CURRENCY_TYPE_ACTIVITY_THEME_GOLD = 1054;
    public const int CURRENCY_TYPE_ACTIVITY_THEME_INTENSIFY = 1055;
    public const int CURRENCY_TYPE_ACTIVITY_THEME_BREAK_THROUGH = 1056;
    public const int CURRENCY_TYPE_ACTIVITY_THEME_DRAW = 1057;
    public const int CURRENCY_TYPE_STARRY_BASE_SHIELD = 1058;
    public const int CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE = 1059;
    public const int CURRENCY_TYPE_STARRY_BASE_GOLD = 1060;
    public const int CURRENCY_TYPE_MANOR_COIN = 1061;
    public const int CURRENCY_TYPE_MANOR_MONOPOLY_COIN = 1062;
    public const int CURRENCY_TYPE_MONSTER_STOMP_FOOTPRINT = 1063;
    public const int CURRENCY_TYPE_BLUE_DIAMOND = 1064;
    public const int CURRENCY_TYPE_MONSTER_STOMP_TURNTABLE_COIN = 1065;
    public const int CURRENCY_TYPE_MONSTER_STOMP_SKILL_PRICK = 1066;
    public const int CURRENCY_TYPE_MONSTER_STOMP_SKILL_BOMB = 1067;
    public const int CURRENCY_TYPE_MONSTER_STOMP_HOME_EXP = 1068;
    /// <summary>
    /// The prefix is spelled CURRENTY here and on several later ids, so a text search for
    /// CURRENCY_TYPE_ misses them. The ids 1069 to 1073 are the values of
    /// CURRENCY_TYPE_GODWEAPON_GROUP.
    /// </summary>
    public const int CURRENTY_TYPE_GOD_WEAPON_1 = 1069;
    public const int CURRENTY_TYPE_GOD_WEAPON_2 = 1070;
    public const int CURRENTY_TYPE_GOD_WEAPON_3 = 1071;
    public const int CURRENTY_TYPE_GOD_WEAPON_4 = 1072;
    public const int CURRENTY_TYPE_GOD_WEAPON_5 = 1073;
    /// <summary>
    /// Has no entry in CURRENCY_TYPE_GODWEAPON_GROUP, but is a whole count like the five ids before
    /// it.
    /// </summary>
    public const int CURRENTY_TYPE_GOD_WEAPON_ALL = 1074;
    /// <summary>
    /// This id and the next three separate 1069 to 1074 from 1079, so the weapon ids do not form
    /// one range.
    /// </summary>
    public const int CURRENCY_TYPE_WING_Skip2 = 1075;
    public const int CURRENCY_TYPE_WING_Skip3 = 1076;
    public const int CURRENCY_TYPE_WING_Skip4 = 1077;
    public const int CURRENCY_TYPE_WING_Skip5 = 1078;
    /// <summary>
    /// Subtracted from the whole counts by name and listed in no other storage set, so a check of
    /// all three sets finds nothing for 1079.
    /// </summary>
    public const int CURRENTY_TYPE_GOD_WEAPON_RANDOM = 1079;
    public const int CURRENCY_TYPE_GACHA_ROLE_CARD = 1080;
    public const int CURRENCY_TYPE_GACHA_ROLE_CARD_SCORE = 1081;
    public const int CURRENCY_TYPE_SPRINT = 1082;
    /// <summary>
    /// In no storage set, like 1079. Both are also absent from the unused set, so that set alone
    /// does not tell which ids are never held.
    /// </summary>
    public const int CURRENTY_TYPE_CONSTELLATION_TOWER = 1083;
    public const int CURRENTY_TYPE_DAY_RECHARGE_POINT = 1084;
    public const int CURRENTY_TYPE_AREAN_PASS_POINT = 1085;
    public const int CURRENTY_TYPE_RIRE_Point = 1086;
    public const int CURRENTY_TYPE_VIP = 1087;
    public const int CURRENCY_TYPE_SHEEP_POINT = 1088;
    public const int CURRENCY_TYPE_SHEEP_TURNTABLE_COIN = 1089;
    public const int CURRENCY_TYPE_BLOCWAR_SHOP_COIN = 1090;
    public const int CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN = 1091;
    public const int CURRENCY_TYPE_BLOCWAR_EXP_COIN = 1092;
    public const int CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN = 1093;
    /// <summary>
    /// The one id that is both subtracted from the whole counts and listed as unused.
    /// </summary>
    public const int CURRENCY_TYPE_BLOCWAR_CHALLENGESCORE_COIN = 1094;
    public const int CURRENCY_TYPE_GACHA_ROLE_CARD_SPECIAL = 1095;
    public const int CURRENCY_TYPE_BLOCWAR_GROUP_RECOVERYITEM_COIN = 1096;
    public const int CURRENCY_TYPE_UNION_EXP_COIN = 1097;
    public const int CURRENCY_TYPE_UNION_TECHOLOGY_COIN = 1098;
    public const int CURRENCY_TYPE_UNION_SHOP_COIN = 1099;
    public const int CURRENCY_TYPE_ACTIVITY_COPY_PARTY_1 = 1100;
    public const int CURRENCY_TYPE_ACTIVITY_COPY_PARTY_2 = 1101;
    /// <summary>
    /// As NewestCurrency this ends the range: 1102 - 1000 + 1 = 103 ids, less six keys, four big
    /// numbers and three exceptions, leaves 90 whole counts. An id added after it without moving
    /// NewestCurrency would be missing from the whole counts.
    /// </summary>
    public const int CURRENCY_TYPE_UNION_TECH_SKIP_TIME = 1102;

    /// <summary>A new currency takes the id after this one, and its place here.</summary>
    public const int NewestCurrency = CURRENCY_TYPE_UNION_TECH_SKIP_TIME;

    /// <summary>
    /// Maps the numbers 1 to 5 to currency ids, so 3 gives 1071. The indexer throws for other
    /// numbers, such as 0 or 6; use TryGetValue where the number may lie outside.
    /// </summary>
    public static readonly FrozenDictionary<int, int> CURRENCY_TYPE_GODWEAPON_GROUP = new Dictionary<int, int>
    {
        [1] = CURRENTY_TYPE_GOD_WEAPON_1,
        [2] = CURRENTY_TYPE_GOD_WEAPON_2,
        [3] = CURRENTY_TYPE_GOD_WEAPON_3,
        [4] = CURRENTY_TYPE_GOD_WEAPON_4,
        [5] = CURRENTY_TYPE_GOD_WEAPON_5,
    }.ToFrozenDictionary();

    /// <summary>Stored by the wallet as keys, with a free and a normal count.</summary>
    public static readonly FrozenSet<int> CURRENCY_TYPE_KEY_GROUP =
    [
        CURRENCY_TYPE_DIAMOND_INSTANCE_KEY, CURRENCY_TYPE_GOLD_INSTANCE_KEY, CURRENCY_TYPE_SWEEP_INSTANCE_KEY,
        CURRENCY_TYPE_DWARF_INSTANCE_KEY, CURRENCY_TYPE_KEY_01_IN_ACTIVITY, CURRENCY_TYPE_ASSAULT_INSTANCE_KEY,
    ];

    /// <summary>Stored by the wallet as big numbers.</summary>
    public static readonly FrozenSet<int> CURRENCY_TYPE_OPERATION_DATA_GROUP =
    [
        CURRENCY_TYPE_GOLD, CURRENCY_TYPE_REMAINS, CURRENCY_TYPE_SILVER_STAR, CURRENCY_TYPE_ACTIVITY_THEME_GOLD,
    ];

    /// <summary>Stored by the wallet as whole counts: all the others, but for three ids that are never held.</summary>
    public static readonly FrozenSet<int> CURRENCY_TYPE_LONG_COUNT_GROUP = Enumerable
        .Range(CURRENCY_TYPE_GOLD, NewestCurrency - CURRENCY_TYPE_GOLD + 1)
        .Except(CURRENCY_TYPE_KEY_GROUP)
        .Except(CURRENCY_TYPE_OPERATION_DATA_GROUP)
        .Except([CURRENTY_TYPE_GOD_WEAPON_RANDOM, CURRENTY_TYPE_CONSTELLATION_TOWER, CURRENCY_TYPE_BLOCWAR_CHALLENGESCORE_COIN])
        .ToFrozenSet();

    /// <summary>Nothing takes these, so no reward may give them.</summary>
    public static readonly FrozenSet<int> CURRENCY_TYPE_UNUSED_GROUP =
    [
        CURRENCY_TYPE_FISH_SLIVER_COIN, CURRENCY_TYPE_ARENA_SCORE, CURRENCY_TYPE_MANOR_FOR_BUILDING, CURRENCY_TYPE_MANOR_FOR_GOODS,
        CURRENCY_TYPE_MANOR_EXP, CURRENCY_TYPE_WING_Skip2, CURRENCY_TYPE_WING_Skip3, CURRENCY_TYPE_WING_Skip4, CURRENCY_TYPE_WING_Skip5,
        CURRENCY_TYPE_BLOCWAR_CHALLENGESCORE_COIN, CURRENCY_TYPE_BLOCWAR_GROUP_RECOVERYITEM_COIN, CURRENCY_TYPE_UNION_TECH_SKIP_TIME,
    ];

    /// <summary>
    /// An array because it keeps its order, which a frozen set does not promise. It mixes storage
    /// forms: gold is a big number and diamond a whole count, so a reader must handle both. Only
    /// the reference is readonly; writing to an element would change it for all users.
    /// </summary>
    public static readonly int[] CURRENCY_TYPE_OF_MAIN_UI = [CURRENCY_TYPE_GOLD, CURRENCY_TYPE_DIAMOND];
    /// <summary>
    /// Repeats gold and diamond in an array of its own, so a change to the main list does not carry
    /// over to this one.
    /// </summary>
    public static readonly int[] CURRENCY_TYPE_OF_MINING = [CURRENCY_TYPE_GOLD, CURRENCY_TYPE_DIAMOND, CURRENCY_TYPE_ORE];
}
