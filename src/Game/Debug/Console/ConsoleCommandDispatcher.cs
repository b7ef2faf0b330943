namespace Game.Debug;

/// <summary>Runs the commands of the testers' console, which change the player's real state.</summary>
public sealed class ConsoleCommandDispatcher
{
    private static readonly Dictionary<CommandType, Action<CommandRun>> Runners =
        Handlers.Find<RunsAttribute, CommandType, Action<CommandRun>>(mark => mark.Type);

    /// <summary>Answers what the console prints: a report, what is wrong with the count of parameters, or nothing.</summary>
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
        runner(run);
        return run.Answer;
    }
}
