namespace Game.Rewards;

public sealed class UIInfoDropRewardModel(DropResult? contents = null) : UIModel
{
    /// <summary>What was granted. The pop-up replaces containers in it by what they held.</summary>
    public DropResult Contents { get; set; } = contents ?? new DropResult();

    /// <summary>Reveals the cards one by one.</summary>
    public bool IsPlayAnimation { get; set; }

    public Action? OnCloseCB { get; set; }

    /// <summary>Shows the pop-up above all others.</summary>
    public bool IsOverrideSorting { get; set; } = true;

    public string InfoKey { get; set; } = "";

    /// <summary>The players who gave the reward.</summary>
    public List<string> Names { get; set; } = [];
}
