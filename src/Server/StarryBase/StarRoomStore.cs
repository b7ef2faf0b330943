/*
 * Keeps each room as one JSON document in SQLite, and a seat that ties a person to one room a
 * season. Report, Act and Look load the room inside a transaction and hand it to Play, which lets
 * the robots catch up, does the deed, ranks everybody, stores the room and only then strips the
 * answer of what others should not be sent. Report also seats whoever has no room yet, in a room
 * with space or a newly founded one. Nothing runs in the background: a finished season is settled
 * when somebody next opens its room.
 */
using Newtonsoft.Json;
using Server.Accounts;
using Server.Fights;
using Server.Storage;

namespace Server.StarryBase;

/// <summary>Seats people in the rooms of their tier, and hands a room out as it is by now.</summary>
[Service]
public sealed class StarRoomStore : ISharedRecords
{
    // How long the robots of a new room have been at it, so that its sky is not empty.
    private const int HeadStartSeconds = 10 * Duration.Hour;

    private readonly Database _database;
    private readonly StarRobots _robots;
    private readonly Fighters _fighters;
    private readonly TimeProvider _clock;
    private readonly Luck _luck;

    public StarRoomStore(Database database, StarRobots robots, Fighters fighters, TimeProvider clock, Luck luck)
    {
        (_database, _robots, _fighters, _clock, _luck) = (database, robots, fighters, clock, luck);
        database.Execute("""
            CREATE TABLE IF NOT EXISTS star_rooms (
                id INTEGER PRIMARY KEY, season INTEGER NOT NULL, tier INTEGER NOT NULL, size INTEGER NOT NULL, document TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS star_seats (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                season INTEGER NOT NULL,
                room INTEGER NOT NULL,
                PRIMARY KEY (user_id, season));
            CREATE INDEX IF NOT EXISTS star_rooms_free ON star_rooms (season, tier, size);
            """);
    }

    public SeizeOpeningData Season => StarryRules.SeasonAt(Now);

    private long Now => _clock.UnixSeconds();

    /// <summary>Seats the person if need be, and takes their look and defence.</summary>
    public Behavioral_Response Report(long userId, PlayerInfo defence, Action<StarryBasePlayerInfoModel> update) =>
        _database.Transaction(() =>
        {
            // Read once, so that the check, the lookup and the seat agree even if the season turns
            // meanwhile.
            var season = Season;
            if (!season.IsActive)
            {
                return new Behavioral_Response(eStarryBaseResultType.Seize_Close, null);
            }

            var room = Load(userId, season.ConfigId) ?? Seat(userId, season, defence.TeamPower());
            return Play(room, userId, (_, own) =>
            {
                own.StoryPlayerInfo = defence;
                update(StarRobots.Dress(own, defence));
                return eStarryBaseResultType.Success;
            });
        });

    /// <summary>Does a deed in the person's room of the running season.</summary>
    public Behavioral_Response Act(long userId, Func<StarDeeds, StarryBasePlayerInfoModel, eStarryBaseResultType> deed) =>
        _database.Transaction(() => Season is not { IsActive: true } season ? new(eStarryBaseResultType.Seize_Close, null)
            : Load(userId, season.ConfigId) is { } room ? Play(room, userId, deed) : new(eStarryBaseResultType.No_Room, null));

    /// <summary>The person's room of a season, running or finished; null if they had none.</summary>
    public RoomData? Look(long userId, int season) => _database.Transaction(() =>
        Load(userId, season) is { } room ? Play(room, userId, (_, _) => eStarryBaseResultType.Success).RoomData : null);

    /// <summary>The power that a robot has in the person's room of the running season; null for whoever is no robot there.</summary>
    public FightData? PowerOfRobot(string robot, long userId) =>
        Load(userId, Season.ConfigId)?.Data.RobotList.GetValueOrDefault(robot)?.RoleFightData;

    /// <summary>The person's entry at the end of a season; null while it runs, and if they had none.</summary>
    public (RoomData Room, StarryBasePlayerInfoModel Own)? Final(long userId, int season) =>
        season < Season.ConfigId && Look(userId, season) is { } room ? (room, room.PlayerList[$"{userId}"]) : null;

    /// <summary>
    /// Must run before the account is deleted: that cascades to star_seats, through which the rooms
    /// of all the person's seasons are found here.
    /// </summary>
    public void Forget(long userId)
    {
        var documents = _database.Query(
            "SELECT document FROM star_rooms JOIN star_seats ON room = id WHERE user_id = ?1", row => row.GetString(0), userId);
        foreach (var room in documents.Select(document => JsonConvert.DeserializeObject<StarRoom>(document)!))
        {
            room.Remove($"{userId}");
            Store(room);
        }
    }

    /// <summary>
    /// An unchanged document is not written again, and the size is only brought up to date along
    /// with it.
    /// </summary>
    private void Store(StarRoom room) => _database.Execute(
        "UPDATE star_rooms SET size = ?2, document = ?3 WHERE id = ?1 AND document <> ?3",
        room.Data.RoomNum, room.Data.Everybody().Count(), JsonConvert.SerializeObject(room));

    /// <summary>
    /// Builds a fresh object on each call, so changes to it are lost unless Store follows. Null
    /// without a seat in that season.
    /// </summary>
    private StarRoom? Load(long userId, int season) => _database.Query(
        "SELECT document FROM star_rooms JOIN star_seats ON room = id WHERE user_id = ?1 AND star_seats.season = ?2",
        row => JsonConvert.DeserializeObject<StarRoom>(row.GetString(0)), userId, season).FirstOrDefault();

    /// <summary>
    /// The tier follows from the last season the person had a seat in, however long ago; without
    /// one it is 1. Final plays that old room to its end first, so the rank it reads is the final
    /// one. Its nested transaction joins the caller's, so the old result and the new seat are kept
    /// together.
    /// </summary>
    private StarRoom Seat(long userId, SeizeOpeningData season, double power)
    {
        var before = _database.Number("SELECT MAX(season) FROM star_seats WHERE user_id = ?1", userId);
        var tier = before != null && Final(userId, (int)before) is var (_, last) ? StarryRules.TierAfter(last) : 1;
        var id = _database.Number(
            "SELECT id FROM star_rooms WHERE season = ?1 AND tier = ?2 AND size < ?3", season.ConfigId, tier, StarryRules.RoomCapacity)
            ?? Found(season, tier, power);
        _database.Execute("INSERT INTO star_seats VALUES (?1, ?2, ?3)", userId, season.ConfigId, id);
        // Load finds the room through the seat, so the insert has to come first. The new entry
        // exists only in memory until Play stores the room.
        var room = Load(userId, season.ConfigId)!;
        room.Data.PlayerList[$"{userId}"] = new StarryBasePlayerInfoModel { UserId = $"{userId}", Tier = tier };
        return room;
    }

    private long Found(SeizeOpeningData season, int tier, double power)
    {
        var id = (_database.Number("SELECT MAX(id) FROM star_rooms") ?? 0) + 1;
        // The robots' past begins ten hours ago, but not before the season: three hours into it
        // they have 9 turns to make up, later at most 30. The first Play makes them up.
        var room = new StarRoom { Season = season.ConfigId, PlayedUntil = Math.Max(season.Start, Now - HeadStartSeconds) };
        (room.Data.Id, room.Data.RoomNum, room.Data.StartTime) = ($"{id}", (int)id, room.PlayedUntil);
        _robots.Populate(room.Data, tier, power);
        _database.Execute(
            "INSERT INTO star_rooms VALUES (?1, ?2, ?3, 0, ?4)", id, season.ConfigId, tier, JsonConvert.SerializeObject(room));
        return id;
    }

    private Behavioral_Response Play(StarRoom room, long userId, Func<StarDeeds, StarryBasePlayerInfoModel, eStarryBaseResultType> deed)
    {
        var end = StarryRules.Season(room.Season, Now).End;
        // Time stops at the end of the room's own season, so a late look cannot earn anybody more
        // hours.
        var (now, own, everybody) = (Math.Min(Now, end), room.Data.PlayerList[$"{userId}"], room.Data.Everybody().ToList());
        _robots.CatchUp(room, now);
        var deeds = new StarDeeds(room, _fighters, now, _luck.Draw());
        // CatchUp stops at the last whole turn, so shields that ran out since then are still up.
        deeds.ExpireShields();
        var result = deed(deeds, own);
        // True on every look from the season's end on, and done before the ranking, which reads
        // the scores.
        if (now == end)
        {
            everybody.ForEach(entry => deeds.Settle(entry));
        }

        // Set aside because the loop clears both for everybody: a gain of 50 is stored as 0, yet
        // the caller's answer still shows 50.
        var (earned, fight) = (own.AddScore, own.AttackStoryReport);
        // Equal scores are ordered by the id as text, so "10" comes before "9", and ranks do not
        // flicker between looks.
        foreach (var (index, entry) in everybody.OrderByDescending(entry => entry.Score).ThenBy(entry => entry.UserId).Index())
        {
            (entry.Rank, entry.AddScore, entry.AttackStoryReport) = (index + 1, 0, null);
        }

        // Has to come before the lines below, which empty fields for the answer only; stored after
        // them, the teams and fights would be lost for good.
        Store(room);
        (own.AddScore, own.AttackStoryReport) = (earned, fight);
        own.StoryPlayerInfo = null;
        foreach (var other in room.Data.PlayerList.Values.Where(entry => entry != own))
        {
            other.StoryPlayerInfo = null;
            other.StolenDatas = other.StolenDatas.ConvertAll(attack => attack with { Story = null });
            other.SeizeDatas = other.SeizeDatas.ConvertAll(attack => attack with { Story = null });
        }

        return new Behavioral_Response(result, room.Data);
    }
}
