namespace Game.Rewards;

/// <summary>Spare copies of a prop at its max level that turned into copies of the next better one.</summary>
public readonly record struct PropMerge(int SourceID, int Consumed, int TargetID, int Made);
