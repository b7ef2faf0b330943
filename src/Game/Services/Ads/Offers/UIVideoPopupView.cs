/*
 * Opens when an offer is posted with MSG_VIDEO_OPEN_POPUP_VIEW, and fills itself from that model.
 * The video button leaves the answer to the model's Play, while cancelling, dismissing and the
 * free button answer the feature directly through Answer.
 */
namespace Game.Services;

/// <summary>Asks whether the player wants to watch a video for a reward. Members are not asked: they are paid at once.</summary>
public sealed class UIVideoPopupView : UIBaseView<UIVideoPopupComponents, UIVideoPopupModel>
{
    /// <summary>
    /// Only the double-speed offer can be free, and only while its proxy has free times left.
    /// </summary>
    private static bool IsFree(int adID) => adID == DoubleSpeedCombatSystem.AdID && DoubleSpeedCombatProxy.GetInstance().FreeTimes > 0;

    public override UIModel CreateSample() => new UIVideoPopupModel(DoubleSpeedCombatSystem.AdID, "额外奖励二次确认框文字内容", (_, _) => { });

    /// <summary>Every way out but the video and the free button declines the offer.</summary>
    public override void Dismiss() => Answer(isRewarded: false);

    protected override void OnCtorFunction() => MSG_VIDEO_OPEN_POPUP_VIEW.Listen(ViewScope, offer => offer.Ask<UIVideoPopupView>());

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(Dismiss);
        Ui.Video.Clicked.Add(OnClickVideoButton);
        // Pays without AdSystem.PlayAd, so no video play is counted on this path.
        Ui.Free.Clicked.Add(() => Answer(isRewarded: true));
    }

    protected override void OnOpenFunction()
    {
        var isFloatage = Model.content == UIVideoPopupModel.ContentType.Floatage;
        Ui.Common.Active = !isFloatage;
        Ui.Floatage.Active = isFloatage;
        Ui.Icon.Show(Model.Icon);
        Ui.Prize.Active = Model.smallIcon.Length > 0;
        Ui.SmallIcon.Show(Model.smallIcon);
        Ui.SmallDesc.Text = Model.smallDesc;
        Ui.Free.Active = IsFree(Model.AdID);
        // Exactly one of the two buttons shows: a free offer hides the video button.
        Ui.Video.Active = !Ui.Free.Active;
        BIEventHelper.SendShowAdEntranceMsg(Model.AdID, adFree: false);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.Title.Key = Model.Title.Length > 0 ? Model.Title : "额外奖励二次确认框标题";
        Ui.Desc.Key = Model.Desc;
    }

    private void OnClickVideoButton()
    {
        Model.Play();
        CloseSelf();
    }

    private void Answer(bool isRewarded)
    {
        // The model is held before closing, so the answer does not depend on what the view keeps
        // afterwards. The feature is called last and can open another window.
        var offer = Model;
        CloseSelf();
        offer.OnPlayAdDoneCB(isRewarded, offer.UserData);
    }
}
