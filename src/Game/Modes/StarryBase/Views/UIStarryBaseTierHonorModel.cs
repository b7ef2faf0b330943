namespace Game.Modes.StarryBase;

/// <summary>The tier to show first.</summary>
public sealed class UIStarryBaseTierHonorModel(int tier) : UIModel
{
    public int Tier { get; } = tier;

    public Action? OnCloseCB { get; init; }
}
