namespace Game.Debug;

/// <summary>Runs the commands of the testers' console, which change the player's real state.</summary>
public sealed class ConsoleCommandDispatcher
{
    private static readonly Dictionary<CommandType, Action<CommandRun>> Runners =
        Handlers.Find<RunsAttribute, CommandType, Action<CommandRun>>(mark => mark.Type);

    /// <summary>Answers what the console prints: a report, the reason for which the command did not run, or nothing.</summary>
    public string Dispatch(ConsoleCommand cc, string? parameterStr, UITestView? view = null)
    {
        var words = (parameterStr ?? "").Trim().Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < cc.parameterMinCount)
        {
            return $"参数个数错误, 需要至少{cc.parameterMinCount}个参数";
        }

        if (words.Length > cc.parameterMaxCount)
        {
            return $"参数个数错误, 参数上线是{cc.parameterMaxCount}个参数";
        }

        // Some commands grant paid goods or take over an account, so no player's build may run them.
        if (!GameConstants.DEBUG_MODEL || !GameConstants.DEBUG_GM || !Runners.TryGetValue(cc.type, out var runner))
        {
            return "无效命令";
        }

        var run = new CommandRun(cc.type, words, view);
        try
        {
            runner(run);
            return run.Answer;
        }
        catch (Exception exception)
        {
            // A tester may call anything at any time, for example a unit's command while no level runs.
            Log.Warning($"The console command {cc.type} failed: {exception}");
            return exception.Message;
        }
    }
}
