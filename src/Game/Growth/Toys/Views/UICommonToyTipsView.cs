/*
 * Shows one toy in a pop-up, opened by ShowTips for a kind and quality or by another view with a
 * model of its own. The select button appears when the model has an action; a tap runs that action
 * and then closes the view.
 */
namespace Game.Growth;

public sealed class UICommonToyTipsView : UIBaseView<UICommonToyTipsComponents, UICommonToyTipsModel>
{
    public override UIModel CreateSample() =>
        new UICommonToyTipsModel(ToyProxy.GetInstance().AddToy(Rows<ToyTemplate>.All[0].ID, quality: 4)!, () => { });

    /// <summary>A toy that the player does not own is shown as a new one, without quirks.</summary>
    [Tips(UITipsType.Toy)]
    internal static void ShowTips(object?[] args)
    {
        // Arguments of another number or type open nothing. A toy made up here never enters the
        // store.
        if (args is [int id, int quality])
        {
            var toy = ToyProxy.GetInstance().GetToy(id, quality) ?? new RTSToyItemData { Id = id, Quality = quality };
            UIManager.GetInstance().Open<UICommonToyTipsView>(new UICommonToyTipsModel(toy));
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.Select.Clicked.Add(() =>
        {
            Model.OnSelect?.Invoke();
            CloseSelf();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Detail.Refresh(Model.Toy);
        Ui.Choice.Active = Model.OnSelect != null;
    }
}
