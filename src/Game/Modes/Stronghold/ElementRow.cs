namespace Game.Modes.Stronghold;

/// <summary>What a hero and an altar can have in common.</summary>
[Table("element")]
public sealed record ElementRow(int ID, string Key, string Res);
