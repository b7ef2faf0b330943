/*
 * Asks a question through the shared message dialog and runs one callback for either answer. Ask
 * opens it with a new model, the refresh hook turns that model into texts, styles and visible
 * buttons, and the inherited wiring leads the buttons to OnConfirm and Dismiss. Both read their
 * callback before closing and invoke it afterwards.
 */
namespace Game.UI;

public sealed class UIInfoConfirmView : MessageDialogView<UIInfoConfirmComponents, UIInfoConfirmModel>
{
    public override bool CanBeDismissed => !Model.OnlyConfirm;

    /// <summary>Asks a question, and acts if the player agrees.</summary>
    public static void Ask(
        string titleKey, string contentKey, Action onConfirm, bool isDangerous = false, bool isGrave = false, string confirmKey = "") =>
        UIManager.GetInstance().Open<UIInfoConfirmView>(new UIInfoConfirmModel
        {
            TitleKey = titleKey,
            ContentKey = contentKey,
            BtnConfirmKey = confirmKey,
            OnClickConfirm = onConfirm,
            IsDangerous = isDangerous,
            IsGrave = isGrave,
        });

    public override UIModel CreateSample() => new UIInfoConfirmModel { TitleKey = "退出登录标题", ContentKey = "退出登录提示" };

    public override void Dismiss()
    {
        var onCancel = Model.OnClickCancel;
        CloseSelf();
        onCancel?.Invoke();
    }

    protected override void RefreshLocalizationFunction()
    {
        ShowMessage(Model.TitleKey, Model.ContentKey, Model.BtnConfirmKey, Model.IsDangerous);
        // Comes after ShowMessage, which has already applied "danger" or "confirm", so "grave" is
        // the last style worn even when IsDangerous is set too.
        if (Model.IsGrave)
        {
            Dialog.Confirm.Wear("grave");
        }

        // Other questions rest under the finger as well, though the enter key may answer them.
        Dialog.Confirm.IsGrave |= !Model.OnlyConfirm;
        Dialog.Cancel.Key = Model.BtnCancelKey.Length > 0 ? Model.BtnCancelKey : "按钮取消";
        Dialog.Cancel.Active = !Model.OnlyConfirm;
    }

    protected override void OnConfirm()
    {
        var onConfirm = Model.OnClickConfirm;
        if (Model.IsCloseUIByConfirmOnclick)
        {
            CloseSelf();
        }

        // With IsCloseUIByConfirmOnclick false the callback still runs, but the dialog stays open.
        onConfirm?.Invoke();
    }
}
