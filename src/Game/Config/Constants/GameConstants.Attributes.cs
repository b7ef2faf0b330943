/*
 * Numbers the attributes and item types of the game and groups some of them into sets. Combat
 * attributes and non-combat attributes have separate ranges, so an attribute id alone tells its
 * kind. The item numbers below them form several independent series in which equal values mean
 * different things. The sets are built from constants only, so their initialisation does not
 * depend on the order of the other parts of the class.
 */
using System.Collections.Frozen;

namespace Game.Config;

public static partial class GameConstants
{
    /// <summary>
    /// This one is in neither attribute set below, whereas COMBAT_ATTRIBUTE_HP_MAX is in both: a
    /// change of 100 is not among those that call for a fighting-capacity update, a change of 102
    /// is.
    /// </summary>
    public const int COMBAT_ATTRIBUTE_HP = 100;
    public const int COMBAT_ATTRIBUTE_ATTACK_POWER = 101;
    public const int COMBAT_ATTRIBUTE_HP_MAX = 102;
    public const int COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED = 103;
    public const int COMBAT_ATTRIBUTE_CRIT_RATE = 104;
    public const int COMBAT_ATTRIBUTE_CRITIAL_DAMAGE = 105;
    public const int COMBAT_ATTRIBUTE_ATTACK_SPEED = 106;
    public const int COMBAT_ATTRIBUTE_MOVING_SPEED_WALK = 107;
    public const int COMBAT_ATTRIBUTE_MOVING_SPEED_RUN = 108;
    public const int COMBAT_ATTRIBUTE_DODGE_RATE = 109;
    public const int COMBAT_ATTRIBUTE_2_COMBOS_RATE = 110;
    public const int COMBAT_ATTRIBUTE_3_COMBOS_RATE = 111;
    public const int COMBAT_ATTRIBUTE_SKILL_DAMAGE = 112;
    public const int COMBAT_ATTRIBUTE_PARTNER_DAMAGE = 113;
    public const int COMBAT_ATTRIBUTE_BOSS_DAMAGE = 114;
    public const int COMBAT_ATTRIBUTE_ADDITIONAL_BASIC_ATTACK = 115;
    public const int COMBAT_ATTRIBUTE_BASIC_ATTACK_DAMAGE = 116;
    public const int COMBAT_ATTRIBUTE_PARTNER_ATTACK_SPEED_INCREASED = 117;
    public const int COMBAT_ATTRIBUTE_SKILL_COOLDOWN = 118;
    public const int COMBAT_ATTRIBUTE_ADVANCED_ATTACK_POWER = 119;
    public const int COMBAT_ATTRIBUTE_NORMAL_ENEMY_DAMAGE = 120;
    public const int COMBAT_ATTRIBUTE_HIT_RATE = 121;
    public const int COMBAT_ATTRIBUTE_BLOCK_RATE = 122;
    public const int COMBAT_ATTRIBUTE_PENETRATE_RATE = 123;
    /// <summary>
    /// The last id that FCV_Properties contains; 125 to 132 are in neither attribute set, so a new
    /// id joins a set only when it is listed there by hand.
    /// </summary>
    public const int COMBAT_ATTRIBUTE_RESIST_CRITIAL_STRIKES_RATE = 124;
    public const int COMBAT_ATTRIBUTE_PARTNER_BASIC_ATTACK_DAMAGE = 125;
    public const int COMBAT_ATTRIBUTE_DEFENSE_POWER = 126;
    public const int COMBAT_ATTRIBUTE_DAMAGE_INCREASE = 127;
    public const int COMBAT_ATTRIBUTE_STAR_TYPE_1 = 128;
    public const int COMBAT_ATTRIBUTE_STAR_TYPE_2 = 129;
    public const int COMBAT_ATTRIBUTE_STAR_TYPE_3 = 130;
    public const int COMBAT_ATTRIBUTE_STAR_TYPE_4 = 131;
    public const int COMBAT_ATTRIBUTE_STAR_TYPE_ALL = 132;
    /// <summary>
    /// Both bounds are inclusive and repeat the first and last id above, so the range covers 132 -
    /// 100 + 1 = 33 ids without a gap. An attribute added after 132 needs COMBAT_ATTRIBUTE_MAX
    /// raised with it.
    /// </summary>
    public const int COMBAT_ATTRIBUTE_MIN = 100;
    public const int COMBAT_ATTRIBUTE_MAX = 132;

    public const int NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_HANGING_UP = 201;
    public const int NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_ACTIVITY = 202;
    public const int NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_KILL_MONSTER = 203;
    public const int NON_COMBAT_ATTRIBUTE_EXP_GAIN = 204;
    public const int NON_COMBAT_ATTRIBUTE_EQUIPMENT_GAIN_HANGING_UP = 205;
    public const int NON_COMBAT_ATTRIBUTE_MINE_RESEARCH_SPEED = 206;
    public const int NON_COMBAT_ATTRIBUTE_PICKAXE_GAIN_SPEED = 207;
    public const int NON_COMBAT_ATTRIBUTE_UPPER_LIMIT_OF_PICKAXE = 208;
    public const int NON_COMBAT_ATTRIBUTE_ADDITIONAL_REWARDS_FOR_ORE_GAIN = 209;
    public const int NON_COMBAT_ATTRIBUTE_COMBAT_TIME_MODIFY = 210;
    /// <summary>
    /// Inclusive bounds again, for the ten ids 201 to 210. The numbers 133 to 200 belong to neither
    /// range.
    /// </summary>
    public const int NON_COMBAT_ATTRIUTE_MIN = 201;
    public const int NON_COMBAT_ATTRIUTE_MAX = 210;

    /// <summary>
    /// PROP_TYPE and SPECIAL_PROP_TYPE share one series, 1 to 8, without a clash, which is why 4
    /// and 5 are absent here and 6 stands between special ones.
    /// </summary>
    public const int PROP_TYPE_EQUIPMENT = 1;
    public const int PROP_TYPE_SKILL = 2;
    public const int PROP_TYPE_PARTNER = 3;
    public const int PROP_TYPE_SOCKET_GEM = 6;
    public const int SPECIAL_PROP_TYPE_TOY = 4;
    public const int SPECIAL_PROP_TYPE_RING = 5;
    public const int SPECIAL_PROP_TYPE_WING = 7;
    public const int SPECIAL_PROP_TYPE_GodWeapon = 8;
    public const int EQUIPMENT_TYPE_WEAPON = 1;
    public const int EQUIPMENT_TYPE_SHIELD = 2;
    /// <summary>
    /// A series apart from the prop types. The number 7 is the god weapon here but
    /// SPECIAL_PROP_TYPE_WING above, and the wing is 20 here, so a value must not be compared
    /// across the two.
    /// </summary>
    public const int Backpack_Common_Item_Type_God_Weapon = 7;
    public const int Backpack_Common_Item_Type_Wing = 20;

    /// <summary>What partners and role copies take from the role instead of holding their own.</summary>
    public static readonly FrozenSet<int> Partner_Use_Role_Properties =
    [
        COMBAT_ATTRIBUTE_HP_MAX, COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED, COMBAT_ATTRIBUTE_CRIT_RATE, COMBAT_ATTRIBUTE_CRITIAL_DAMAGE,
        COMBAT_ATTRIBUTE_MOVING_SPEED_WALK, COMBAT_ATTRIBUTE_MOVING_SPEED_RUN, COMBAT_ATTRIBUTE_DODGE_RATE,
        COMBAT_ATTRIBUTE_SKILL_DAMAGE, COMBAT_ATTRIBUTE_BOSS_DAMAGE,
    ];

    /// <summary>A change of one of these is followed by a fighting-capacity update.</summary>
    public static readonly FrozenSet<int> FCV_Properties =
    [
        COMBAT_ATTRIBUTE_ATTACK_POWER, COMBAT_ATTRIBUTE_HP_MAX, COMBAT_ATTRIBUTE_CRIT_RATE, COMBAT_ATTRIBUTE_CRITIAL_DAMAGE,
        COMBAT_ATTRIBUTE_ATTACK_SPEED, COMBAT_ATTRIBUTE_DODGE_RATE, COMBAT_ATTRIBUTE_2_COMBOS_RATE, COMBAT_ATTRIBUTE_3_COMBOS_RATE,
        COMBAT_ATTRIBUTE_SKILL_DAMAGE, COMBAT_ATTRIBUTE_PARTNER_DAMAGE, COMBAT_ATTRIBUTE_BOSS_DAMAGE,
        COMBAT_ATTRIBUTE_BASIC_ATTACK_DAMAGE, COMBAT_ATTRIBUTE_PARTNER_ATTACK_SPEED_INCREASED,
        COMBAT_ATTRIBUTE_ADVANCED_ATTACK_POWER, COMBAT_ATTRIBUTE_NORMAL_ENEMY_DAMAGE, COMBAT_ATTRIBUTE_HIT_RATE,
        COMBAT_ATTRIBUTE_BLOCK_RATE, COMBAT_ATTRIBUTE_PENETRATE_RATE, COMBAT_ATTRIBUTE_RESIST_CRITIAL_STRIKES_RATE,
    ];

    /// <summary>
    /// Holds 1, 2, 3 and 6, the types without the SPECIAL prefix.
    /// </summary>
    public static readonly FrozenSet<int> CommonPropType =
    [
        PROP_TYPE_EQUIPMENT, PROP_TYPE_SKILL, PROP_TYPE_PARTNER, PROP_TYPE_SOCKET_GEM,
    ];
    public static readonly FrozenSet<int> SummonPropType_Special = [SPECIAL_PROP_TYPE_TOY];
    /// <summary>
    /// Narrower than CommonPropType: the socket gem is missing. Ring, wing and god weapon are in
    /// none of these three sets.
    /// </summary>
    public static readonly FrozenSet<int> SummonPropType_Common = [PROP_TYPE_EQUIPMENT, PROP_TYPE_SKILL, PROP_TYPE_PARTNER];
}
