/*
 * Offers the limits of unions as typed members over the game's tables. The union tables are loaded
 * once, when the class is initialized, and kept as text by id and column; most values are parsed
 * when asked for. An id that a table lacks throws, so callers check what comes from outside first,
 * for example with IsRestriction.
 */
using System.Globalization;
using Server.Tables;

namespace Server.Unions;

/// <summary>The limits of unions, from the same tables as the game's.</summary>
public static class UnionRules
{
    public const int MostApplicants = 200;
    public const int MostRequestsOfAMember = 20;

    private const string LimitBossType = "4";

    private static readonly Dictionary<int, Dictionary<string, string>> Levels = GameTables.ReadById("union_lv");
    private static readonly Dictionary<int, Dictionary<string, string>> Permissions = GameTables.ReadById("union_permissions");
    private static readonly Dictionary<int, Dictionary<string, string>> Restrictions = GameTables.ReadById("union_restrict");
    private static readonly Dictionary<int, Dictionary<string, string>> Bosses = GameTables.ReadById("union_boss_show");

    public static int FlagCount { get; } = GameTables.Read("union_flag").Count;
    /// <summary>
    /// Static initializers run from top to bottom, so this has to stay below Bosses. Without a boss
    /// of this type Last throws.
    /// </summary>
    public static int LimitBossId { get; } = Bosses.Last(boss => boss.Value["Type"] == LimitBossType).Key;
    /// <summary>
    /// The count equals the highest level as long as the table numbers levels from 1 without gaps.
    /// </summary>
    public static int LastLevel => Levels.Count;
    public static int NoticeLength => BaseConfig.Whole(465);
    public static int NameLength => BaseConfig.Whole(466);
    public static int ApplicationsPerPage => BaseConfig.Whole(470);
    public static int ViceLeaders => BaseConfig.Whole(471);
    public static int LimitBossExp => BaseConfig.Whole(90011);
    public static int DoubleSignSeconds => BaseConfig.Whole(90013);
    public static int LimitBossSeconds => BaseConfig.Whole(90014);
    public static int SecondsPerHelp => BaseConfig.Whole(90016, 1);
    public static int MostHelps => BaseConfig.Whole(90016, 2);

    /// <summary>
    /// The position runs from 1 to 4: plain 1, doubled 2, VIP 3, VIP doubled 4.
    /// </summary>
    public static int SignExp(bool isVip, bool isDoubled) => BaseConfig.Whole(90012, (isVip ? 3 : 1) + (isDoubled ? 1 : 0));

    public static int MostAttacks(bool limitBoss) => BaseConfig.Whole(90017, limitBoss ? 2 : 1);

    public static int MemberLimit(int level) => int.Parse(Levels[level]["UserNum"]);

    public static int ExpToRise(int level) => int.Parse(Levels[level]["ExpNum"]);

    public static int FullShield(int bossId) => int.Parse(Bosses[bossId]["Shield"]);

    public static FightData FullHp(int bossId) => new()
    {
        Number = double.Parse(Bosses[bossId]["HP"], CultureInfo.InvariantCulture),
        Power = int.Parse(Bosses[bossId]["HPPower"]),
    };

    /// <summary>All that a union can ask of its new members; 0 is nothing.</summary>
    public static IEnumerable<int> LevelConditions => Restrictions.Keys.Prepend(0);

    /// <summary>
    /// The comparison is made in long, so an id beyond the range of int is refused and not cut down
    /// to a known one.
    /// </summary>
    public static bool IsRestriction(long id) => LevelConditions.Any(known => known == id);

    public static int RequiredStage(int restriction) => restriction == 0 ? 0 : int.Parse(Restrictions[restriction]["MaxLv"]);

    /// <summary>
    /// A plain member is refused before the table is read, as no column is looked up for that job.
    /// </summary>
    public static bool May(UnionJob job, UnionActionType action) =>
        job != UnionJob.Member && Permissions[(int)action][job == UnionJob.Leader ? "Leader" : "ViceLeader"] == "1";

    /// <summary>The bosses of a day, counted from 1970, in their order.</summary>
    public static List<int> BossesOf(long day)
    {
        // Day 0 was a Thursday: (0 + 3) % 7 + 1 is 4. Monday is thus 1 and Sunday 7.
        var weekday = $"{((day + 3) % 7) + 1}";
        // Type is sorted as text, which would put "10" before "2".
        return [.. Bosses.Where(boss => boss.Value["Day"] == weekday).OrderBy(boss => boss.Value["Type"]).Select(boss => boss.Key)];
    }
}
