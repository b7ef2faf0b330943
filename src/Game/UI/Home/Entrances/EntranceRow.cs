/// <summary>The place and look of an entry, by the name of its class. Without a system id it is never locked.</summary>
[Table("entrance")]
public sealed record EntranceRow(string ID, EntranceColumn Column, int Order, string Icon, string Key, string SystemID = "", string View = "");
