using Desktop;
using Economy;

const string Usage = """
    Run it from the repository's root; see tools/Economy/README.md.
      tables        writes content/tables/balance from Balance.cs
      play [DAYS [SEED]]   plays the first hour and so many days (default 8) of the real game, without a window
      bot [DAYS [SEED]]    judges the bot's play in the same way
      film FOLDER SECONDS LEVEL...   saves a picture of each of so many seconds, from where that player reaches each level
    """;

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
        return life.Play(Number(numbers, 0, 8)) & diary.Close(diary.Promises()) ? 0 : 1;
    case ["film", var folder, var text, .. var levels]
        when int.TryParse(text, out var seconds) && levels.All(level => int.TryParse(level, out _)):
        return Run(player =>
        {
            Array.ForEach(levels, level => player.Film(int.Parse(level), seconds, folder));
            return true;
        });
    default:
        Console.WriteLine(Usage);
        return 2;
}

int Run(Func<Playthrough, bool> play, int seed = 1)
{
    using var host = new HeadlessHost(seed: seed);
    using var server = LocalServer.Start();
    GameRoot.Launch();
    var login = QuickStart.Begin();
    if (!host.RunUntil(() => login.IsDone))
    {
        return 1;
    }

    diary.BeginVisit();
    return play(new Playthrough(host, diary)) ? 0 : 1;
}

static bool AreNumbers(string[] texts) => texts.Length <= 2 && texts.All(text => int.TryParse(text, out _));

static int Number(string[] texts, int index, int otherwise) => index < texts.Length ? int.Parse(texts[index]) : otherwise;
