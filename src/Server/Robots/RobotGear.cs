/*
 * Builds a robot's whole profile from its traits and its progress, without storing anything. Dress
 * turns progress into a level, which decides how many kinds of each item have been found; Pick
 * then chooses among those by the robot's taste. Because the random generator is seeded from that
 * taste, the same robot at the same progress always looks the same. Powers follow the fractional
 * progress instead, so they also grow between levels and after the last one.
 */
using Server.Tables;

namespace Server.Robots;

/// <summary>What a player typically owns at a main level. The ids are those of the game's tables.</summary>
public static class RobotGear
{
    public static readonly int LastLevel = MainLevels.Ids.Count;

    private const int FirstPartner = 3001;
    private const int PartnerKinds = 20;
    private const int FirstSkill = 2001;
    private const int SkillKinds = 28;
    private const int FirstWeapon = 4001;
    private const int FirstShield = 5001;
    private const int EquipmentKinds = 10;
    private const int RingKinds = 10;
    private const int GemGrades = 5;
    private const int WingKinds = 6;
    private const int GodWeaponKinds = 4;
    private const int MaxSlots = 5;
    private const int LevelsForEachSlot = 12;
    private const int TeamSize = 4;
    private const int LevelsForEachHero = 20;
    private const int AttackId = 101;
    private const int HealthId = 102;
    private const int RecoveryId = 103;
    private const int CriticalDamageId = 105;
    private const int AttackSpeedId = 106;
    private const int AccuracyId = 121;

    // Powers of ten at the first level and their growth with each further one.
    private const double FirstPower = 2.3;
    private const double PowerGrowth = 0.0895;
    /// <summary>
    /// How many powers of ten each property lies below the fight power; recovery, the lowest,
    /// starts at exponent 0.
    /// </summary>
    private const double AttackBelowPower = 1.3;
    private const double HealthBelowPower = 0.25;
    private const double RecoveryBelowPower = 2.3;

    // In the order in which players tend to find them.
    private static readonly (int Role, int Portrait)[] Heroes =
    [
        (100, 1001), (107, 1008), (109, 1010), (104, 1005), (105, 1006), (103, 1004), (106, 1007), (108, 1009),
        (101, 1002), (102, 1003), (110, 1011), (111, 1012), (112, 1013), (113, 1014), (208, 1015), (212, 1016),
    ];

    /// <summary>
    /// Below its opening level a feature is left out of the profile; above it, finds are counted
    /// from that level on.
    /// </summary>
    private static readonly int RingsLevel = MainLevels.Opening("Rings");
    private static readonly int GemsLevel = MainLevels.Opening("SocketGems");
    private static readonly int WingsLevel = MainLevels.Opening("Wings");
    private static readonly int GodWeaponLevel = MainLevels.Opening("GodWeapons");

    /// <summary>
    /// Indexed by stars, so the table needs a row for each star count up to LastLevel / 40.
    /// </summary>
    private static readonly int[] HeroLevelCaps = [.. GameTables.Read("lead_promotion").Select(row => int.Parse(row["LevelCap"]))];

    private static readonly int[] GemShapes = [6011, 6001, 6021, 6031, 6041, 6051];

    // From the default up to what only the keenest wear.
    private static readonly int[] HeadFrames = [2001, 2002, 2003, 2004, 2005];
    private static readonly int[] TitleFrames = [3001, 3002];
    /// <summary>
    /// Dress looks these up with half the level, so the later colours turn up later than the head
    /// frames do.
    /// </summary>
    private static readonly int[] NameColours = [4001, 4002, 4003, 4004, 4005];

    public static PvpPlayerInfoModel Dress(Robot robot, double progress)
    {
        // Progress runs on past the last main level, but gear stops there; only the magnitudes use
        // the uncapped value.
        var level = Math.Min(LastLevel, (int)progress);
        var hero = Heroes[Favourite(robot, level, Heroes.Length)];
        // One more hero for each 20 levels, up to four: level 45 gives three. The arguments match
        // those of the favourite above apart from the slots, so the current hero is also the first
        // of the team.
        var team = Pick(robot, level, Heroes.Length, Math.Min(TeamSize, 1 + (level / LevelsForEachHero)));
        // An offset from 0 to 9 shared by weapon and shield, so both are always of the same rank.
        var equipment = Found(level, EquipmentKinds) - 1;
        return new PvpPlayerInfoModel
        {
            Uid = $"{robot.UserId}",
            NickName = robot.NickName,
            HeadIconId = $"{hero.Portrait}",
            HeadFrameId = $"{HeadFrames[Favourite(robot, level, HeadFrames.Length)]}",
            TitleFrameId = $"{TitleFrames[Favourite(robot, level, TitleFrames.Length)]}",
            NickNameColorId = $"{NameColours[Favourite(robot, level / 2, NameColours.Length)]}",
            VipLevel = robot.VipLevel,
            FightPower = Magnitude(progress, 0),
            CurrentRole = Role(hero.Role, level),
            Roles = [.. team.Select(index => Role(Heroes[index].Role, level))],
            Weapon = Prop(FirstWeapon + equipment, level),
            Shield = Prop(FirstShield + equipment, level),
            Partners = Props(robot, level, FirstPartner, PartnerKinds),
            Skills = Props(robot, level, FirstSkill, SkillKinds),
            Ring = level < RingsLevel ? null : Prop(Found(level - RingsLevel, RingKinds), level),
            Gems = level < GemsLevel
                ? []
                : [.. GemShapes.Select(first => Prop(first + Found(level - GemsLevel, GemGrades) - 1, level / 2))],
            AvatarUnLock = level < WingsLevel ? 0 : 1,
            AvatarID = level < WingsLevel ? 0 : 1 + Favourite(robot, level - WingsLevel, WingKinds),
            GodWeaponUnLock = level < GodWeaponLevel ? 0 : 1,
            GodWeaponId = level < GodWeaponLevel ? 0 : 1 + Favourite(robot, level - GodWeaponLevel, GodWeaponKinds),
            Property =
            {
                Data =
                {
                    [$"{AttackId}"] = Magnitude(progress, AttackBelowPower),
                    [$"{HealthId}"] = Magnitude(progress, HealthBelowPower),
                    [$"{RecoveryId}"] = Magnitude(progress, RecoveryBelowPower),
                    [$"{CriticalDamageId}"] = new FightData { Number = 0.5 },
                    [$"{AttackSpeedId}"] = new FightData { Number = 1 },
                    [$"{AccuracyId}"] = new FightData { Number = 1 },
                },
            },
        };
    }

    /// <summary>
    /// Splits a power of ten into mantissa and exponent. Progress 101 with nothing subtracted gives
    /// 2.3 + 8.95 = 11.25, thus Number 10^0.25, about 1.78, and Power 11. The exponent must not be
    /// negative, or the number would fall below 1; progress starts at 1, which keeps it at 0 or
    /// more.
    /// </summary>
    private static FightData Magnitude(double progress, double belowPower)
    {
        var exponent = FirstPower + (PowerGrowth * (progress - 1)) - belowPower;
        return new FightData { Number = Math.Pow(10, exponent % 1), Power = (long)exponent };
    }

    /// <summary>
    /// Finds come quickly at first and then slow down: of 10 kinds, a quarter of the way gives 1 +
    /// 10 * 0.5 = 6. Level 0 gives one, and the cap matters at the last level, where the sum would
    /// be 11. The level must not be negative, which is why callers check the opening level first.
    /// </summary>
    private static int Found(int level, int kinds) => Math.Min(kinds, 1 + (int)(kinds * Math.Sqrt((double)level / LastLevel)));

    private static int Favourite(Robot robot, int level, int kinds) => Pick(robot, level, kinds, slots: 1).First();

    /// <summary>
    /// Returns indexes from 0, without repeats, and fewer than the slots when not enough kinds are
    /// found. The seed stays the same, but each newly found kind lengthens the array and can change
    /// the whole shuffle, so favourites may change then.
    /// </summary>
    private static IEnumerable<int> Pick(Robot robot, int level, int kinds, int slots)
    {
        var found = Enumerable.Range(0, Found(level, kinds)).ToArray();
        new Random(robot.Taste + kinds).Shuffle(found);
        return found.Take(slots);
    }

    /// <summary>
    /// One slot more for each 12 levels, up to five: level 30 gives three.
    /// </summary>
    private static PropData[] Props(Robot robot, int level, int firstId, int kinds) =>
        [.. Pick(robot, level, kinds, Math.Min(MaxSlots, 1 + (level / LevelsForEachSlot))).Select(index => Prop(firstId + index, level))];

    private static ItemData Role(int id, int level)
    {
        // Level 90 gives two stars and hero level 46, unless the cap for two stars is lower.
        var stars = level / 40;
        return new() { ItemId = id, PropLevel = Math.Min(1 + (level / 2), HeroLevelCaps[stars]), StarLevel = stars };
    }

    private static PropData Prop(int id, int level) => new() { PropId = id, PropLevel = 1 + (level / 10) };
}
