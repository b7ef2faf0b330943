namespace Game.Home;

/// <summary>Place and look of the entry of that class name, and the currencies that fly to it. No system means no lock.</summary>
[Table("entrance")]
public sealed record EntranceRow(
    string ID, EntranceColumn Column, int Order, string Icon, string Key, int[] Currencies, string SystemID = "", string View = "");
