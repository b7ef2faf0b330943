namespace Game.Events.PurchaseEvents;

/// <summary>One level on a <see cref="LevelPath"/>.</summary>
public sealed record LevelStop(int Level, bool IsCompleted)
{
    /// <summary>The reward shown beside it; 0 for none.</summary>
    public int DropID { get; init; }

    public bool IsHard { get; init; }

    /// <summary>The time until it opens.</summary>
    public long WaitSeconds { get; init; }

    /// <summary>What a tap on the box beside it does, given the box's place; null for no box.</summary>
    public Action<Vector2>? OpenBox { get; init; }

    /// <summary>Whether the box waits to be opened.</summary>
    public bool IsBoxReady { get; init; }
}
