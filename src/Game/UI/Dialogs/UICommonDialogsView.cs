/*
 * Fills the shared message dialog with a title, a text and an icon at each refresh; its null
 * confirm key selects the default button word.
 */
namespace Game.UI;

public sealed class UICommonDialogsView : MessageDialogView<UICommonDialogsComponents, UICommonDialogModel>
{
    public override UIModel CreateSample() => new UICommonDialogModel("currency_gold", "currency_gold_desc", "icon-gold");

    protected override void RefreshLocalizationFunction()
    {
        ShowMessage(Model.title, Model.content, confirmKey: null);
        UIHelper.SetImage(Dialog.Icon, Model.icon);
    }
}
