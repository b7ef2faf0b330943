/*
 * Presents the gift and lets BindAward decide what can be done with it, keeping no state of its
 * own. Each opening shows the gift and sets the buttons, and a link made while the view is open
 * sets them again through MSG_Account_BIND.
 */
namespace Game.Home;

/// <summary>Shows the gift for linking an account, leads to the linking and hands the gift out afterwards.</summary>
public sealed class UIBindAwardView : UIBaseView<UIBindAwardComponents>
{
    protected override void OnLoadedFunction()
    {
        Ui.Link.Clicked.Add(() => UIManager.GetInstance().Open<UIAccountBindView>());
        Ui.Collect.Clicked.Add(Collect);
        Ui.Collect.Refused.Add(() => UICommonTools.ShowTips("settings_link_first"));
    }

    protected override void OnOpenFunction()
    {
        Ui.Reward.Show(BindAward.Gift);
        MSG_Account_BIND.Listen(OpenScope, ShowButtons);
        ShowButtons();
    }

    private void ShowButtons()
    {
        // Linking is left to guests, for whom SignedInPlatform is null.
        Ui.Link.Interactable = BindAward.SignedInPlatform == null;
        Ui.Collect.Interactable = Ui.Dot.ActiveValue = BindAward.CanCollect;
    }

    private void Collect()
    {
        // The gift's position is read before the view closes, as the coins fly from there.
        BindAward.Collect(Ui.Reward.Position);
        CloseSelf();
    }
}
