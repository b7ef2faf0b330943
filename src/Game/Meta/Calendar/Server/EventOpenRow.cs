namespace Game.Meta;

/// <summary>An activity that the server schedules; the columns of its calendar are read there.</summary>
[Table("event_open")]
public sealed record EventOpenRow(int ID, int Type, string EventArg = "");
