using System.Diagnostics;
using Newtonsoft.Json;

namespace Bench;

/// <summary>
/// Kills a game that saves without pause, again and again. Every restart must load all modules from one and the same frame, and that
/// frame must be no older than the last write that the killed game saw finished.
/// </summary>
public sealed class SaveCrashBenchmark : Benchmark
{
    private const int Kills = 200;
    private const int LongestLifeMilliseconds = 40;
    private const string FolderVariable = "SAVE_CRASH_FOLDER";
    private const int FrameSlot = 0;

    public override void Run()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is { } victimFolder)
        {
            PlayUntilKilled(victimFolder);
        }

        var folder = Directory.CreateTempSubdirectory("save-crash-").FullName;
        var faults = 0;
        var midWrite = 0;
        long written = 0;
        for (var kill = 0; kill <= Kills; kill++)
        {
            var frames = RunVictim(folder);
            faults += frames.Length == 0 || frames[0] < written ? 1 : 0;
            written = frames.LastOrDefault();
            midWrite += Directory.GetFiles(folder, "*.tmp", SearchOption.AllDirectories).Length;
            faults += Directory.GetFiles(folder, "*.damaged-*", SearchOption.AllDirectories).Length > 0 ? 1 : 0;
        }

        Directory.Delete(folder, recursive: true);
        AtLeast("kills in the middle of a write", midWrite, 1);
        AtMost($"restarts with a damaged, mixed or outdated save after {Kills} kills", faults, 0);
    }

    /// <summary>The frame that the victim loaded (-1 if its modules disagree), then every frame it saw written.</summary>
    private static long[] RunVictim(string folder)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, nameof(SaveCrashBenchmark))
        {
            RedirectStandardOutput = true,
            Environment = { [FolderVariable] = folder },
        };
        using var victim = Process.Start(start)!;
        var output = victim.StandardOutput;
        string?[] firstLines = [output.ReadLine(), output.ReadLine(), output.ReadLine()];
        Thread.Sleep(Random.Shared.Next(LongestLifeMilliseconds));
        victim.Kill();
        var lines = firstLines.Concat(output.ReadToEnd().Split('\n'));
        victim.WaitForExit();
        return [.. lines.Where(line => long.TryParse(line, out _)).Select(line => long.Parse(line!))];
    }

    private static void PlayUntilKilled(string folder)
    {
        using var host = new HeadlessHost(folder);
        var manager = RTSManager.GetInstance();
        manager.Server = new ForgetfulServer();
        var stores = GameConstants.GAME_TABLES_SET.ToDictionary(name => name, _ => new WalletSizedStore());
        foreach (var (name, store) in stores)
        {
            manager.RegisterStorageTable(name, store);
        }

        if (!Preferences.HasKey(RTSManager.SAVE_BUNDLE_KEY))
        {
            Preferences.SetString(RTSManager.SAVE_BUNDLE_KEY, ForgetfulServer.FirstSave);
        }

        manager.Init();
        host.Step(2);
        long[] loaded = [.. stores.Values.Select(store => store.Data.Numbers.GetValueOrDefault(FrameSlot)).Distinct()];
        Console.WriteLine(loaded is [var only] ? only : -1);
        for (var frame = loaded.Max() + 1; ; frame++)
        {
            foreach (var store in stores.Values)
            {
                store.Data.Numbers[FrameSlot] = frame;
            }

            // One step turns the change into text, the next hands the packed text to the device.
            for (var step = 0; step < 2; step++)
            {
                manager.OnSaveStep();
                host.Step();
            }

            Preferences.Flush();
            Console.WriteLine(frame);
        }
    }

    /// <summary>Never gets beyond the first save, so whatever survives a kill has survived on the device.</summary>
    private sealed class ForgetfulServer : IArchiveServer
    {
        public static string FirstSave => new RTSManager.SaveBundle { UserID = "player", UUID = "first" }.Pack();

        public string UserID => "player";

        public string Country => "";

        public bool IsGuest => false;

        public bool IsOnThisDevice => false;

        public void Post(string api, Dictionary<string, string> fields, Action<string?> onReply) =>
            Stage.Post(() => onReply(api == "getrecord" ? JsonConvert.SerializeObject(new { save = FirstSave }) : null));
    }
}
