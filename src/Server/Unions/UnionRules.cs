using System.Globalization;
using Protocol;
using Server.Tables;

namespace Server.Unions;

/// <summary>The limits of unions, from the same tables as the game's.</summary>
public static class UnionRules
{
    private const string LimitBossType = "4";

    private static readonly Dictionary<int, Dictionary<string, string>> Config = ById("baseconfig");
    private static readonly Dictionary<int, Dictionary<string, string>> Levels = ById("union_lv");
    private static readonly Dictionary<int, Dictionary<string, string>> Permissions = ById("union_permissions");
    private static readonly Dictionary<int, Dictionary<string, string>> Restrictions = ById("union_restrict");
    private static readonly Dictionary<int, Dictionary<string, string>> Bosses = ById("union_boss_show");

    public static int FlagCount { get; } = GameTables.Read("union_flag").Count;
    public static int LimitBossId { get; } = Bosses.Last(boss => boss.Value["Type"] == LimitBossType).Key;
    public static int LastLevel => Levels.Count;
    public static int NoticeLength => Setting(465);
    public static int NameLength => Setting(466);
    public static int ApplicationsPerPage => Setting(470);
    public static int ViceLeaders => Setting(471);
    public static int LimitBossExp => Setting(90011);
    public static int DoubleSignSeconds => Setting(90013);
    public static int LimitBossSeconds => Setting(90014);
    public static int SecondsPerHelp => Setting(90016, 1);
    public static int MostHelps => Setting(90016, 2);

    public static int SignExp(bool isVip, bool isDoubled) => Setting(90012, (isVip ? 3 : 1) + (isDoubled ? 1 : 0));

    public static int MostAttacks(bool limitBoss) => Setting(90017, limitBoss ? 2 : 1);

    public static int MemberLimit(int level) => int.Parse(Levels[level]["UserNum"]);

    public static int ExpToRise(int level) => int.Parse(Levels[level]["ExpNum"]);

    public static int FullShield(int bossId) => int.Parse(Bosses[bossId]["Shield"]);

    public static FightData FullHp(int bossId) => new()
    {
        Number = double.Parse(Bosses[bossId]["HP"], CultureInfo.InvariantCulture),
        Power = int.Parse(Bosses[bossId]["HPPower"]),
    };

    public static bool IsRestriction(long id) => id == 0 || Restrictions.Keys.Any(known => known == id);

    public static int RequiredStage(int restriction) => restriction == 0 ? 0 : int.Parse(Restrictions[restriction]["MaxLv"]);

    public static bool May(UnionJob job, UnionActionType action) =>
        job != UnionJob.Member && Permissions[(int)action][job == UnionJob.Leader ? "Leader" : "ViceLeader"] == "1";

    /// <summary>The bosses of a day, counted from 1970, in their order.</summary>
    public static List<int> BossesOf(long day)
    {
        var weekday = $"{((day + 3) % 7) + 1}";
        return [.. Bosses.Where(boss => boss.Value["Day"] == weekday).OrderBy(boss => boss.Value["Type"]).Select(boss => boss.Key)];
    }

    private static int Setting(int id, int parameter = 1) => int.Parse(Config[id][$"Parameter{parameter}"]);

    private static Dictionary<int, Dictionary<string, string>> ById(string table) =>
        GameTables.Read(table).ToDictionary(row => int.Parse(row["ID"]));
}
