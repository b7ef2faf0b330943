/*
 * Gives the shared top bar to one open view at a time. Showing or closing a view fills a timer,
 * the frame update counts it on, and when it is due the winning view among the open ones decides
 * whether the bar is opened, refreshed or closed.
 */
using static Game.UI.UIBaseView.eTopBarOperationType;

namespace Game.UI;

// No feature opens the top bar: it follows the frontmost view that has a wish about it.
public sealed partial class UIManager
{
    private const float TopBarSeconds = 0.1f;

    private float _topBarTimer;

    public void OpenTopBarView(UIPanelLayer layer, UITopBarModel? model)
    {
        model?.customLayer_runtime = layer;
        // The same model only moves and refreshes the bar; a new opening would put it last in
        // _active again and raise OnViewOpen.
        if (PanelIsOpen<UITopBarView>() && GetPanelView<UITopBarView>() is var bar && bar.Args == model)
        {
            bar.SetPanelLayer(layer);
            bar.Apply();
        }
        else
        {
            Open<UITopBarView>(model);
        }
    }

    public void CloseTopBarView() => Close<UITopBarView>();

    // Without this the bar would blink: the view covers it until the next decision.
    private void DecideTopBarSoon(UIBaseView cause)
    {
        if (cause.TopBarOperation != NotHandle)
        {
            _topBarTimer = TopBarSeconds;
        }
    }

    private void DecideTopBar(float deltaTime)
    {
        _topBarTimer += deltaTime;
        if (_topBarTimer < TopBarSeconds)
        {
            return;
        }

        _topBarTimer = 0;
        UIBaseView? winner = null;
        foreach (var view in _active)
        {
            // The highest layer wins, and a tie goes to the view opened later: of Main, Normal,
            // Normal the third wins. Without a winner the bar stays as it is.
            if (view.TopBarOperation != NotHandle && view.UIPanelLayer >= (winner?.UIPanelLayer ?? UIPanelLayer.Main))
            {
                winner = view;
            }
        }

        if (winner?.TopBarOperation == UIBaseView.eTopBarOperationType.Close)
        {
            CloseTopBarView();
        }
        else if (winner != null)
        {
            OpenTopBarView(LayerOf(winner.TopBarOperation), winner.TopBarModel);
        }
    }

    private static UIPanelLayer LayerOf(UIBaseView.eTopBarOperationType operation) => operation switch
    {
        Display_PopUpLayer => UIPanelLayer.PopUp,
        Display_NormalLayer => UIPanelLayer.Normal,
        _ => UIPanelLayer.Main,
    };
}
