namespace Game.UI;

/// <summary>What to do once the curtain covers the screen, and once it has uncovered it again.</summary>
public sealed class UICutSceneModel(Action? onCovered = null, Action? onUncovered = null) : UIModel
{
    public Action? OnOpenAnimationDoneCB { get; } = onCovered;
    public Action? OnCloseAnimationDoneCB { get; } = onUncovered;
}
