namespace Game.Debug;

/// <summary>Every command of the testers' console.</summary>
public sealed partial class ConsoleConfig
{
    // The only command that the list shows under another name than its own.
    private const string FishToBoat = "船舱钓鱼+";

    public IReadOnlyList<ConsoleCommand> commonds { get; } = CreateCommands();

    /// <summary>The names of all commands, as the list offers them.</summary>
    public List<string> GetOptionData() => [.. commonds.Select(command => command.name)];

    /// <summary>The text of the help button; a command without one of its own shows its name and hint.</summary>
    public string GetHelp(ConsoleCommand command) =>
        helps.GetValueOrDefault(command.type) ?? $"{command.name} : {GetHint(command)}";

    public string GetHint(ConsoleCommand command) => command.type == CommandType.RoleMaxLevel
        ? command.paramDesc + string.Concat(RoleTableDatas.GetInstance().RoleIDs.Select(id => $"\n{id}\t{RoleTexts.Name(id)}"))
        : command.paramDesc;

    public ConsoleCommand? GetCommand(string name) => commonds.FirstOrDefault(command => command.name == name);

    private static ConsoleCommand Of(CommandType type, string paramDesc, int most, int fewest) =>
        new(type, type == CommandType.钓鱼到渔船 ? FishToBoat : $"{type}", paramDesc, most, fewest);
}
