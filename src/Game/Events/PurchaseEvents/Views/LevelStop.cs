namespace Game.Events.PurchaseEvents;

/// <summary>One level on a <see cref="LevelPath"/>.</summary>
public sealed record LevelStop(int Level, bool IsCompleted)
{
    /// <summary>The reward shown beside it; 0 for none.</summary>
    public int DropID { get; init; }

    public bool IsHard { get; init; }

    /// <summary>The time until it opens.</summary>
    public long WaitSeconds { get; init; }

    /// <summary>Hands out a reward that waits here.</summary>
    public Action? Collect { get; init; }
}
