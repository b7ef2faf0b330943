namespace Game.Battle;

/// <summary>The land that is left and the one that is entered.</summary>
public readonly record struct ChangeLandData(int Current, int Next);
