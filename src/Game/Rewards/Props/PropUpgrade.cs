namespace Game.Rewards;

/// <summary>A prop that rose by one or more levels.</summary>
public readonly record struct PropUpgrade(PropTableData Prop, int OldLevel, int NewLevel);
