namespace Game.Debug;

/// <summary>Marks the static method that runs a command of the testers' console; it takes a <see cref="CommandRun"/>.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class RunsAttribute(CommandType type) : Attribute
{
    public CommandType Type { get; } = type;
}
