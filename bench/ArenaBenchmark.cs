/*
 * Measures how arena ranking, mail polling and a neighbour's record lookup scale from 100 to
 * 10,000 players. Run reads one played save, builds a separate in-memory backend for each size and
 * times both in turn. TimeCalls fills the backend through Enter, drives it with two simulated
 * players over an in-process HTTP handler and returns a median for each request. Run then judges
 * the ratio of the two medians, so the machine's own speed largely cancels out.
 */
using System.Diagnostics;
using System.IO.Compression;
using Protocol.@enum;
using Server;
using Server.Accounts;
using Server.Arena;
using Server.Http;
using Server.Saves;
using Server.Tests;

namespace Bench;

/// <summary>With 10,000 players in one zone, the arena and the mail poll take hardly longer than with 100, and hold nobody up.</summary>
public sealed class ArenaBenchmark : Benchmark
{
    private const string Secret = "benchmark";
    private const int Few = 100;
    private const int Many = 10_000;
    /// <summary>
    /// An odd count leaves one true middle: with 101 sorted times, index 50 has fifty on either
    /// side.
    /// </summary>
    private const int Calls = 101;
    private const double ScoreSpread = 400;

    public override void Run()
    {
        var save = PlayedSave();
        var (few, many) = (TimeCalls(Few, save).GetAwaiter().GetResult(), TimeCalls(Many, save).GetAwaiter().GetResult());
        foreach (var (api, milliseconds) in many)
        {
            Print(api, $"{few[api]:0.00} ms with {Few} players, {milliseconds:0.00} ms with {Many}");
            // The bar is a ratio: 0.4 ms with few players and 0.7 ms with many gives 1.75 and
            // passes, while 0.9 ms gives 2.25 and misses.
            AtMost($"times as long for {api}", milliseconds / few[api], 2);
        }
    }

    /// <summary>
    /// Takes the save from the embedded archive. Exactly one entry must match, or Single throws.
    /// The first line of that entry is skipped and the rest decoded as Base64.
    /// </summary>
    private static byte[] PlayedSave()
    {
        using var folder = new ZipArchive(typeof(ArenaBenchmark).Assembly.GetManifestResourceStream("played-game.zip")!);
        var file = folder.Entries.Single(entry => entry.Name.StartsWith("QV_SAVES-") && entry.Name.EndsWith(".pref"));
        using var reader = new StreamReader(file.Open());
        reader.ReadLine();
        return Convert.FromBase64String(reader.ReadToEnd());
    }

    private static async Task<Dictionary<string, double>> TimeCalls(int players, byte[] save)
    {
        using var backend = new Backend(new ServerOptions { DatabasePath = ServerOptions.InMemory, SigningSecrets = [Secret] });
        for (var index = 0; index < players; index++)
        {
            Enter(backend, $"{index}", save);
        }

        using var http = new HttpClient(new InProcessHandler(backend)) { BaseAddress = new Uri("http://server.test") };
        var (player, other) = (await SimulatedPlayer.LogIn(http, Secret, "0"), await SimulatedPlayer.LogIn(http, Secret, "1"));
        (string, string)[] power = [("power", """{"number":1,"power":6}""")];
        var times = new Dictionary<string, double>
        {
            ["pvprank"] = await Median(() => player.Call("pvprank", power)),
            ["mailinfo"] = await Median(() => player.Call("mailinfo")),
        };

        using var enough = new CancellationTokenSource();
        // The first player keeps ranking in the background while the second is timed. The token is
        // looked at only between calls, so a running request finishes, and awaiting the task
        // afterwards brings up any failure it had.
        var meanwhile = Task.Run(async () =>
        {
            while (!enough.IsCancellationRequested)
            {
                await player.Call("pvprank", power);
            }
        });
        times["getrecord during pvprank"] = await Median(() => other.Call("getrecord"));
        await enough.CancelAsync();
        await meanwhile;
        return times;
    }

    private static void Enter(Backend backend, string device, byte[] save)
    {
        var accounts = backend.Get<AccountStore>();
        var userId = accounts.UserId(accounts.FindOrCreate(new Identity(LoginType.Guest, device)));
        backend.Get<SaveStore>().Add(userId, save);
        backend.Get<ArenaStore>().Visit(userId, (ladder, now) =>
        {
            ladder.Join(now);
            // Adds a whole number from 0 to 399, so the ladder is spread out instead of one large
            // tie.
            return ladder.Own.Score += (int)(ScoreSpread * Random.Shared.NextDouble());
        });
    }

    private static async Task<double> Median(Func<Task> call)
    {
        var times = new List<double>();
        for (var count = 0; count < Calls; count++)
        {
            var started = Stopwatch.GetTimestamp();
            await call();
            times.Add(Stopwatch.GetElapsedTime(started).TotalMilliseconds);
        }

        return times.Order().ElementAt(Calls / 2);
    }
}
