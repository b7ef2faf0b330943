using Server.Fights;
using Server.Http;
using Server.Mail;
using Server.Storage;

namespace Server.Arena;

/// <summary>One person's ladder: the people of their zone, and robots of about their strength, whose deeds follow from the clock.</summary>
public sealed class ArenaLadder(
    long userId, ArenaStanding own, OpenDocuments<ArenaStanding> people, ArenaField field, Fighters fighters, Luck luck)
{
    public static readonly LineupPlace Defence = new("r_t_s_arena", "DefaultRoles");

    private const int FirstAttackAfter = 300;
    private const int ShortestPeace = 3 * Duration.Hour;
    private const int LongestPeace = 9 * Duration.Hour;
    private const int RobotHeadStart = 250;
    private const int KeptPrizes = 20;
    private const int WeakerOpponents = 3;
    private const int Opponents = 5;
    private const int Candidates = 16;

    public ArenaStanding Own { get; } = own;

    public PlayerInfo TeamOf(long player) => fighters.Of(player, Defence);

    /// <summary>Enters the person for the season, if they are not in it yet.</summary>
    public void Join(long now)
    {
        if (Own.League.Count > 0)
        {
            return;
        }

        // They tell their power with a look at the ranks, which may not have come through.
        Own.Power = Own.Power > 0 ? Own.Power : TeamOf(userId).TeamPower();
        Own.League = fighters.RobotsNear(Own.Power).Take(ArenaRules.RobotsIn(Own.Zone)).ToDictionary(robot => robot.UserId, _ => 0);
        (Own.JoinedAt, Own.SettledAt, Own.NextAttackAt) = (now, now, now + FirstAttackAfter);

        // Whoever was attacked before showing up has lost nothing.
        Own.Score = ArenaRules.StartScore;
    }

    /// <summary>Lets the robots' attacks and the settlements happen that have come due, in their order.</summary>
    public void CatchUp(long now)
    {
        Own.ForgetFuture(now);
        Own.NextAttackAt = Math.Min(Own.NextAttackAt, now + LongestPeace);

        // The others have been ranked against this score since the last look, so every settlement until now goes by it.
        var score = Own.Score;
        while (Own.League.Count > 0)
        {
            var (dayEnd, seasonEnd) = (ArenaRules.Day.EndAfter(Own.SettledAt), ArenaRules.Season.EndAfter(Own.SettledAt));
            var next = Math.Min(Own.NextAttackAt, Math.Min(dayEnd, seasonEnd));
            if (next > now)
            {
                return;
            }

            if (next == Own.NextAttackAt)
            {
                DefendAgainstRobot(next);
                continue;
            }

            Settle(next, score, next == dayEnd, next == seasonEnd);
        }
    }

    /// <summary>The best, and the person wherever they stand.</summary>
    public List<(long UserId, int Score, int Rank)> Standings(long moment, int count)
    {
        var rank = 1 + field.CountAhead(userId, Own) + RobotsAhead(Own.Score, moment);
        var robots = Own.League.Keys.Select(robot => (UserId: robot, Score: RobotScore(robot, moment)));
        var people = field.Best(userId, Own, count).OrderBy(entry => entry.UserId);
        var listed = people.Concat(robots).OrderByDescending(entry => entry.Score).Take(count).ToList();
        listed.Insert(Math.Min(rank - 1, listed.Count), (userId, Own.Score));
        return [.. listed.Select((entry, index) => (entry.UserId, entry.Score, entry.UserId == userId ? rank : index + 1))];
    }

    public int ScoreOf(long player, long moment)
    {
        if (people.Find(player) is not { } person)
        {
            return RobotScore(player, moment);
        }

        // Whoever has not entered the season yet still holds the score of an earlier one, and will begin like everybody.
        var hasEntered = person.League.Count > 0 && person.JoinedAt >= ArenaRules.SeasonAround(moment).Start;
        return hasEntered ? person.Score : ArenaRules.StartScore;
    }

    private int RobotsAhead(int score, long moment) => Own.League.Keys.Count(robot => RobotScore(robot, moment) > score);

    private int RobotScore(long player, long moment)
    {
        // The league is ordered by closeness in power, so the robots at the top of the ladder are real rivals.
        var closeness = 1 - ((double)Own.League.Keys.TakeWhile(robot => robot != player).Count() / (Own.League.Count + 1));
        var keenness = closeness * new Random((int)(player + Own.JoinedAt)).NextDouble();
        var earned = keenness * (RobotHeadStart + (ArenaRules.RobotPace(Own.Zone) * (moment - Own.JoinedAt) / (double)Duration.Day));
        return Math.Max(0, ArenaRules.StartScore + (int)earned + Own.League.GetValueOrDefault(player));
    }

    /// <summary>Whether the opponents are those of an earlier day. They can still be fought until others have been offered.</summary>
    public bool NeedsOpponents => Own.Opponents.Count == 0 || Own.DrawnAt < Own.SettledAt;

    /// <summary>Some weaker and some stronger than the person, the strongest first.</summary>
    public void DrawOpponents(long now)
    {
        Own.DrawnAt = now;
        var others = field.Near(userId, Own, Candidates);
        var candidates = luck.Shuffle(fighters.RobotsNear(Own.Power).Take(Candidates).Concat(others));
        Own.Opponents = [.. candidates.Where(rival => rival.Power < Own.Power).Take(WeakerOpponents)
            .Union(candidates.Where(rival => rival.Power >= Own.Power)).Union(candidates)
            .Take(Opponents).OrderByDescending(rival => rival.Power).Select(rival => rival.UserId)];
    }

    public StoryReport Attack(PlayerInfo team, long target, long now)
    {
        if (ArenaRules.Season.At(now).IsClosed)
        {
            throw new RefusedException("The arena is closed.");
        }

        // A list that was left open over the end of a season still counts.
        Join(now);
        var report = FightComputer.Fight(team, TeamOf(target), luck.Seed());
        (report.Score1, report.Score2) = (Own.Score, ScoreOf(target, now));
        (report.ScoreChange1, report.ScoreChange2) = ArenaRules.ScoreChanges(report.Score1, report.Score2, report.Success);
        report.ScoreChange1 = Math.Max(report.ScoreChange1, -Own.Score);
        (Own.Score, Own.Power) = (Own.Score + report.ScoreChange1, team.TeamPower());
        if (people.Find(target) is { } person)
        {
            new ArenaLadder(target, person, people, field, fighters, luck).CatchUp(now);
            person.Suffer(new ArenaAttack(userId, now, report.ScoreChange2));
        }
        else if (Own.League.ContainsKey(target))
        {
            Own.League[target] += report.ScoreChange2;
        }

        return report;
    }

    private void DefendAgainstRobot(long moment)
    {
        var luck = new Random((int)(userId + moment));
        var robot = Own.League.Keys.ElementAt(luck.Next(Own.League.Count));
        var robotWins = FightComputer.Wins(TeamOf(robot).TeamPower(), Own.Power, luck);
        var (theirs, own) = ArenaRules.ScoreChanges(ScoreOf(robot, moment), Own.Score, robotWins);
        Own.League[robot] += theirs;
        Own.Suffer(new ArenaAttack(robot, moment, own));
        Own.NextAttackAt = moment + luck.Next(ShortestPeace, LongestPeace);
    }

    private void Settle(long moment, int score, bool endsDay, bool endsSeason)
    {
        var rank = 1 + field.Settle(userId, Own, score, moment) + RobotsAhead(score, moment);
        Own.SettledAt = moment;
        Own.BeatenAt = [];
        if (endsDay)
        {
            Award(ArenaMail.Day, "day", "pvp_dailyreward", rank);
        }

        if (endsSeason)
        {
            Award(ArenaMail.Season, "season", "pvp_weeklyreward", rank);
            (Own.Zone, Own.Score, Own.League) = (ArenaRules.ZoneAfterSeason(Own.Zone, rank), ArenaRules.StartScore, []);
        }
    }

    private void Award(string occasion, string period, string table, int rank)
    {
        Own.LastPrizes[occasion] = new ArenaPrize(rank, Own.SettledAt);
        Own.Prizes =
        [
            .. Own.Prizes.TakeLast(KeptPrizes - 1),
            new Letter($"{occasion}{Own.SettledAt}", $"arena_mail_{period}_title", $"arena_mail_{period}_text")
            {
                Arguments = [$"{rank}", ArenaRules.ZoneName(Own.Zone)],
                Drops = ArenaRules.Prize(table, Own.Zone, rank),
            },
        ];
    }
}
