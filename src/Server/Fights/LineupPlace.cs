namespace Server.Fights;

/// <summary>Where a mode's defending heroes stand in a person's save: the module, and its list of hero ids.</summary>
public readonly record struct LineupPlace(string Module, string List);
