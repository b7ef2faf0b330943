namespace Game.Modes.StarryBase;

/// <summary>The outcome of a theft or a seize, all of it paid already.</summary>
/// <param name="origionStarIncome">What the star that was left for the seized one has paid.</param>
public sealed class UIStarryBaseStarStealOrSeizeSuccessModel(
    UIStarryBaseStarStealOrSeizeSuccessModel.Type type, string income, string origionStarIncome, StoryReport? storyReport) : UIModel
{
    public enum Type
    {
        /// <summary>A theft that nobody noticed.</summary>
        Steal_Success = 0,
        Steal_Battle_Victory = 1,
        Steal_Battle_Defeat = 2,
        Seize_Battle_Victory = 3,
        Seize_Battle_Defeat = 4,
    }

    public Type type { get; } = type;

    public string income { get; } = income;

    public string origionStarIncome { get; } = origionStarIncome;

    public StoryReport? storyReport { get; } = storyReport;

    public bool isBattle => type != Type.Steal_Success;
}
