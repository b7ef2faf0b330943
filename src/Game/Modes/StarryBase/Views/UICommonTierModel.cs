namespace Game.Modes.StarryBase;

/// <summary>The player's tier, and the one that they have just left; the same twice without a promotion.</summary>
public sealed class UICommonTierModel(int from, int to) : UIModel
{
    public int oldTier { get; } = from;

    public int currentTier { get; } = to;
}
