namespace Game.Meta;

/// <summary>The action runs with the number of levels that the player wants to pay for.</summary>
public sealed class UILevelBuyModel(Action<int> onBuyLevel) : UIModel
{
    public Action<int> OnBuyLevel { get; } = onBuyLevel;
}
