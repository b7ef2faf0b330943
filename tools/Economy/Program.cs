using Desktop;
using Economy;

const int Week = 7;
const string Usage = """
    Run it from the repository's root; see tools/Economy/README.md.
      tables        writes content/tables/balance from Balance.cs
      play [DAYS]   plays the first hour and so many days (default 7) of the real game, without a window
    """;

switch (args)
{
    case ["tables"]:
        TableWriter.Write("content/tables/balance");
        return 0;
    case ["play"]:
        return Play(Week);
    case ["play", var text] when int.TryParse(text, out int days):
        return Play(days);
    default:
        Console.WriteLine(Usage);
        return 2;
}

static int Play(int days)
{
    using var host = new HeadlessHost();
    using var server = LocalServer.Start();
    GameRoot.Launch();
    var login = QuickStart.Begin();
    return host.RunUntil(() => login.IsDone) && new Playthrough(host, new Diary()).Play(days) ? 0 : 1;
}
