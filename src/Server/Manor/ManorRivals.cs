/*
 * Draw picks robots near a given power, stores their ids in the player's set of offers and
 * describes them for the reply; TeamOf later gives out a team just for an id in that set. Ids are
 * added to the set and not taken out here, so a rival from an earlier draw can still be
 * challenged.
 */
using Server.Fights;
using Server.Http;
using Server.Storage;

namespace Server.Manor;

/// <summary>Draws the rivals for a player's challenge squares, and remembers who was offered to whom.</summary>
[Service]
public sealed class ManorRivals(Database database, Fighters fighters, Luck luck)
{
    private const int Offered = 4;
    private const int Candidates = 16;
    private const double EvenWin = 3;
    private const float Consolation = 0.5f;
    private static readonly LineupPlace NoLineup = new("r_t_s_manor_datas", "BattleRoleIDs");

    private readonly PlayerDocuments<HashSet<long>> _offers = new(database, "manor_offers");

    /// <summary>Rivals of about the player's power; a stronger one is worth more.</summary>
    public ManorPlayer[] Draw(long userId, double power)
    {
        // ToList settles the choice: drawn is walked twice, for the record and for the reply, and
        // both must name the same rivals.
        var drawn = luck.Shuffle(fighters.RobotsNear(power).Take(Candidates)).Take(Offered).ToList();
        _offers.Edit(offers =>
        {
            var offered = offers.Find(userId) ?? offers.Add(userId, []);
            offered.UnionWith(drawn.Select(rival => rival.UserId));
            return offered.Count;
        });
        // The divisor is at least 1, so a power of zero cannot divide by zero.
        return [.. drawn.Select(rival => Describe(fighters.Of(rival.UserId, NoLineup), rival.Power / Math.Max(1, power)))];
    }

    /// <summary>
    /// A missing or non-numeric id fails to parse and is refused like a rival who was not offered.
    /// </summary>
    public PlayerInfo TeamOf(long userId, string? rivalUid) =>
        long.TryParse(rivalUid, out var rival) && _offers.Edit(offers => offers.Find(userId)?.Contains(rival) == true)
            ? fighters.Of(rival, NoLineup)
            : throw new RefusedException("That player cannot be challenged.");

    /// <summary>
    /// The win rate is 3 plus the binary logarithm of the relative power, held between 2 and 5: a
    /// rival of twice the power gives 3 + 1 = 4, one of half the power 3 - 1 = 2, and one of eight
    /// times the power stops at 5.
    /// </summary>
    private static ManorPlayer Describe(PlayerInfo team, double relativePower) => Fighters.Row(team, new ManorPlayer
    {
        FightData = team.TeamPower().Big(),
        RoleData = [.. team.RoleInfo.Select(hero => hero.ItemData).OfType<ItemData>()],
        WinCoinNum = (float)Math.Round(EvenWin + Math.Clamp(Math.Log2(relativePower), -1, 2), 1),
        LoseCoinNum = Consolation,
    });
}
