namespace Game.UI;

/// <summary>What the message dialogs share: a title, a text and one or two buttons. An empty button key gives the usual word.</summary>
public abstract class MessageDialogView<TComponents, TModel> : UIBaseView<TComponents, TModel>
    where TComponents : ViewComponents, IViewComponents<TComponents>
    where TModel : UIModel
{
    protected MessageDialogComponents Dialog => field ??= MessageDialogComponents.Bind(Ui.Root);

    protected sealed override void OnLoadedFunction()
    {
        Dialog.Confirm.Clicked.Add(OnConfirm);
        Dialog.Cancel.Clicked.Add(Dismiss);
    }

    protected virtual void OnConfirm() => CloseSelf();

    protected void ShowMessage(string? titleKey, string? contentKey, string? confirmKey, bool isDangerous = false)
    {
        Dialog.Panel.Title.Format(titleKey);
        Dialog.Panel.HasSign = !string.IsNullOrEmpty(titleKey);
        UIHelper.SetText(Dialog.Content, Localization.Format(contentKey));
        Dialog.Confirm.Key = string.IsNullOrEmpty(confirmKey) ? "按钮 OK" : confirmKey;
        Dialog.Confirm.Wear(isDangerous ? "danger" : "confirm");
    }
}
