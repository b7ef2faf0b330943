namespace Game.UI;

// A dialog belongs to the screen whose tap or opening brought it up: once that screen is gone, nobody is left to act on the answer.
public sealed partial class UIManager
{
    private UIBaseView? _acting;

    /// <summary>Runs a view's own code, so that the dialogs it opens are known to be the view's.</summary>
    internal void ActFor(UIBaseView view, Action act)
    {
        var outer = _acting;
        _acting = view;
        Guard.Run(act, view);
        _acting = outer;
    }

    internal void CloseDialogsOf(UIBaseView screen) => CloseEach(view => view.Owner == screen);

    private UIBaseView? ActingScreen()
    {
        if ((_acting?.Root ?? CanvasRoot.Main.Pointer.Target) is not { } source)
        {
            return null;
        }

        var view = Views.CreatedUIViewsDict().Values.FirstOrDefault(view => view.Root is { } root && source.IsBelow(root));
        var screen = view is { Config.IsDialog: true } ? view.Owner : view;
        return screen is { UIPanelState: UIPanelState.Open } && !screen.Config.IsOverlay ? screen : null;
    }
}
