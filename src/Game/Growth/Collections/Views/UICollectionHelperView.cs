namespace Game.Growth;

/// <summary>Explains the constellations, and leads to the mine. It closes once everything has been shown.</summary>
public sealed class UICollectionHelperView : UIBaseView<UICollectionHelperComponents>
{
    protected override void OnLoadedFunction()
    {
        Ui.Jump.JumpsTo(SystemIds.Mining);
        Ui.Tween.OnTweenComplete = () => Ui.Panel.CloseButton.Interactable = true;
    }

    protected override void OnOpenFunction() => Ui.Panel.CloseButton.Interactable = false;
}
