/*
 * Calls the APIs of the server assembly as signed players and looks for two things: replies with
 * status 500, and SQL that scans a growing table. The fields of an API are not listed here:
 * CallSoundly asks without any, reads which one the refusal names and fills it from _sound until
 * none is missing. TakePart has to run before each API, because it writes the ids which that API
 * needs into _sound, so the calls run one after another. Call gathers the failures, and the first
 * test reports them together at its end.
 */
using System.Net;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;
using Protocol.account;
using Server.Api;
using Server.Storage;
using SQLitePCL;

namespace Server.Tests;

/// <summary>Finds the APIs by their attribute and their fields by their refusals, so that a new one is covered as it is.</summary>
public sealed partial class EveryApiTests : IDisposable
{
    private const string Team = """{"RoleIds":[100],"FightData":{"Number":1,"Power":9}}""";
    private const string Amount = """{"Number":1,"Power":6}""";

    /// <summary>
    /// Types without the attribute give null, which OfType drops. The sorting fixes the order of
    /// the calls, which matters because earlier calls change the state that later ones meet.
    /// </summary>
    private static readonly string[] Apis =
        [.. typeof(Backend).Assembly.GetTypes().Select(type => type.GetCustomAttribute<ApiAttribute>()?.Name).OfType<string>().Order()];

    /// <summary>
    /// Used for fields whose sound value is not a JSON object. 2147483648 is one more than an int
    /// holds, the next two are the ends of long, and the last has a quote that would end an SQL
    /// string.
    /// </summary>
    private static readonly string[] BadWords = ["", "0", "-1", "2147483648", $"{long.MaxValue}", $"{long.MinValue}", "'; --"];

    /// <summary>
    /// Used for fields whose sound value is a JSON object: first text that breaks off and other
    /// kinds of value, then known names with values of the wrong type, sign or size.
    /// 99999999999999999999, for one, does not fit into a long.
    /// </summary>
    private static readonly string[] BadJson =
    [
        "{", "null", "[]", "{}",
        """{"Number":"NaN","Power":-1,"MailIds":[null],"ExpireActive":[-1],"TargetStarID":-1,"RoleDatas_protect":[null]}""",
        """{"Number":1e308,"Power":9223372036854775807,"TargetStarID":2147483647,"RoleDatas_protect":[{"ItemId":5}]}""",
        """{"Power":99999999999999999999,"ExpireActive":[99999999999],"TargetStarID":99999999999,"VipLevel":1e99}""",
        """{"RoleIds":[100],"RolePromotionLevels":[-9],"Property":{"101":null},"FightData":{"Number":1e308,"Power":9}}""",
    ];

    // Each has one row, or is the few best of another.
    private static readonly string[] SmallTables = ["world", "news", "archive_key", "sqlite_sequence", "best", "asked", "CONSTANT"];

    /// <summary>
    /// xUnit makes a new instance for each test, so neither the server nor the values in _sound
    /// pass from one test to the other.
    /// </summary>
    private readonly TestServer _server = new();
    private readonly List<string> _failures = [];

    // What gets a request past its first checks; any other field is 1.
    private readonly Dictionary<string, string> _sound = new()
    {
        ["playerInfo"] = Team,
        ["playerData"] = "{}",
        ["request"] = $$"""{"TargetStarID":1,"StoryPlayerInfo":{{Team}}}""",
        ["power"] = Amount,
        ["coin"] = Amount,
        ["damage"] = Amount,
        ["fightData"] = Amount,
        ["bigTotal"] = Amount,
        ["mailId"] = """{"MailIds":["welcome"]}""",
        ["expireActive"] = """{"ExpireActive":[1]}""",
        ["unionId"] = "1001",
        ["rankType"] = "1000",
        ["api"] = "pvpfight",
        ["bossType"] = "0",
        ["startTime"] = "0",
        ["endTime"] = "4000000000",
    };

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task NoFieldBreaksAnApi_NorWhatItSharesWithOthers_NorDoesAJumpOfTheClock()
    {
        var (vandal, bystander) = (await _server.Join("vandal"), await _server.Join("bystander"));
        foreach (var api in Apis)
        {
            await TakePart(vandal, api);
            var fields = await CallSoundly(vandal, api);
            foreach (var (name, sound) in fields)
            {
                foreach (var bad in sound.StartsWith('{') ? BadJson : BadWords)
                {
                    // The copy keeps the other fields sound, so a failure points to the one field
                    // that was changed.
                    await Call(vandal, api, new(fields) { [name] = bad });
                }
            }
        }

        // The steps add up: the bystander calls on day 0, on day 400 and, after a step back, on
        // day 399. This player sends only sound values, so a failure here comes from what the
        // vandal left behind or from the clock.
        foreach (var days in (int[])[0, 400, -1])
        {
            _server.Now += TimeSpan.FromDays(days);
            await CallAll(bystander);
        }

        Assert.True(_failures.Count == 0, string.Join('\n', _failures));
    }

    [Fact]
    public async Task NoRequestReadsAWholeTableWhichWouldTakeLongerWithEveryPlayer()
    {
        // The services make their tables when they are first asked for.
        await CallAll(await _server.Join("first"));
        var database = _server.Backend.Get<Database>();
        var statements = new HashSet<string>();
        // SQLite hands over each statement as it begins to run, with the bound values written into
        // the text, so it can be explained later without parameters.
        raw.sqlite3_trace(ConnectionOf(database).Handle, (_, sql) => statements.Add(sql), null);
        // Joining comes after the trace has begun, so that its statements are recorded too.
        var player = await _server.Join("second");
        await CallAll(player);
        await player.Send(new AC_DeleteAccountReq { loginServerAccountID = player.Account.accountID });
        // The trace has to end before the plans are read. The query below only runs inside the
        // assertion, and an EXPLAIN recorded then would change the set while it is being
        // enumerated.
        raw.sqlite3_trace(ConnectionOf(database).Handle, (strdelegate_trace?)null, null);

        // Column 3 of a plan row is its text, such as "SCAN t" or "SEARCH t USING INDEX i". Only
        // the first form yields a table name; for the second the group is empty and the step is
        // dropped. A scan along an index counts as well, since it still visits every entry.
        var scans = from sql in statements
                    where Regex.IsMatch(sql, "^ *(SELECT|INSERT|UPDATE|DELETE)")
                    from step in database.Query("EXPLAIN QUERY PLAN " + sql, row => row.GetString(3))
                    let table = Regex.Match(step, @"^SCAN (\w+)").Groups[1].Value
                    where table != "" && !SmallTables.Contains(table)
                    select $"{step}: {sql}";
        Assert.Empty(scans);
    }

    /// <summary>
    /// The field is found by its name at run time, so renaming it in Database still compiles and
    /// fails only when this is called.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_connection")]
    private static extern ref SqliteConnection ConnectionOf(Database database);

    /// <summary>
    /// The refusal stands inside a JSON string, hence the backslash before each quote.
    /// </summary>
    [GeneratedRegex("""The field \\"(\w+)\\" is missing""")]
    private static partial Regex MissingField();

    // Some APIs end a membership, so the player takes up what this one needs anew.
    private async Task TakePart(SimulatedPlayer player, string api)
    {
        var uid = _sound["playerId"] = player.Login.userId;
        _sound["SeizeConfigId"] = (string)JObject.Parse(await player.Call("getseizestartdata"))["ConfigId"]!;
        // APIs share this field name but need different values, so the name of the API decides.
        _sound["id"] = api.StartsWith("blocWar") ? "420028" : api.Contains("sprint") ? "1" : "10056";
        await player.Call("createunion", ("name", uid), ("icon", "1"));
        await (api switch
        {
            "pvpfight" => OfferOpponent(player),
            "challengeboss" => AllowAttack(player),
            "holdstar" or "giveupstar" or "theftstar" or "robberystar" => CallSoundly(player, "refreshseize"),
            _ => Task.CompletedTask,
        });
    }

    private async Task OfferOpponent(SimulatedPlayer player)
    {
        // The first opponent on the list becomes targetUid and stays in _sound for the APIs that
        // follow, until another is offered.
        await CallSoundly(player, "pvprank");
        _sound["targetUid"] = (string)JObject.Parse(await player.Call("pvpfightlist", ("refresh", "false")))["FightList"]![0]!["Uid"]!;
    }

    private async Task AllowAttack(SimulatedPlayer player)
    {
        // Has to be set before checkboss, since CallSoundly takes its values from _sound.
        _sound["bossID"] = (string)JObject.Parse(await player.Call("bossinfo"))["BossInfo"]!["BossConfigID"]!;
        await CallSoundly(player, "checkboss");
    }

    private async Task CallAll(SimulatedPlayer player)
    {
        foreach (var api in Apis)
        {
            await TakePart(player, api);
            await CallSoundly(player, api);
        }
    }

    /// <summary>Begins without any field and adds those that are asked for.</summary>
    private async Task<Dictionary<string, string>> CallSoundly(SimulatedPlayer player, string api)
    {
        var fields = new Dictionary<string, string>();
        // Ends at the first reply that names no missing field, be it a success or another refusal.
        // If a field is reported missing although it was sent, Add throws on the duplicate instead
        // of looping forever.
        while (MissingField().Match(await Call(player, api, fields)) is { Success: true, Groups: [_, var name] })
        {
            fields.Add(name.Value, _sound.GetValueOrDefault(name.Value, "1"));
        }

        return fields;
    }

    private async Task<string> Call(SimulatedPlayer player, string api, Dictionary<string, string> fields)
    {
        using var reply = await player.Post(player.Sign(api, [.. fields.Select(field => (field.Key, field.Value))]));
        // Refusing a bad value with any other status is fine.
        if (reply.StatusCode == HttpStatusCode.InternalServerError)
        {
            _failures.Add($"{api} on {_server.Now:d} with {string.Join(' ', fields)}");
        }

        return await reply.Content.ReadAsStringAsync();
    }
}
