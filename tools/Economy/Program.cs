using Desktop;
using Economy;

const string Usage = """
    Run it from the repository's root; see tools/Economy/README.md.
      tables        writes content/tables/balance from Balance.cs
      play [DAYS [SEED]]   plays the first hour and so many days (default 7) of the real game, without a window
      film FOLDER SECONDS LEVEL...   saves a picture of each of so many seconds, from where that player reaches each level
    """;

switch (args)
{
    case ["tables"]:
        TableWriter.Write("content/tables/balance");
        return 0;
    case ["play"]:
        return Run(player => player.Play(Diary.Week));
    case ["play", var text] when int.TryParse(text, out var days):
        return Run(player => player.Play(days));
    case ["play", var text, var seedText] when int.TryParse(text, out var days) && int.TryParse(seedText, out var seed):
        return Run(player => player.Play(days), seed);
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

static int Run(Func<Playthrough, bool> play, int seed = 1)
{
    using var host = new HeadlessHost(seed: seed);
    using var server = LocalServer.Start();
    GameRoot.Launch();
    var login = QuickStart.Begin();
    return host.RunUntil(() => login.IsDone) && play(new Playthrough(host, new Diary())) ? 0 : 1;
}
