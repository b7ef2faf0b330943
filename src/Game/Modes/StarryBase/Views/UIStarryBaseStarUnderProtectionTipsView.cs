/*
 * Puts a question between the player and a theft from a shielded star. The model fixes which of
 * the two buttons shows, and both lead to OnClickStealButton, which closes the view and passes the
 * star's ID to the model's callback.
 */
namespace Game.Modes.StarryBase;

/// <summary>Warns a thief of the shield.</summary>
public sealed class UIStarryBaseStarUnderProtectionTipsView
    : UIBaseView<UIStarryBaseStarUnderProtectionTipsComponents, UIStarryBaseStarUnderProtectionTipsModel>
{
    private static StarryTicket Ticket => StarryTicket.Attack;

    public override UIModel CreateSample() => new UIStarryBaseStarUnderProtectionTipsModel(1, _ => { });

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.Steal.Clicked.Add(OnClickStealButton);
        Ui.StealAd.Clicked.Add(OnClickStealButton);
    }

    protected override void OnOpenFunction()
    {
        Ui.Planet.Show(StarryBaseSystem.GetInstance().GetStarTableData(Model.targetStarID)?.iconName);
        (Ui.Steal.Active, Ui.StealAd.Active) = (!Model.isAdButton, Model.isAdButton);
        Ui.Steal.RestsFor(Ticket.Count > 0 ? null : "rest_today");
        // The model chose the button earlier, so the ticket is asked again: if it is no longer a
        // video, the video button shows but cannot be pressed.
        Ui.StealAd.Interactable = Ticket.IsVideo;
        Ticket.ShowPrice(Ui.StealConsume);
        Ui.StealAdRemains.Text = Ticket.VideosLeft;
    }

    private void OnClickStealButton()
    {
        CloseSelf();
        Model.stealCB(Model.targetStarID);
    }
}
