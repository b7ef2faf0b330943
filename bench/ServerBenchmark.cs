/*
 * Measures a server through its socket in two parts that share one temporary folder, which is
 * deleted even if a part throws. Compare readies one upload for each player, times the uploads and
 * sets their best rate against that of bare inserts of a save of the same module. It also turns
 * the processor time of a round into a share of one core. Flood then goes through the kinds of
 * request and limits how much one guest's flood slows another's mail.
 */
using System.Diagnostics;
using Server;
using Server.Storage;
using Server.Tests;

namespace Bench;

/// <summary>
/// Storing saves through the socket costs little more than SQLite itself, 500 players leave the server idle, and no guest can make the
/// others wait.
/// </summary>
public sealed class ServerBenchmark : Benchmark
{
    private const string Secret = "benchmark";
    private const int Players = 500;
    private const int AtOnce = 8;
    private const int BodyBytes = 200 * 1024;
    private const double SecondsBetweenSaves = 120;

    public override void Run()
    {
        var folder = Directory.CreateTempSubdirectory("server-bench-");
        try
        {
            Compare(folder.FullName).GetAwaiter().GetResult();
            Flood(Path.Combine(folder.FullName, "crowded.db")).GetAwaiter().GetResult();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    // Numbers in JSON, which pack about as well as a real save does.
    private static string ModuleText()
    {
        // The fixed seed gives the same text in each run. The count is 204,800 / 19 = 10,778
        // entries; unpacked, an entry has at least 31 characters, so this text is longer than
        // BodyBytes, and Compare prints the size after packing.
        var random = new Random(1);
        return string.Join(
            ',', Enumerable.Range(0, BodyBytes / 19).Select(id => $"{{\"Id\":{id},\"Level\":{random.Next()},\"Dirty\":true}}"));
    }

    private static double PlainWritesPerSecond(string path, string save)
    {
        using var database = new Database(new ServerOptions { DatabasePath = path, SigningSecrets = [] });
        database.Execute("CREATE TABLE plain (body TEXT)");
        // The clock starts after the database is open and its table made, so only the inserts
        // count.
        var started = Stopwatch.GetTimestamp();
        for (var i = 0; i < Players; i++)
        {
            database.Execute("INSERT INTO plain VALUES (?1)", save);
        }

        return Players / Stopwatch.GetElapsedTime(started).TotalSeconds;
    }

    private static Task ForEachPlayer(Func<int, Task> work) =>
        Parallel.ForAsync(0, Players, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, async (index, _) => await work(index));

    /// <summary>Logs a player in and readies their upload, so that the client's share of the work is not counted.</summary>
    private static async Task<Func<Task>> Prepare(HttpClient http, int index, string module)
    {
        var player = await SimulatedPlayer.LogIn(http, Secret, $"device {index}");
        var form = player.Sign("saverecord", ("save", player.PackSave(("module", module))));
        // The form is encoded here, ahead of the timed part. The returned function posts it and
        // throws on a status that is no success, so a refused save can't pass as a fast one.
        form = form with { Body = new ByteArrayContent(await new FormUrlEncodedContent(form.Fields).ReadAsByteArrayAsync()) };
        return async () => (await player.Post(form)).EnsureSuccessStatusCode().Dispose();
    }

    private async Task Flood(string path)
    {
        using var server = new FloodedServer(path, players: 10_000);
        foreach (var (api, fields) in FloodedServer.Requests)
        {
            AtMost($"times slower is a guest's mail while another floods \"{api}\"", await server.Slowdown(api, fields), 5);
        }
    }

    private async Task Compare(string folder)
    {
        using var server =
            new EmbeddedServer(new ServerOptions { DatabasePath = Path.Combine(folder, "server.db"), SigningSecrets = [Secret] });
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(server.Address) };
        var module = ModuleText();
        var save = (await SimulatedPlayer.LogIn(http, Secret, "sample")).PackSave(("module", module));
        var uploads = new Func<Task>[Players];
        var (served, plain, busy) = (0.0, 0.0, 0.0);
        for (var round = 0; round < 3; round++)
        {
            await ForEachPlayer(async index => uploads[index] = await Prepare(http, index, module));
            var (started, processor) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
            await ForEachPlayer(index => uploads[index]());
            served = Math.Max(served, Players / Stopwatch.GetElapsedTime(started).TotalSeconds);
            // The logins come after the served rate is taken but before the processor time is
            // read, so the rate covers uploads only, while busy covers an upload and a login for
            // each player, with the client's own work in this process included.
            await ForEachPlayer(index => SimulatedPlayer.LogIn(http, Secret, $"device {index}"));
            busy = (Environment.CpuUsage.TotalTime - processor).TotalSeconds;
            // Each round needs a new file, since creating the table a second time in the same one
            // would fail.
            plain = Math.Max(plain, PlainWritesPerSecond(Path.Combine(folder, $"plain-{round}.db"), save));
        }

        Print("body", $"{save.Length / 1024} KB");
        Print("saverecord requests a second", $"{served:0}");
        Print("plain SQLite writes a second", $"{plain:0}");
        // At 1,000 plain writes and 500 served saves a second the result is 2, just within the
        // limit.
        AtMost("times the cost of a plain write", plain / served, 2);
        // A round of 6 processor seconds, spread over the 120 seconds between saves, is 5 percent.
        // Busy is that of the last round, not the best.
        AtMost($"percent of one core for {Players} players who log in and save every two minutes", 100 * busy / SecondsBetweenSaves, 10);
    }
}
