/*
 * Runs the faction war: people join, report scores and donate energy, and read the ranks. Each
 * call first works out its BlocWarWindow, whose state decides whether anything may be written.
 * What people do is stored in bloc_fighters and read through BlocFighters, while the robots' part
 * is computed anew by Robots. Describe joins the two into the picture of the war that most
 * replies, and the check on a full attribute, are built from.
 */
using Server.Api;
using Server.Players;
using Server.Ranks;
using Server.Robots;
using Server.Storage;
using Server.Tables;

namespace Server.BlocWar;

/// <summary>Keeps what people have done in each war. What the robots have done follows from the war's age, and is not stored.</summary>
[Service]
public sealed class BlocWarStore
{
    /// <summary>
    /// Limits the total by the days begun, so what is left unused on one day can still be scored
    /// later.
    /// </summary>
    private const int MostDailyScore = 20000;
    private const int NamedGivers = 2;

    /// <summary>
    /// The least score that gets a fighter a position or a place on the general board; a faction's
    /// board lists its members below it too.
    /// </summary>
    private static readonly int RankThreshold = BaseConfig.Whole(456);

    // The top level of an attribute has no threshold of its own to reach.
    private static readonly Dictionary<long, int> FullAttribute = GameTables.Read("factionclash_develop")
        .GroupBy(level => long.Parse(level["Type"]))
            .ToDictionary(levels => levels.Key, levels => int.Parse(levels.SkipLast(1).Last()["Require"]));

    private readonly Database _database;
    private readonly RobotRoster _robots;
    private readonly PlayerDirectory _players;
    private readonly TimeProvider _clock;
    private readonly Luck _luck;
    private readonly BlocFighters _people;

    public BlocWarStore(Database database, RobotRoster robots, PlayerDirectory players, TimeProvider clock, Luck luck)
    {
        (_database, _robots, _players, _clock, _luck) = (database, robots, players, clock, luck);
        // This must come before BlocFighters is made, as its indexes, totals and triggers are
        // built on this table.
        database.Execute("""
            CREATE TABLE IF NOT EXISTS bloc_fighters (
                war INTEGER NOT NULL,
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                faction INTEGER NOT NULL,
                score INTEGER NOT NULL DEFAULT 0,
                strength INTEGER NOT NULL DEFAULT 0,
                damage INTEGER NOT NULL DEFAULT 0,
                defense INTEGER NOT NULL DEFAULT 0,
                PRIMARY KEY (war, user_id));
            CREATE INDEX IF NOT EXISTS bloc_fighters_players ON bloc_fighters (user_id);
            """);
        _people = new BlocFighters(database);
    }

    /// <summary>While the war runs, a newcomer joins the faction with the fewest people. The reply names the gifts that wait.</summary>
    public BlocInfo Join(ApiCall call) => _database.Transaction(() =>
    {
        var war = BlocWarWindow.Of(call, _clock);
        if (war.IsRunning)
        {
            var people = _people.Factions(war.Id);
            // MinBy takes the first of equals, so the shuffle makes a tie random. A faction
            // without people may be missing from the totals and counts as 0; robots are not
            // counted. With 3 people, none and 2, the second faction is chosen.
            var faction = _luck.Shuffle(Enumerable.Range(1, BlocFighter.Factions)).MinBy(id => people.GetValueOrDefault(id)?.People ?? 0);
            // Who is in the war already keeps their row, so asking again changes neither faction
            // nor score.
            _database.Execute(
                "INSERT OR IGNORE INTO bloc_fighters (war, user_id, faction) VALUES (?1, ?2, ?3)", war.Id, call.UserId, faction);
        }

        var info = Describe(war, call.UserId);

        // One for each day of the war that has begun.
        var gifts = info.Score > 0 && war.IsRunning ? (int)war.Days + 1 : 0;
        // At 2.4 days, 3 gifts are due to a person who has scored; if they say they have received
        // 1, 2 wait. The clamp keeps any number they send within 0 and the gifts due.
        info.UnReceivedItemCount = (int)Math.Clamp(gifts - call.Number("received"), 0, gifts);
        return info;
    });

    /// <summary>The caller's own faction, which this does not let them join.</summary>
    public SelfBlocInfoGroupInfo OwnFaction(ApiCall call)
    {
        var info = Describe(BlocWarWindow.Of(call, _clock), call.UserId);
        return new SelfBlocInfoGroupInfo(ApiResult.Success, info.GetInfoByGourpID(info.Group));
    }

    /// <summary>Adds the score of one fight.</summary>
    public BlocWarBattleResultResonse Report(ApiCall call) => _database.Transaction(() =>
    {
        var war = BlocWarWindow.Of(call, _clock);
        if (!war.TakesReports)
        {
            return new BlocWarBattleResultResonse(BlocInfo.Closed);
        }

        // At 1.5 days the limit is 40000, so a score of 39500 with a report of 1000 ends at 40000.
        var most = MostDailyScore * ((int)war.Days + 1);
        // A negative report counts as 0. Who has not joined has no row, so nothing is stored for
        // them.
        _database.Execute(
            "UPDATE bloc_fighters SET score = MIN(score + ?3, ?4) WHERE war = ?1 AND user_id = ?2",
            war.Id, call.UserId, Math.Clamp(call.Number("score"), 0, most), most);
        return new BlocWarBattleResultResonse(ApiResult.Success);
    });

    /// <summary>Nobody can give more energy than their score has earned.</summary>
    public BlocInfo Donate(ApiCall call) => _database.Transaction(() =>
    {
        var (war, type, energy) = (BlocWarWindow.Of(call, _clock), call.Number("type"), call.Number("exp"));
        if (!war.IsRunning || _people.Find(war.Id, call.UserId) is not { } own)
        {
            return new BlocInfo { Result = BlocInfo.Closed };
        }

        // The type is looked up first, so that an unknown one is refused before it serves as a key
        // or an index. With a score of 500 and 200 donated, at most 300 can be given. The
        // attribute is measured before the gift, with the robots' share included.
        if (!FullAttribute.TryGetValue(type, out var full) || energy < 1 || energy > own.Score - own.Donated.Sum()
            || Describe(war, call.UserId).GetInfoByGourpID(own.Faction)!.Attributes[(int)type] >= full)
        {
            return new BlocInfo { Result = BlocInfo.EnergyCap };
        }

        // Attributes count from 1, the array from 0. This changes only the copy just read; the
        // update below stores it.
        own.Donated[type - 1] += (int)energy;
        _database.Execute(
            "UPDATE bloc_fighters SET strength = ?3, damage = ?4, defense = ?5 WHERE war = ?1 AND user_id = ?2",
            war.Id, call.UserId, own.Donated[0], own.Donated[1], own.Donated[2]);
        // The update's trigger has moved the faction's totals, so describing the war again shows
        // the gift.
        return Describe(war, call.UserId);
    });

    /// <summary>Who has not scored has no share in their faction's rank.</summary>
    public BlocWarMyRanK RanksOf(ApiCall call)
    {
        var war = BlocWarWindow.Of(call, _clock);
        var info = Describe(war, call.UserId);
        // Counted from 0, with people and robots ahead added up; -1 stands for a score below the
        // threshold.
        var position = info.Score >= RankThreshold ? _people.CountAhead(war.Id, call.UserId, info.Score) + Robots(war).Count(IsAhead) : -1;
        // GroupInfos is sorted by score, so the index is the faction's rank, with 0 for the
        // leader.
        var faction = info.Score > 0 ? info.GroupInfos.FindIndex(faction => faction.Id == info.Group) : -1;
        return new BlocWarMyRanK(ApiResult.Success, position, faction, info.Group);

        // The negated score puts higher scores first, and a tie goes to the lower user id, as in
        // CountAhead.
        bool IsAhead(BlocFighter robot) => (-robot.Score, robot.UserId).CompareTo((-info.Score, call.UserId)) < 0;
    }

    /// <summary>Everybody who has scored enough to be ranked.</summary>
    public RankReply Board(ApiCall call)
    {
        var war = BlocWarWindow.Of(call, _clock);
        var everybody = _people.Best(war.Id, Leaderboards.ListedPlayers).Concat(Robots(war));
        return Board(call, war, everybody.Where(fighter => fighter.Score >= RankThreshold));
    }

    /// <summary>All members of the faction that the caller names by its key.</summary>
    public RankReply FactionBoard(ApiCall call)
    {
        var (war, key) = (BlocWarWindow.Of(call, _clock), call.Optional("groupId"));
        // A key that fits no faction of this war gives 0, which no fighter has, so the board comes
        // out empty.
        var faction = Enumerable.Range(1, BlocFighter.Factions).FirstOrDefault(id => KeyOf(war, id) == key);
        var people = _people.Best(war.Id, Leaderboards.ListedPlayers, faction);
        return Board(call, war, people.Concat(Robots(war)).Where(fighter => fighter.Faction == faction));
    }

    /// <summary>
    /// Faction 2 of war 12 has the key 12-2, so a key from another war does not match.
    /// </summary>
    private static string KeyOf(BlocWarWindow war, int faction) => $"{war.Id}-{faction}";

    private RankReply Board(ApiCall call, BlocWarWindow war, IEnumerable<BlocFighter> fighters)
    {
        // The caller's score and faction are read apart from the rows, so the reply has them even
        // if the caller is not listed.
        var own = _people.Find(war.Id, call.UserId);
        var best = fighters.OrderByDescending(fighter => fighter.Score).ThenBy(fighter => fighter.UserId)
            .Take(Leaderboards.ListedPlayers).ToList();
        // People and robots are looked up together, and each listed id needs an entry here for its
        // row to be made.
        var listed = _players.Entries(best.ConvertAll(fighter => fighter.UserId));
        var rows = best.Select(fighter => new ScoreRankRow(listed[fighter.UserId], fighter.Score));
        return new RankReply(rows, call.UserId) { SelfScore = own?.Score ?? 0, GroupId = $"{own?.Faction ?? 0}" };
    }

    private BlocInfo Describe(BlocWarWindow war, long userId)
    {
        var (own, people) = (_people.Find(war.Id, userId), _people.Factions(war.Id));
        // A lookup keeps the order it is fed, so each faction's robots stay sorted from the best
        // down. The factions in the reply come from these groups, so one without robots would be
        // left out.
        var robots = Robots(war).OrderByDescending(robot => robot.Score).ThenBy(robot => robot.UserId).ToLookup(robot => robot.Faction);
        // The names move down the list by one robot a day: the first and second on the first day,
        // the second and third on the next. Without a faction the lookup gives an empty group, and
        // so no names.
        var givers = robots[own?.Faction ?? 0].Select(robot => _robots.Find(robot.UserId)!.NickName);
        return new BlocInfo
        {
            Result = ApiResult.Success,
            Group = own?.Faction ?? 0,
            Score = own?.Score ?? 0,
            Donated = own?.Donated.Sum() ?? 0,
            Names = [.. givers.Skip((int)war.Days).Take(NamedGivers)],
            GroupInfos = [.. robots.Select(members => Sum(war, members, people.GetValueOrDefault(members.Key)))
                .OrderByDescending(faction => faction.Score).ThenBy(faction => faction.Id)],
        };
    }

    /// <summary>
    /// Adds the people's totals to the robots' sums; people is null while nobody has joined the
    /// faction.
    /// </summary>
    private static BlocGroupInfo Sum(BlocWarWindow war, IGrouping<int, BlocFighter> robots, BlocFaction? people) => new()
    {
        Id = robots.Key,
        UUID = KeyOf(war, robots.Key),
        Score = robots.Sum(robot => robot.Score) + (people?.Score ?? 0),
        Attributes = Enumerable.Range(1, BlocFighter.Attributes)
            .ToDictionary(type => type, type => robots.Sum(robot => robot.Donated[type - 1]) + (people?.Donated[type - 1] ?? 0)),
    };

    /// <summary>
    /// The draw is seeded with the war's number, so repeated calls give the same robots and
    /// factions as long as the roster keeps its order, and only the scores grow with the war's age.
    /// </summary>
    private IEnumerable<BlocFighter> Robots(BlocWarWindow war) => BlocRobots.In(war, _robots.All);
}
