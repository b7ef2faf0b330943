namespace Game.UI;

// What the escape and enter keys do to the window in front.
public sealed partial class UIManager
{
    private bool TakesKeys => !InTutorial && CanvasRoot.Main.Pointer.Enabled;

    private UIBaseView? Frontmost =>
        _active.Where(static view => view.UIPanelState == UIPanelState.Open && KeepsKeys(view))
            .OrderBy(view => view.ShownLayer)
            .LastOrDefault();

    private List<Button> MainButtons => Frontmost?.Root!.GetAllBelow<Button>().FindAll(static button => button.IsMain) ?? [];

    // A window that shows no way out, as during a draw, keeps the keys from those behind it all the same. A page is left with its tab.
    private static bool KeepsKeys(UIBaseView view) =>
        view.CanBeDismissed || view.HasBackdrop || view.Config is { CoversField: true, Layer: UIPanelLayer.PopUp };

    // What lies over a part of the screen goes before the screen does.
    private static Action WayBackFrom(UIBaseView view)
    {
        if (view.Root!.GetAllBelow<Dropdown>().Find(dropdown => dropdown.IsOpen) is { } list)
        {
            return list.CloseList;
        }

        return view.Root.GetAllBelow<IOverlay>().LastOrDefault() is { } overlay ? overlay.Hide : view.Dismiss;
    }

    private void FollowKeys()
    {
        if (Input.WasPressed(Key.Escape) && TakesKeys && Frontmost is { CanBeDismissed: true } view && Input.Consume(Key.Escape))
        {
            ActFor(view, WayBackFrom(view));
        }

        if (Input.WasPressed(Key.Enter) && !InTutorial && MainButtons is [var main])
        {
            CanvasRoot.Main.Pointer.ClickByKey(main);
        }
    }
}
