namespace Game.Config;

/// <summary>What an unlock event reports: the id or the count that was reached.</summary>
public readonly record struct SMValue(int value1, int value2 = 0);
