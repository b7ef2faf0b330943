/*
 * Turns up to three whole numbers into one simulated life, and its verdict into the exit code: 0
 * when `Play` returns true, 1 when false, 2 for bad arguments.
 */
using Bot;

const string Usage = """
    A player who knows the game only by its screen: it taps, from the title on, and leaves and returns twice a day.
      [DAYS [SEED [STREET]]]
    It plays so many days, or until the last feature has opened and been tried, and prints a diary. It fails on an error, a dead end, a
    main task that stands still and a mode or event that it never got anything from. With a street it starts there, as strong as that
    street asks.
    """;

if (args.Length > 3 || !args.All(text => int.TryParse(text, out _)))
{
    Console.WriteLine(Usage);
    return 2;
}

// Parsing can't fail here, as the check above has tried each argument.
int Argument(int index, int otherwise) => args.Length > index ? int.Parse(args[index]) : otherwise;
// "7 3" plays seven days with seed 3, from the title on.
return new Life(seed: Argument(1, 1)).Play(days: Argument(0, 0), street: Argument(2, 0)) ? 0 : 1;
