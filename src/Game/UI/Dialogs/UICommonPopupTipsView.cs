/*
 * Shows a message whose button can close it and then passes the model's userdata to the accept
 * callback.
 */
namespace Game.UI;

public sealed class UICommonPopupTipsView : MessageDialogView<UICommonPopupTipsComponents, UICommonPopupTipsModel>
{
    public override UIModel CreateSample() => new UICommonPopupTipsModel("退出登录标题", "退出登录提示");

    protected override void OnOpenFunction() => ClosesOnBackdrop = Model.EnableClickAroundToClose;

    protected override void RefreshLocalizationFunction() => ShowMessage(Model.TitleKey, Model.DescKey, Model.ButtonKey);

    protected override void OnConfirm()
    {
        // Held in a local so that the callback and its userdata come from the confirmed model,
        // whatever closing does to Model.
        var model = Model;
        if (model.AutoCloseWhenClickOKButton)
        {
            CloseSelf();
        }

        model.OnClickAcceptButtonCB?.Invoke(model.Userdata);
    }
}
