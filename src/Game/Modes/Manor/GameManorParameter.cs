namespace Game.Modes.Manor;

/// <summary>What the manor is entered with: the period to play, and the outcome of the fight that just ended, if any.</summary>
public sealed record GameManorParameter(int activityID, object? args = null);
