/*
 * Does the first thing the arguments ask for: help, the list of steps, an unseen run or a window.
 * The result is the exit code, 2 for a UsageException from any of them.
 */
using Desktop;

try
{
    var options = CommandLine.Parse(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(CommandLine.Usage);
        return 0;
    }

    if (options.ListsSteps)
    {
        foreach (var phase in Enum.GetValues<GamePhase>())
        {
            Console.WriteLine($"{phase}\n    {string.Join("\n    ", GameSteps.GetInstance().Of(phase).Select(step => step.Name))}");
        }

        return 0;
    }

    return options.IsUnseen ? UnseenRun.Play(options) : WindowRun.Play(options);
}
catch (UsageException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 2;
}
