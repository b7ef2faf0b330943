/*
 * Fills the upgrade dialog from its model at each opening. The button handlers are added on load
 * and read the model only when clicked, so they run the actions of whichever model is set by then.
 */
namespace Game.Net;

/// <summary>The dialog of the version check. It needs no tables, and only its cancel button closes it.</summary>
public sealed class UIUpgradeConfirmView : UIBaseView<UIUpgradeConfirmComponents, UIUpgradeConfirmModel>
{
    private Sprite? _defaultSprite;

    public override UIModel CreateSample() => UpgradeDialogs.StoreUpdate("2.0.0", onUpdate: null, onLater: () => { });

    protected override void OnLoadedFunction()
    {
        _defaultSprite = Ui.ButtonConfirm.Sprite;
        Ui.ButtonConfirm.Clicked.Add(() => Model.OnClickConfirm?.Invoke());
        Ui.ButtonCancel.Clicked.Add(OnCancel);
    }

    protected override void OnOpenFunction()
    {
        Ui.Panel.Title.Text = Localization.Format(Model.TitleKey);
        Ui.TextContent.Text = Localization.Format(Model.ContentKey);
        Ui.ButtonConfirm.Text = Localization.Format(Model.BtnConfirmKey);
        Ui.ButtonCancel.Text = Localization.Format(Model.BtnCancelKey);
        // The sprite remembered on load returns when the model brings none, so a picture from one
        // opening does not linger into the next.
        Ui.ButtonConfirm.Sprite = Model.ConfirmSprite ?? _defaultSprite;
        Ui.ButtonCancel.Active = !Model.OnlyConfirm;
        Ui.Diamond.Active = Model.ShowDiamond;
    }

    private void OnCancel()
    {
        CloseSelf();
        Model.OnClickCancel?.Invoke();
    }
}
