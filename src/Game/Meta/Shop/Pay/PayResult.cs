namespace Game.Meta;

/// <summary>How a purchase at the store ended.</summary>
public enum PayResult
{
    Completed = 0,
    Cancelled = 4,
    Failed = 5,
}
