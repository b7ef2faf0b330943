namespace Game.Modes.StarryBase;

/// <summary>The outcome of a theft or a seize, all of it paid already; a theft that nobody noticed has no fight.</summary>
public sealed class UIStarryBaseStarStealOrSeizeSuccessModel(bool isTheft, bool isWon, long profit, StoryReport? fight) : UIModel
{
    public bool IsTheft { get; } = isTheft;

    public bool IsWon { get; } = isWon;

    public long income { get; } = profit;

    /// <summary>What the star that was left for the seized one has paid.</summary>
    public long origionStarIncome { get; init; }

    public StoryReport? storyReport { get; } = fight;

    /// <summary>Runs when the thief has left the screen.</summary>
    public Action? OnViewCloseCB { get; init; }
}
