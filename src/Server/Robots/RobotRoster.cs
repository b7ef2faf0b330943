using Server.Storage;

namespace Server.Robots;

/// <summary>The generated players of this world, from beginners to veterans. The same seed gives the same robots.</summary>
[Service]
public sealed class RobotRoster
{
    public const int Count = 300;

    private const int FirstId = 10_000_000;
    private const int IdSpacing = 250_000;
    private const double LongestHeadStartDays = 20;

    private readonly TimeProvider _clock;
    private readonly DateTimeOffset _worldBegan;
    private readonly Dictionary<long, Robot> _byId;

    public RobotRoster(ServerOptions options, Database database, TimeProvider clock)
    {
        _clock = clock;
        database.Execute("CREATE TABLE IF NOT EXISTS world (id INTEGER PRIMARY KEY CHECK (id = 1), began_at INTEGER NOT NULL)");
        database.Execute("INSERT OR IGNORE INTO world VALUES (1, ?1)", clock.UnixSeconds());
        _worldBegan = DateTimeOffset.FromUnixTimeSeconds(database.Number("SELECT began_at FROM world")!.Value);
        All = [.. Generate(new Random(options.RobotSeed))];
        _byId = All.ToDictionary(robot => robot.UserId);
    }

    public IReadOnlyList<Robot> All { get; }

    /// <summary>The age of the world, which is what robots grow with.</summary>
    public double WorldDays => Math.Max(0, (_clock.GetUtcNow() - _worldBegan).TotalDays);

    public Robot? Find(long userId) => _byId.GetValueOrDefault(userId);

    private static IEnumerable<Robot> Generate(Random random)
    {
        var names = new HashSet<string>();
        while (names.Count < Count)
        {
            var name = RobotNames.Next(random);
            if (!names.Add(name))
            {
                continue;
            }

            // Most play a little and started lately, so that a newcomer has somebody to overtake from the first minutes on.
            var keenness = Math.Pow(random.NextDouble(), 2);
            yield return new Robot(
                UserId: FirstId + (names.Count * IdSpacing) + random.Next(IdSpacing),
                NickName: name,
                VipLevel: (int)(keenness * random.Next(9)),
                Pace: 0.03 + keenness,
                HeadStartDays: LongestHeadStartDays * Math.Pow(random.NextDouble(), 3),
                Taste: random.Next(1_000_000));
        }
    }
}
