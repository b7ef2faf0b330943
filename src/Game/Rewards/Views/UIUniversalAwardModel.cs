namespace Game.Rewards;

/// <summary>A final rank, or the arena zone reached, with the reward that the caller has rolled for it.</summary>
public sealed class UIUniversalAwardModel(int rank, DropResult? dropResult, CurrencyObtainPass obtainPass) : UIModel
{
    /// <summary>The rank of a player beyond the rewarded places.</summary>
    public const int Unplaced = 10000;

    public int rank { get; } = rank;

    /// <summary>The reward; it is taken out when it is collected.</summary>
    public DropResult? dropResult { get; set; } = dropResult;

    public CurrencyObtainPass obtainPass { get; } = obtainPass;

    /// <summary>The last rank that is shown as it is, where the leaderboard has one.</summary>
    public int MaxRank { get; init; } = int.MaxValue;

    /// <summary>The caller has granted the reward already, and the view only hands it over for show.</summary>
    public bool IsGranted { get; init; }

    /// <summary>Runs when the player closes the pop-up of the collected reward.</summary>
    public Action? OnCollectionCB { get; set; }
}
