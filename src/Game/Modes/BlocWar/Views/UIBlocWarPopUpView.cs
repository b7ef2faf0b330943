/*
 * Shows the war's poster; a tap closes the popup, jumps to the big map tab and then calls the
 * entry view's own click handler, in that order.
 */
namespace Game.Modes.BlocWar;

/// <summary>Announces the running war, and leads into it.</summary>
public sealed class UIBlocWarPopUpView : UIBaseView<UIBlocWarPopUpComponents>
{
    protected override void OnLoadedFunction() => Ui.Poster.Go.Clicked.Add(() =>
    {
        CloseSelf();
        UIManagerExtension.InterfaceJumpFunction(SystemIds.BigMapTab);
        UIBlocWarEntryView.OnClickEntryButton();
    });

    protected override void OnOpenFunction() => Ui.Poster.Show(nameof(UIBlocWarEntryView), "bloc_poster");
}
