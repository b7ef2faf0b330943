using System.Globalization;
using Server.Tables;

namespace Server.Arena;

/// <summary>The arena's tables and its scoring.</summary>
public static class ArenaRules
{
    public const int StartScore = 1000;

    private const double ScoreSpread = 600;
    private const int MostPoints = 40;
    private const int FewestPoints = 6;

    private static readonly List<Dictionary<string, string>> Zones = GameTables.Read("pvp_zone");
    private static readonly List<Dictionary<string, string>> Cycles = GameTables.Read("pvp_time");

    public static PvpCycle Day { get; } = Cycle("101");

    public static PvpCycle Season { get; } = Cycle("102");

    /// <summary>How long a beaten opponent cannot be challenged by the same player.</summary>
    public static int RestSeconds { get; } = int.Parse(GameTables.Read("pvp_arena_config").Single(row => row["ID"] == "4")["Parameter"]);

    /// <summary>Whoever joins from the start on and before the end plays for the same season's prizes.</summary>
    public static (long Start, long End) SeasonAround(long moment)
    {
        var end = Season.EndAfter(moment);
        return (end - Season.Open - Season.Pause, end);
    }

    public static string ZoneName(int zone) => Zones[zone - 1]["ZoneName"];

    public static int RobotsIn(int zone) => Cell(zone, "RobotNum");

    /// <summary>What the keenest robot of a zone scores in a day.</summary>
    public static int RobotPace(int zone) => Cell(zone, "RobotPace");

    public static int ZoneAfterSeason(int zone, int rank) =>
        Math.Clamp(zone + (rank <= Cell(zone, "UpNum") ? 1 : rank > Cell(zone, "DownNum") ? -1 : 0), 1, Zones.Count);

    public static int[] Prize(string table, int zone, int rank) =>
        [.. GameTables.Read(table)
            .Where(row => row["ZoneID"] == Zones[zone - 1]["ZoneId"] && int.Parse(row["Rank1"]) <= rank && rank <= int.Parse(row["Rank2"]))
            .Select(row => int.Parse(row["DropID"])).Take(1)];

    /// <summary>An upset pays more. The loser gives up only half, so that fighting is always worth a ticket.</summary>
    public static (int Attacker, int Defender) ScoreChanges(int attacker, int defender, bool attackerWon)
    {
        var winnersLead = attackerWon ? attacker - defender : defender - attacker;
        var points = Math.Max(FewestPoints, (int)Math.Round(MostPoints / (1 + Math.Pow(10, winnersLead / ScoreSpread))));
        return attackerWon ? (points, -points / 2) : (-points / 2, points / 2);
    }

    private static int Cell(int zone, string column) => int.Parse(Zones[zone - 1][column]);

    private static PvpCycle Cycle(string id)
    {
        var row = Cycles.Single(row => row["ID"] == id);
        var start = DateTimeOffset.Parse(row["Begin"], CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
        return new PvpCycle(start.ToUnixTimeSeconds(), long.Parse(row["Process"]) * Duration.Hour, long.Parse(row["CD"]) * Duration.Hour);
    }
}
