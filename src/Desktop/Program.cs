using Desktop;

try
{
    var options = CommandLine.Parse(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(CommandLine.Usage);
        return 0;
    }

    return options.IsUnseen ? UnseenRun.Play(options) : WindowRun.Play(options);
}
catch (UsageException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 2;
}
