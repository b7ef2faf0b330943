/*
 * Measures how far one guest's flood of requests slows another guest on the same server. The
 * constructor fills a database with players through a short-lived backend and then opens it with
 * an embedded server. Slowdown logs in two guests, times the second one's mail poll in quiet and
 * again under the flood, and returns the ratio. Clients are collected as guests join and live
 * until Dispose.
 */
using System.Diagnostics;
using Newtonsoft.Json;
using Server;
using Server.Accounts;
using Server.Arena;
using Server.Fights;
using Server.Lord;
using Server.Ranks;
using Server.Saves;
using Server.Storage;
using Server.Tests;

namespace Bench;

/// <summary>A shared server with many players, on which one guest asks for something as fast as they can.</summary>
internal sealed class FloodedServer : IDisposable
{
    private const string Secret = "benchmark";
    private const int FirstPlayer = 200_000_000;
    private const int AtOnce = 60;
    private const int Looks = 200;
    private const int PauseMilliseconds = 10;

    /// <summary>
    /// Serialized once here, as the requests that need it send the same number.
    /// </summary>
    private static readonly (string, string) Power = ("power", JsonConvert.SerializeObject(1e9.Big()));

    private readonly EmbeddedServer _server;
    private readonly List<HttpClient> _clients = [];

    public FloodedServer(string path, int players)
    {
        var options = new ServerOptions { DatabasePath = path, SigningSecrets = [Secret], IsShared = true };
        // The inner block disposes the filling backend before the server opens the same database.
        using (var backend = new Backend(options))
        {
            Populate(backend, players);
        }

        _server = new EmbeddedServer(options);
    }

    /// <summary>Requests that look at other players, each with what it needs.</summary>
    public static IEnumerable<(string Api, (string, string)[] Fields)> Requests =>
    [
        ("conquerablelist", [Power, ("refresh", "True")]),
        ("seekhelplist", [("refresh", "True")]),
        ("lordrank", []),
        ("stagerank", []),
        ("pvprank", [Power]),
        ("pvpfightlist", [("refresh", "true"), ("refreshType", "1")]),
        ("listunion", []),
    ];

    /// <summary>How many times longer another guest waits for their mail while one sends this request again and again.</summary>
    public async Task<double> Slowdown(string api, (string, string)[] fields)
    {
        // Each guest gets an address of its own, so the server can tell the flooder from the one
        // who waits.
        var (flooder, other) = (await Join("203.0.113.1"), await Join("203.0.113.2"));
        // Both requests run once before timing, which keeps first-call costs out of the quiet
        // figure that everything is divided by.
        await flooder.Call(api, fields);
        await other.Call("mailinfo");
        var quiet = await TypicalWait(other);
        using var over = new CancellationTokenSource();
        // Sixty loops share one logged-in player, so up to sixty of that guest's requests are
        // under way at once.
        var flood = Enumerable.Range(0, AtOnce).Select(_ => Flood(flooder, api, fields, over.Token)).ToArray();
        var flooded = await TypicalWait(other);
        await over.CancelAsync();
        await Task.WhenAll(flood);
        // 1 means the flood is not felt; a wait of 20 ms against a quiet 5 ms gives 4.
        return flooded / quiet;
    }

    public void Dispose()
    {
        _clients.ForEach(client => client.Dispose());
        _server.Dispose();
    }

    /// <summary>
    /// Has the stores write one sample player and multiplies the rows in SQL, which avoids a store
    /// call for each player. The sample must be complete before the copying starts.
    /// </summary>
    private static void Populate(Backend backend, int players)
    {
        // One of them is made by the server itself, and the others are copies of their own power.
        const long Sample = FirstPlayer;
        var database = backend.Get<Database>();
        backend.Get<AccountStore>();
        // The count includes both ends: for 3 players it holds 0, 1, 2 and 3. Zero stands for the
        // sample, so the copying below starts at 1.
        database.Execute(
            "CREATE TEMP TABLE numbers AS WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < ?1) SELECT i FROM n",
            players);
        database.Execute("INSERT INTO accounts (user_id) SELECT ?1 + i FROM numbers", Sample);
        backend.Get<LordStore>().Visit(Sample, (_, own) => own.Power = 1);
        backend.Get<ArenaStore>().Visit(Sample, (ladder, now) =>
        {
            ladder.Join(now);
            return now;
        });
        var save = new SaveBundle { Modules = { ["r_t_s_level_data"] = "{ \"MaxEpisodeIDOfMainType\": 10299 }" } };
        backend.Get<SaveStore>().Add(Sample, SaveCodec.Pack(save));
        backend.Get<SavedScores>().Store(Sample, backend.Get<SavedScores>().Of(save));
        // The join has no filter on the user, so the table may hold only the sample's row at this
        // point; further rows would be multiplied too.
        database.Execute("INSERT INTO saves SELECT user_id + i, version, stored_at, bundle FROM saves, numbers WHERE i > 0");
        // The last column takes the copy's number instead of the sample's value, so it differs
        // from copy to copy.
        database.Execute("INSERT INTO saved_scores SELECT user_id + i, board, season, score, i FROM saved_scores, numbers WHERE i > 0");
        foreach (var table in new[] { LordField.Table, ArenaField.Table })
        {
            // Each copy gets figures of its own: number 250 has power 250,000, love 250 and score
            // 950, since the remainder is taken before adding 900. Scores thus repeat every 200
            // players. Only the table name is put in as text, because a parameter cannot stand for
            // one.
            database.Execute(
                $"""
                INSERT INTO {table}
                SELECT user_id + i, user_id + i, json_set(document, '$.Power', 1000.0 * i, '$.Love', i, '$.Score', 900 + i % 200)
                FROM {table}, numbers WHERE user_id = ?1 AND i > 0
                """,
                Sample);
        }
    }

    private Task<SimulatedPlayer> Join(string address)
    {
        var client = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(_server.Address) };
        client.DefaultRequestHeaders.Add("X-Forwarded-For", address);
        _clients.Add(client);
        return SimulatedPlayer.LogIn(client, Secret, address);
    }

    /// <summary>
    /// Stops only between requests, so cancelling lets the running one finish and the caller has to
    /// await the loop.
    /// </summary>
    private static async Task Flood(SimulatedPlayer player, string api, (string, string)[] fields, CancellationToken over)
    {
        while (!over.IsCancellationRequested)
        {
            // Under a key of its own a request has the database for itself until it is done.
            await player.Call(api, [.. fields, ("key", $"{Guid.NewGuid():N}")]);
        }
    }

    private static async Task<double> TypicalWait(SimulatedPlayer player)
    {
        var waits = new double[Looks];
        for (var look = 0; look < Looks; look++)
        {
            var started = Stopwatch.GetTimestamp();
            await player.Call("mailinfo");
            waits[look] = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
            // The pause lies outside the timed stretch and keeps the waiting guest from adding a
            // flood of their own.
            await Task.Delay(PauseMilliseconds);
        }

        Array.Sort(waits);
        // With an even 200 samples this is the upper of the two middle ones.
        return waits[Looks / 2];
    }
}
