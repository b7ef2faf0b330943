namespace Game.Growth;

/// <summary>What came of a merge: the better toy, and the wind-up keys that were paid back.</summary>
public sealed record MergeResult(bool result = false, int cost = 0, RTSToyItemData? newToy = null);
