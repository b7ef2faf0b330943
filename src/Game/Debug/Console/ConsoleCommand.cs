namespace Game.Debug;

/// <summary>One command of the testers' console: its name in the list, the hint for its parameters and how many it takes.</summary>
public sealed record ConsoleCommand(CommandType type, string name, string paramDesc, int parameterMaxCount, int parameterMinCount);
