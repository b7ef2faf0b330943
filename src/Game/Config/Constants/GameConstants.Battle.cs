/*
 * Numbers the level types, stages, outcomes and sprites of a battle and groups related values into
 * sets for membership tests. Each group of constants is a series of its own, and the same number
 * recurs with another meaning in a different group, so a value is only meaningful next to its own
 * prefix. The sets do not follow the constants by themselves: a new outcome, sprite type or
 * partner tag has to be added to its set as well.
 */
using System.Collections.Frozen;

namespace Game.Config;

public static partial class GameConstants
{
    public const int LEVEL_TYPE_MAIN = 1;
    public const int LEVEL_TYPE_DIAMOND = 2;
    public const int LEVEL_TYPE_GOLDCOIN = 3;
    public const int LEVEL_TYPE_FORK = 4;
    public const int LEVEL_TYPE_ROKECT = 5;
    public const int LEVEL_TYPE_DESTROYBUILDING = 6;
    public const int LEVEL_TYPE_ASSAULTSLIME = 7;
    public const int LEVEL_TYPE_TOWER = 8;
    public const int LEVEL_TYPE_ENDLESS_DUNGEON = 9;
    public const int LEVEL_TYPE_CITYWAR = 10;
    public const int LEVEL_TYPE_MANOR = 11;
    public const int LEVEL_TYPE_ACTIVITY_THEME = 12;
    public const int LEVEL_TYPE_ANNIHILATION = 13;
    public const int LEVEL_TYPE_CONSTELLATION_TOWER = 14;
    public const int LEVEL_TYPE_BlocWar = 15;
    public const int LEVEL_TYPE_UnionBoss = 16;
    public const int LEVEL_TYPE_ACTIVITY = 17;
    /// <summary>
    /// The series jumps from 17 to 99, so the level types cannot be walked as one unbroken range.
    /// </summary>
    public const int LEVEL_TYPE_GM_SKILL = 99;

    public const int EPISODE_STATE_ENTRY = 0;

    public const int LEVEL_MODEL_SEQUENCE = 0;
    public const int LEVEL_MODEL_LOOP = 1;

    /// <summary>
    /// Each stage is a single bit, sixteen times the one before, and the conditions 1, 2 and 4 are
    /// the bits below the first stage. A stage and a condition can thus share one int without
    /// overlapping: 128 | 2 is 130.
    /// </summary>
    public const int LEVEL_ARE_STAGE_PREPARE = 8;
    public const int LEVEL_ARE_STAGE_COMMENCES = 128;
    public const int LEVEL_ARE_STAGE_FINISH = 2048;
    public const int LEVEL_ARE_STAGE_DORMANCY = 32768;
    public const int LEVEL_ARE_STAGE_CONDITION_ENTRY = 1;
    public const int LEVEL_ARE_STAGE_CONDITION_UPDATE = 2;
    public const int LEVEL_ARE_STAGE_CONDITION_EXIT = 4;

    /// <summary>
    /// The thousands tell the outcome and the units the reason. Running out of time occurs on both
    /// sides, as 1003 for a success and 2002 for a failure, so the reason cannot be judged without
    /// the outcome.
    /// </summary>
    public const int LEVEL_ARE_JUDGE_NONE = -1;
    public const int LEVEL_ARE_JUDGE_SUCCESS = 1000;
    public const int LEVEL_ARE_JUDGE_SUCCESS_REASON_WIPEDOUT = 1001;
    public const int LEVEL_ARE_JUDGE_SUCCESS_REASON_TELEPORT = 1002;
    public const int LEVEL_ARE_JUDGE_SUCCESS_REASON_TIMEOUT = 1003;
    public const int LEVEL_ARE_JUDGE_FAIL = 2000;
    public const int LEVEL_ARE_JUDGE_FAIL_REASON_ROLE_KILLED = 2001;
    public const int LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT = 2002;

    /// <summary>
    /// Zero means DIE, so an int left at its default does not mean that nothing happened; that is
    /// -1.
    /// </summary>
    public const int LEVEL_PROTAGONIST_DEDUCT_RESULT_NOTHING = -1;
    public const int LEVEL_PROTAGONIST_DEDUCT_RESULT_DIE = 0;
    public const int LEVEL_PROTAGONIST_DEDUCT_RESULT_RESPAWN = 1;

    public const int LEVEL_ARE_PREPARE_TIME = 1500;
    public const int LEVEL_ARE_SPAWN_CIVILIAN_MAX_NUMBER = -1;
    public const float LEVEL_SWITCH_SPLASHSCREEN_TIME_OUT = 1.5f;
    public const float LEVEL_FOCUS_TARGET_TIME = 1.15f;
    public const int PARTNER_COUNT = 5;
    public const float BUILDING_DYING_TIME = 3.5f;

    public const int GAME_ID_SPRITE = 0;
    public const int SPRITE_TYPE_BIOLOGY_ROLE = 1;
    public const int SPRITE_TYPE_BIOLOGY_PARTNER = 2;
    public const int SPRITE_TYPE_BIOLOGY_ROLE_COPY = 3;
    public const int SPRITE_TYPE_BIOLOGY_CIVILIAN = 10;
    public const int SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL = 20;
    public const int SPRITE_TYPE_BIOLOGY_PLANE = 21;
    public const int SPRITE_TYPE_BUILDING_NORMAL = 22;
    public const int SPRITE_TYPE_BIOLOGY_LANDLORD = 31;
    public const int SPRITE_TYPE_CAMP_ENEMY = 100;
    /// <summary>
    /// Tags and types are separate series: 1 is the boss as a tag and the role as a type. The
    /// partner tags 201 to 210 likewise equal the non-combat attribute ids.
    /// </summary>
    public const int SPRITE_TAG_BOSS = 1;
    public const int PARTNER_TAG_UNIVERSAL = 201;
    public const int PARTNER_TAG_ET = 202;
    public const int PARTNER_TAG_MACHINE = 203;
    public const int PARTNER_TAG_AEROBAT = 204;
    public const int PARTNER_TAG_KURAKAN = 205;
    public const int PARTNER_TAG_VIRUS = 206;
    public const int PARTNER_TAG_ROBOT = 207;
    public const int PARTNER_TAG_DEMON = 208;
    public const int PARTNER_TAG_GHOST = 209;
    public const int PARTNER_TAG_WENDIGO = 210;

    /// <summary>
    /// Contains the reasons only. The plain LEVEL_ARE_JUDGE_SUCCESS, 1000, is not found here, and
    /// 2000 is likewise absent from the set of failures.
    /// </summary>
    public static readonly FrozenSet<int> SET_LEVEL_ARE_JUDGE_SUCCESS =
    [
        LEVEL_ARE_JUDGE_SUCCESS_REASON_WIPEDOUT, LEVEL_ARE_JUDGE_SUCCESS_REASON_TELEPORT, LEVEL_ARE_JUDGE_SUCCESS_REASON_TIMEOUT,
    ];

    public static readonly FrozenSet<int> SET_LEVEL_ARE_JUDGE_FAIL =
    [
        LEVEL_ARE_JUDGE_FAIL_REASON_ROLE_KILLED, LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT,
    ];

    /// <summary>
    /// Holds 20, 21 and 22. SPRITE_TYPE_CAMP_ENEMY, 100, is not a member itself, though it is one
    /// of SET_SPRITE_TYPE.
    /// </summary>
    public static readonly FrozenSet<int> SET_CAMP_ENEMY_GROUP =
    [
        SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL, SPRITE_TYPE_BIOLOGY_PLANE, SPRITE_TYPE_BUILDING_NORMAL,
    ];

    /// <summary>
    /// Lists the nine SPRITE_TYPE constants; GAME_ID_SPRITE, 0, is no type and stays out.
    /// </summary>
    public static readonly FrozenSet<int> SET_SPRITE_TYPE =
    [
        SPRITE_TYPE_BIOLOGY_ROLE, SPRITE_TYPE_BIOLOGY_PARTNER, SPRITE_TYPE_BIOLOGY_ROLE_COPY, SPRITE_TYPE_BIOLOGY_CIVILIAN,
        SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL, SPRITE_TYPE_BIOLOGY_PLANE, SPRITE_TYPE_BUILDING_NORMAL, SPRITE_TYPE_BIOLOGY_LANDLORD,
        SPRITE_TYPE_CAMP_ENEMY,
    ];

    /// <summary>
    /// Differs from the enemy group in three values: civilians and SPRITE_TYPE_CAMP_ENEMY are in,
    /// normal buildings are out.
    /// </summary>
    public static readonly FrozenSet<int> SET_CAMP_FLICK_GROUP =
    [
        SPRITE_TYPE_BIOLOGY_CIVILIAN, SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL, SPRITE_TYPE_BIOLOGY_PLANE, SPRITE_TYPE_CAMP_ENEMY,
    ];

    /// <summary>
    /// Covers 201 to 210; SPRITE_TAG_BOSS is not a partner tag.
    /// </summary>
    public static readonly FrozenSet<int> SET_PARTNER_TAG =
    [
        PARTNER_TAG_UNIVERSAL, PARTNER_TAG_ET, PARTNER_TAG_MACHINE, PARTNER_TAG_AEROBAT, PARTNER_TAG_KURAKAN, PARTNER_TAG_VIRUS,
        PARTNER_TAG_ROBOT, PARTNER_TAG_DEMON, PARTNER_TAG_GHOST, PARTNER_TAG_WENDIGO,
    ];
}
