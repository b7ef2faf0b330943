/*
 * Picks a command by the shape of the arguments and turns its verdict into the exit code: 0 for
 * success, 1 for a broken promise or a failed login, 2 for arguments that fit no command. Playing
 * and filming go through Run, which sets up a host, a local server and a login around one
 * Playthrough. JudgeModes does the same for each save it opens, and calls Run first when there are
 * no saves yet.
 */
using Desktop;
using Economy;

const string Usage = """
    Run it from the repository's root; see tools/Economy/README.md.
      tables        writes content/tables/balance from Balance.cs
      play [DAYS [SEED]]   plays the first hour and so many days (default 8) of the real game, without a window
      bot [DAYS [SEED]]    judges the bot's play in the same way
      modes FOLDER [SEED [MODE...]]   fights in every mode, or in those named, on the day it opens and on the last day, with the
                           month's saves in FOLDER
      film FOLDER SECONDS LEVEL...   saves a picture of each of so many seconds, from where that player reaches each level
    """;

// Shared by the bot's branch and by Run, and assigned before the switch because Run captures it.
var diary = new Diary();
switch (args)
{
    case ["tables"]:
        TableWriter.Write("content/tables/balance");
        return 0;
    case ["play", .. var numbers] when AreNumbers(numbers):
        return Run(player => player.Play(Number(numbers, 0, 8)), Number(numbers, 1, 1));
    case ["bot", .. var numbers] when AreNumbers(numbers):
        var life = new Bot.Life(Number(numbers, 1, 1));
        life.Began += diary.BeginVisit;
        life.Ending += diary.EndVisit;
        // The single & makes the diary close and judge its promises even when the bot's play has
        // failed.
        return life.Play(Number(numbers, 0, 8)) & diary.Close(diary.Promises()) ? 0 : 1;
    // Only the first word after the folder must be a number, as the rest are names: "modes saves 3
    // A B" gives seed 3 and the modes A and B.
    case ["modes", var folder, .. var rest] when AreNumbers(rest[..Math.Min(1, rest.Length)]):
        return JudgeModes(new KeptSaves(folder), Number(rest, 0, 1), [.. rest.Skip(1)]) ? 0 : 1;
    case ["film", var folder, var text, .. var levels]
        when int.TryParse(text, out var seconds) && levels.All(level => int.TryParse(level, out _)):
        return Run(player =>
        {
            // One player films all the levels and never goes back, so they should be given in
            // rising order.
            Array.ForEach(levels, level => player.Film(int.Parse(level), seconds, folder));
            return true;
        });
    default:
        Console.WriteLine(Usage);
        return 2;
}

int Run(Func<Playthrough, bool> play, int seed = 1, KeptSaves? saves = null)
{
    using var host = new HeadlessHost(seed: seed);
    using var server = LocalServer.Start();
    if (!Login(host))
    {
        return 1;
    }

    diary.BeginVisit();
    var player = new Playthrough(host, diary);
    player.Left += street => saves?.Keep(host, street);
    return play(player) ? 0 : 1;
}

// Each mode is fought in the first save in which it is open, and in the last one.
bool JudgeModes(KeptSaves saves, int seed, string[] names)
{
    // The seed matters only here, where the saves have to be made; the run's own verdict is not
    // used.
    if (saves.All.Count == 0)
    {
        Run(player => player.Play(Diary.LongRun), seed, saves);
    }

    Dictionary<string, (int Street, Trial Trial)> atFirst = [];
    var areAllWon = true;
    // The filter is evaluated as the loop goes: once each named mode has had its first fight, the
    // saves between are skipped and only the last is still opened.
    foreach (var save in saves.All.Where(save => names.Length == 0 || save == saves.All[^1] || !names.All(atFirst.ContainsKey)))
    {
        using var host = KeptSaves.Open(save);
        using var server = LocalServer.Start();
        if (!Login(host))
        {
            return false;
        }

        var open = new Trials(host).Modes.Where(mode => SystemManagement.IsSystemOpen(mode.SystemID)
            && (names.Length == 0 || names.Contains(mode.Name))).ToList();
        foreach (var mode in open.Where(mode => !atFirst.ContainsKey(mode.Name)))
        {
            atFirst[mode.Name] = (KeptSaves.StreetOf(save), mode.Fight());
        }

        // A mode that first opens in the last save is fought twice on the same host, once for each
        // figure.
        foreach (var mode in open.Where(_ => save == saves.All[^1]))
        {
            var ((street, first), last) = (atFirst[mode.Name], mode.Fight());
            Console.WriteLine($"{mode.Name,-13}opens before street {street,-5}first wins {first,-20}at last wins {last}");
            areAllWon &= first.Won > 0 && last.IsNearTheTop;
        }
    }

    return areAllWon;
}

static bool Login(HeadlessHost host)
{
    GameRoot.Launch();
    var login = QuickStart.Begin();
    return host.RunUntil(() => login.IsDone);
}

// An empty list passes, which lets the defaults apply; the check also keeps int.Parse in Number
// from failing.
static bool AreNumbers(string[] texts) => texts.Length <= 2 && texts.All(text => int.TryParse(text, out _));

static int Number(string[] texts, int index, int otherwise) => index < texts.Length ? int.Parse(texts[index]) : otherwise;
