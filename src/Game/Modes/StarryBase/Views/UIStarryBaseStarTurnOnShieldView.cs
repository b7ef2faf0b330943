/*
 * Offers a shield through one of two buttons, depending on whether the ticket is currently a
 * video. Both ways meet in TurnOnShield, which sends the request through the presenter and differs
 * only in whether a ticket is deducted.
 */
namespace Game.Modes.StarryBase;

/// <summary>Offers a shield for the player's star, for a ticket or a video.</summary>
public sealed class UIStarryBaseStarTurnOnShieldView : UIBaseView<UIStarryBaseStarTurnOnShieldComponents, UIStarryBaseStarTurnOnShieldModel>
{
    /// <summary>
    /// Feeds only the number in the text; the deduction is left to TurnOnShield_logic.
    /// </summary>
    private const int TurnOnShield_Consume = 1;

    private static StarryTicket Ticket => StarryTicket.Shield;

    public override UIModel? CreateSample() => StarrySamples.Room(own => new UIStarryBaseStarTurnOnShieldModel(own.StarID, null));

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.TurnOnShield.Clicked.Add(OnClickTurnOnShieldButton);
        Ui.TurnOnShieldAd.Clicked.Add(OnClickTurnOnShieldAdButton);
    }

    protected override void OnOpenFunction() =>
        Ui.Planet.Show(StarryBaseSystem.GetInstance().GetStarTableData(Model.starID)?.iconName);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Words.Format("据点弹窗key07", $"<sprite name={CurrencyHelper.GetCurrencyIconName(Ticket.Currency)}>", TurnOnShield_Consume);
        (Ui.TurnOnShield.Active, Ui.TurnOnShieldAd.Active) = (!Ticket.IsVideo, Ticket.IsVideo);
        Ticket.ShowPrice(Ui.Consume);
        Ui.ConsumeAd.Text = Ticket.VideosLeft;
    }

    private void OnClickTurnOnShieldAdButton()
    {
        // Held in a local, so that the callback shields the star for which the video was offered,
        // even if the view has another model by then.
        var model = Model;
        UIVideoPopupModel.Offer(
            Ticket.AdID, Localization.Format("据点保护广告key"), () => TurnOnShield(model, isDeductCoin: false));
    }

    private void OnClickTurnOnShieldButton()
    {
        // Closing comes before the check, so the dialog also goes away when no ticket is at hand.
        CloseSelf();
        if (Ticket.IsAtHand())
        {
            TurnOnShield(Model, isDeductCoin: true);
        }
    }

    private void TurnOnShield(UIStarryBaseStarTurnOnShieldModel model, bool isDeductCoin)
    {
        // Only the redraw depends on the view being open; the model's callback runs after success
        // in either case.
        var refresh = WhileOpen(RefreshLocalizationFunction);
        UIStarryBaseStarPresenter.TurnOnShield_logic(
            model.starID,
            () =>
            {
                model.onSuccessCB?.Invoke();
                refresh();
            },
            isDeductCoin);
    }
}
