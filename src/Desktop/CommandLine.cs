/*
 * Turns the program's arguments into one immutable record that the window, the unseen run and the
 * session read. Parse starts with nulls and falses and puts a changed copy in place for each
 * option, so the last of a repeated option wins and an absent one stays null, which leaves the
 * default to the reader. An argument that cannot be used raises a UsageException, whose message
 * Program prints. StepPlayer reads its numbers through Number too, so steps and options follow the
 * same rules.
 */
using System.Globalization;

namespace Desktop;

/// <summary>What the program was asked to do.</summary>
internal sealed record CommandLine
{
    /// <summary>
    /// Nothing ties this text to the code: an option added to Parse or a step added to StepPlayer
    /// has to be written in here as well.
    /// </summary>
    public const string Usage = """
        Tremor Town. Without options it opens the window.

          --size WxH        the size of the window or picture (a picture is 540x960 by default)
          --language XX     en, ja, ko or tc, for a player who has not chosen one
          --data FOLDER     where the save is kept; an unseen run otherwise starts afresh in a temporary folder
          --enter           logs in as a guest, past the terms and the intro, and goes on to the main level
          --view NAME       enters and opens a view; or shows a markup file, figure:PATTERN[:CLIP] or effect:PATTERN without the game;
                            poses:PATTERN[:CLIP] and moments:PATTERN are contact sheets of the last two
          --first-frame     prints a line at the window's first, plain frame and one at the game's first picture, then quits
          --timing          prints when each state of the game begins, every late frame and sound, and at the end the frame times
          --steps           prints what the features do at each moment of the game's flow, in order, and quits
          --debug           (./play only) runs the debug build, in which changed view files reload; the unseen runs always use it

        These run unseen, as fast as they can, and fail if an exception is logged:
          --capture FILE    saves a PNG picture at the end
          --do "STEPS"      plays steps, divided by ';':  wait SECONDS | until WIDGET | tap WIDGET | tap X Y | hold WIDGET SECONDS |
                            drag X Y X Y | wheel X Y NOTCHES | type TEXT | key NAME | open VIEW | close (all views) |
                            shot FILE | tree | level N (passes so many levels) | played N (only as strong as steady play makes,
                            with the tasks on the way) | everything (owned, worn and raised)
                            give CURRENCY AMOUNT | skip HOURS | guides (which --enter turns off)
          --after SECONDS   plays so long after the steps (default 1)
          --soak SECONDS    the same, drawing a picture every second
        """;

    public bool WantsHelp { get; private init; }

    public bool ListsSteps { get; private init; }

    public (int Width, int Height)? Size { get; private init; }

    public CultureInfo? Language { get; private init; }

    public string? DataFolder { get; private init; }

    public bool Enters { get; private init; }

    /// <summary>
    /// A name that UIManager knows makes Session enter the game even without --enter; another name
    /// is shown without starting the game.
    /// </summary>
    public string? View { get; private init; }

    public string? Capture { get; private init; }

    /// <summary>
    /// The text after --do, which StepPlayer splits. The option --steps sets ListsSteps instead.
    /// </summary>
    public string? Steps { get; private init; }

    /// <summary>
    /// Null counts as one second in UnseenRun; zero or less plays nothing after the steps.
    /// </summary>
    public float? After { get; private init; }

    public bool Soaks { get; private init; }

    public bool EndsAtFirstFrame { get; private init; }

    public bool ReportsTiming { get; private init; }

    /// <summary>
    /// Even an empty --do counts. --soak needs no mention, because it sets After too.
    /// </summary>
    public bool IsUnseen => Capture is not null || Steps is not null || After is not null;

    public static CommandLine Parse(string[] args)
    {
        var options = new CommandLine();
        for (var i = 0; i < args.Length; i++)
        {
            // Moves the shared i on to the value, so the loop does not read it as an option. Past
            // the end, the last argument is the option that lacks its value.
            string Value() => ++i < args.Length ? args[i] : throw new UsageException($"{args[^1]} needs a value; see --help.");

            // Made absolute, so that one folder given as "saves" or "./saves" yields the same
            // text, from which Doorbell derives the pipe's name. Value has already moved i, hence
            // i - 1 for the option.
            string FullPath() => Value() is { Length: > 0 } path
                ? Path.GetFullPath(path)
                : throw new UsageException($"{args[i - 1]} needs a name; see --help.");

            options = args[i] switch
            {
                "--help" or "-h" => options with { WantsHelp = true },
                "--steps" => options with { ListsSteps = true },
                "--first-frame" => options with { EndsAtFirstFrame = true },
                "--timing" => options with { ReportsTiming = true },
                "--size" => options with { Size = ParseSize(Value()) },
                "--language" => options with { Language = ParseLanguage(Value()) },
                "--data" => options with { DataFolder = FullPath() },
                "--enter" => options with { Enters = true },
                "--view" => options with { View = Value() },
                "--capture" => options with { Capture = FullPath() },
                "--do" => options with { Steps = Value() },
                "--after" => options with { After = Number(Value()) },
                "--soak" => options with { After = Number(Value()), Soaks = true },
                _ => throw new UsageException($"There is no option {args[i]}; see --help."),
            };
        }

        return options;
    }

    /// <summary>
    /// Reads "1.5" alike under every system language. NaN, infinity and numbers too large for a
    /// float are refused, so callers can compare and cast the result.
    /// </summary>
    public static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
        ? number
        : throw new UsageException($"'{text}' is not a number.");

    /// <summary>
    /// The pattern needs exactly two numbers in range: "540x960" gives (540, 960), while "540" or
    /// "8x960" is refused. Fractions are cut off, so 540.9 becomes 540.
    /// </summary>
    private static (int, int) ParseSize(string text) =>
        text.Split('x').Select(Number).ToArray() is [>= 16 and <= 8192, >= 16 and <= 8192] size
            ? ((int)size[0], (int)size[1])
            : throw new UsageException($"'{text}' is not a size like 540x960.");

    private static CultureInfo ParseLanguage(string text) => CultureInfo.GetCultureInfo(text.ToLowerInvariant() switch
    {
        "en" => "en-US",
        "ja" => "ja-JP",
        "ko" or "kr" => "ko-KR",
        "tc" or "zh-tw" => "zh-TW",
        _ => throw new UsageException($"'{text}' is none of the languages en, ja, ko and tc."),
    });
}
