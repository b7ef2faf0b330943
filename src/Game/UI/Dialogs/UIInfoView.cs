/*
 * Shows a notice whose two ways out, confirming and dismissing, both go through CloseAnd with
 * their own callback.
 */
namespace Game.UI;

public sealed class UIInfoView : MessageDialogView<UIInfoComponents, UIInfoModel>
{
    public override UIModel CreateSample() => new UIInfoModel { TitleKey = "恭喜", ContentKey = "tips文字key05" };

    public override void Dismiss() => CloseAnd(Model.OnClickCancel);

    protected override void OnConfirm() => CloseAnd(Model.OnClickBtn);

    protected override void RefreshLocalizationFunction() =>
        ShowMessage(Model.TitleKey, Model.ContentKey, Model.BtnKey, Model.IsDangerous);

    private void CloseAnd(Action? then)
    {
        // Closes first, so the callback runs after the notice has been told to go.
        CloseSelf();
        then?.Invoke();
    }
}
