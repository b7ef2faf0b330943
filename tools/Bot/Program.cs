using Bot;

const string Usage = """
    A player who knows the game only by its screen: it taps, from the title on, and leaves and returns twice a day.
      [DAYS [SEED]]   plays so many days (default 8) and prints a diary; fails on an error, a dead end or a main task that stands still
    """;

if (args.Length > 2 || !args.All(text => int.TryParse(text, out _)))
{
    Console.WriteLine(Usage);
    return 2;
}

var (days, seed) = (args.Length > 0 ? int.Parse(args[0]) : 8, args.Length > 1 ? int.Parse(args[1]) : 1);
return new Life(seed).Play(days) ? 0 : 1;
