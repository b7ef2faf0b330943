namespace Protocol;

/// <summary>The reply of "lordfight".</summary>
public sealed class LordFight
{
    public int Result { get; set; } = ApiResult.Success;

    public StoryReport? StoryReport { get; set; }
}
