/*
 * Stores a union as one JSON text, beside rows telling who belongs to which. Find reads a union
 * and tidies it, the caller changes the object, and Save writes it back with its member rows and
 * its rows in UnionField. Dismiss and Recall carry a person's used-up chances from one union to
 * the next through union_leavers. Save takes several statements and opens no transaction, so the
 * caller provides one, as UnionHall does.
 */
using Newtonsoft.Json;
using Server.Accounts;
using Server.Robots;
using Server.Storage;

namespace Server.Unions;

/// <summary>All unions, and who belongs to which. A new world begins with some that robots have founded.</summary>
[Service]
public sealed class UnionStore : ISharedRecords
{
    private const int FirstId = 1001;
    private const int MostFounders = 17;

    private static readonly string[] RobotUnions =
    [
        "Big Feet Club", "Roof Raisers", "Tea & Tremors", "Brick Snackers", "Gentle Giants", "Nap Patrol",
        "Puddle Jumpers", "Tail Waggers", "Oops Crew", "Night Stompers", "Chimney Tops", "Jelly Quake",
    ];

    private readonly Database _database;
    private readonly RobotRoster _robots;
    private readonly UnionField _field;

    public UnionStore(Database database, RobotRoster robots, TimeProvider clock)
    {
        (_database, _robots) = (database, robots);
        database.Execute("""
            CREATE TABLE IF NOT EXISTS unions (id INTEGER PRIMARY KEY AUTOINCREMENT, state TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS union_members (
                user_id INTEGER PRIMARY KEY,
                union_id INTEGER NOT NULL REFERENCES unions (id) ON DELETE CASCADE);
            CREATE INDEX IF NOT EXISTS union_members_unions ON union_members (union_id);
            CREATE TABLE IF NOT EXISTS union_leavers (user_id INTEGER PRIMARY KEY, state TEXT NOT NULL);
            """);
        // This comes after the unions table, to which its tables refer, and before the founding,
        // as Save notes the new unions in it.
        _field = new UnionField(database);
        if (database.Number("SELECT count(*) FROM unions") == 0)
        {
            var now = clock.UnixSeconds();
            // ToList makes the lazy Select run here, inside the transaction; without it no union
            // would be founded by this line.
            database.Transaction(() => RobotUnions.Select((name, index) => Found(name, index, now)).ToList());
        }

        _field.Missing().ForEach(id => _field.Note(Find(id)!));
    }

    /// <summary>Finds unions by what they offer.</summary>
    public UnionField Field => _field;

    public long? UnionIdOf(long userId) => _database.Number("SELECT union_id FROM union_members WHERE user_id = ?1", userId);

    public Union? Find(long? id) => _database.Query("SELECT state FROM unions WHERE id = ?1", row => row.GetString(0), id)
        .Select(Read).FirstOrDefault();

    /// <summary>Gives a new union its id, which no dissolved one has had.</summary>
    public Union Add(Union union)
    {
        // For an AUTOINCREMENT table sqlite_sequence keeps the highest id ever used, even after
        // that row is deleted. The first union gets 1001, since 0 + 1 is raised to FirstId; the
        // next gets 1002.
        union.Id = Math.Max(FirstId, (_database.Number("SELECT seq FROM sqlite_sequence WHERE name = 'unions'") ?? 0) + 1);
        // The row has to exist before Save, which updates and does not insert.
        _database.Execute("INSERT INTO unions VALUES (?1, '')", union.Id);
        Save(union);
        return union;
    }

    /// <summary>A union without members is no more.</summary>
    public void Save(Union union)
    {
        if (union.Members.Count == 0)
        {
            // Member and search rows are left to the ON DELETE CASCADE of their tables.
            _database.Execute("DELETE FROM unions WHERE id = ?1", union.Id);
            return;
        }

        var state = JsonConvert.SerializeObject(union);
        // The condition on state makes saving an unchanged union cheap: no row is updated, and the
        // member and search rows are left as they are.
        if (_database.Execute("UPDATE unions SET state = ?2 WHERE id = ?1 AND state != ?2", union.Id, state) > 0)
        {
            // Deleting first drops those who have left. As user_id is the primary key, a person
            // still listed under another union makes the insert fail, so the old union is saved
            // before the new one.
            _database.Execute("DELETE FROM union_members WHERE union_id = ?1", union.Id);
            union.Members.ForEach(member => _database.Execute("INSERT INTO union_members VALUES (?1, ?2)", member.UserId, union.Id));
            _field.Note(union);
        }
    }

    /// <summary>Takes a member out. What they have used up today waits for them in their next union.</summary>
    public void Dismiss(Union union, UnionMember member)
    {
        union.Members.Remove(member);
        // Robots leave no record behind. The union is not stored here; the caller saves it.
        if (_robots.Find(member.UserId) == null)
        {
            _database.Execute("INSERT OR REPLACE INTO union_leavers VALUES (?1, ?2)", member.UserId, JsonConvert.SerializeObject(member));
        }
    }

    public void Recall(UnionMember member, long now)
    {
        var past = _database.Query("SELECT state FROM union_leavers WHERE user_id = ?1", row => row.GetString(0), member.UserId);
        if (past is not [var state])
        {
            return;
        }

        var before = JsonConvert.DeserializeObject<UnionMember>(state)!;
        (member.SignTime, member.VipSignTime) = (before.SignTime, before.VipSignTime);
        // Whole division gives the number of the day. Attacks made yesterday are not carried over,
        // whereas the sign times above are, whatever the day.
        if (before.LastTime / Duration.Day == now / Duration.Day)
        {
            (member.Daily.Attacks, member.Limit.Attacks) = (before.Daily.Attacks, before.Limit.Attacks);
        }

        // The record serves once. If it stayed, the next Recall would set the attacks back to the
        // old count.
        _database.Execute("DELETE FROM union_leavers WHERE user_id = ?1", member.UserId);
    }

    public void Forget(long userId)
    {
        _database.Execute("DELETE FROM union_leavers WHERE user_id = ?1", userId);
        // Ids begin at 1001, so 0 finds no union, and OfType drops the null. The own union is
        // handled together with those applied to.
        foreach (var union in _field.AppliedTo(userId).Append(UnionIdOf(userId) ?? 0).Select(id => Find(id)).OfType<Union>())
        {
            // Reading finds a new leader if need be.
            union.Members.RemoveAll(member => member.UserId == userId);
            union.Applicants.Remove(userId);
            union.Helps.RemoveAll(request => request.Uid == $"{userId}");
            Save(union);
        }
    }

    private Union Read(string state)
    {
        var union = JsonConvert.DeserializeObject<Union>(state)!;
        // The tidying changes the object that was read; the table follows at the next Save.
        union.Members.RemoveAll(member => IsDeleted(member.UserId));
        // Whoever has joined a union since applying is no longer an applicant anywhere.
        union.Applicants.RemoveAll(id => IsDeleted(id) || UnionIdOf(id) != null);
        union.Helps.RemoveAll(request => IsDeleted(long.Parse(request.Uid)));
        if (!union.Members.Exists(member => member.Job == UnionJob.Leader))
        {
            // The lowest job value wins, and the first of equals. Without members MinBy gives null
            // and nothing is set.
            union.Members.MinBy(member => member.Job)?.Job = UnionJob.Leader;
        }

        return union;
    }

    private bool IsDeleted(long userId) =>
        _robots.Find(userId) == null && _database.Number("SELECT 1 FROM accounts WHERE user_id = ?1", userId) == null;

    private Union Found(string name, int index, long now)
    {
        // The properties follow from the index, so they differ between unions without chance.
        // Index 7 gives an AddCondition of 1, a LevelCondition of 7 / 4 + 1 = 2, level 1 + 49 % 4
        // = 2 and 259 Exp.
        var union = new Union
        {
            Name = name,
            Icon = (index % UnionRules.FlagCount) + 1,
            Notice = $"union_say_notice_{(index % 3) + 1}",
            AddCondition = index % 3 == 1 ? 1 : UnionBaseInfo.OpenToAll,
            LevelCondition = index % 4 == 3 ? (index / 4) + 1 : 0,
            Lv = 1 + (index * 7 % 4),
            Exp = index * 37,
        };

        // The strongest robots are dealt out in turn, so that every union has some veterans.
        var dealt = _robots.All.OrderByDescending(robot => robot.MainLevel(0)).Where((_, rank) => rank % RobotUnions.Length == index);
        // A union takes 11 to 17 robots if there are enough: index 3 takes 17 - 15 % 7 = 16. The
        // place is cast to the job, so the strongest gets job value 0 and later places stop at
        // Member.
        foreach (var (place, robot) in dealt.Take(MostFounders - (index * 5 % 7)).Index())
        {
            union.Admit(robot.UserId, now, (UnionJob)Math.Min(place, (int)UnionJob.Member));
        }

        return Add(union);
    }
}
