/*
 * Shows a chance card that is already drawn and owed. Taps on the card and requests to dismiss the
 * view share one path: face down it turns over, in mid-turn nothing happens, face up it closes.
 * The debt is paid when the front appears, not when the view closes.
 */
namespace Game.Modes.Manor;

/// <summary>A chance card: one tap turns it over, the next puts it away.</summary>
public sealed class UIManorChanceGPView : UIBaseView<UIManorChanceGPComponents, UIManorChanceGPModel>
{
    private const float HalfFlipSeconds = 0.16f;

    public override UIModel CreateSample() =>
        new UIManorChanceGPModel(Longest.Of(Rows<ManorEventTableData>.All, card => card.EventDescription), 240_000);

    public override void Dismiss()
    {
        if (Ui.Front.Active)
        {
            CloseSelf();
        }
        else if (Ui.Card.Interactable)
        {
            Flip();
        }
    }

    protected override void OnLoadedFunction() => Ui.Card.Clicked.Add(Dismiss);

    protected override void OnOpenFunction()
    {
        (Ui.Front.Active, Ui.Card.Interactable, Ui.Turner.LocalScale) = (false, true, Vector2.One);
        Ui.Card.Means(Ui.Front.Active);
    }

    protected override void RefreshLocalizationFunction()
    {
        var amount = Model.awardRealNum;
        UIHelper.SetCoinIcon(Ui.Coin, Model.eventTD.RewardType);
        Ui.Story.Key = Model.eventTD.EventDescription;
        // A loss carries its own minus sign and is shown without the multiplier; 0 is treated like
        // a loss.
        Ui.Amount.Text = amount > 0 ? $"+{amount}(x{ManorSystem.GetInstance().ODDS})" : $"{amount}";
        Ui.Amount.Color = Theme.ColorOf(amount > 0 ? "text-up" : "text-down");
    }

    private void Flip()
    {
        // With the front still hidden, this makes Dismiss do nothing until the turn is half done.
        Ui.Card.Interactable = false;
        SoundManager.GetInstance().PlayOneshotSound("card-draw");
        // The card narrows to a sliver, swaps its face where the change can't be seen, and widens
        // again.
        Ui.Turner.TweenScale(new Vector2(0.02f, 1.06f), HalfFlipSeconds).OwnedBy(OpenScope).OnComplete(() =>
        {
            // From here a tap closes the view, even while the card is still widening.
            Ui.Front.Active = Ui.Card.Interactable = true;
            Ui.Card.Means(Ui.Front.Active);
            Ui.Turner.TweenScale(Vector2.One, HalfFlipSeconds).OwnedBy(OpenScope);
            ManorPurse.PayOwed(Ui.Card.Position);
        });
    }
}
