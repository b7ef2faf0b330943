namespace Game.Events.Sheep;

/// <summary>The end of a level, with the reward that it has already paid.</summary>
public sealed class UISheepResultModel(int level, bool isWon, DropResult reward) : UIModel
{
    public int Level { get; } = level;

    public bool IsWon { get; } = isWon;

    public DropResult Reward { get; } = reward;
}
