namespace Protocol;

/// <summary>The reply of "lordfight".</summary>
public sealed class LordFight
{
    public required int Result { get; set; }

    public StoryReport? StoryReport { get; set; }
}
