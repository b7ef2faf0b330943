/*
 * Reveals pieces that were drawn beforehand and keeps both buttons off until the reveal is over. A
 * tap then checks the price, closes the view and hands the choice to the model's callback, which
 * carries out the next summon. The price check is static and shared with the summon view.
 */
namespace Game.Events.Holy;

/// <summary>Reveals the pieces of a summon one by one, and then offers the next.</summary>
public sealed class UIHolySummonResultView : UIBaseView<UIHolySummonResultComponents, UIHolySummonResultModel>
{
    private const float SecondsApart = 0.1f;
    private const int SampleDraws = 10;

    private static HolyDraw Draw => HolyRuntime.Current.draw;

    /// <summary>Opens the lack pop-up when the player cannot pay.</summary>
    public static bool CanAffordOrHelp(bool tenfold)
    {
        var canDraw = tenfold ? Draw.CanDraw10() : Draw.CanDraw1();
        if (!canDraw)
        {
            UILackView.Show((tenfold ? Draw.table.price10 : Draw.table.price1).Currency);
        }

        return canDraw;
    }

    public override UIModel CreateSample() => new UIHolySummonResultModel(Draw.DrawXPieces(SampleDraws), _ => { });

    protected override void OnLoadedFunction()
    {
        Ui.Again1.Clicked.Add(() => SummonAgain(tenfold: false));
        Ui.Again10.Clicked.Add(() => SummonAgain(tenfold: true));
    }

    protected override void OnOpenFunction()
    {
        Ui.Free.Active = Draw.isFreeDraw;
        Ui.Price1.Set(Draw.isFreeDraw ? null : Draw.table.price1);
        Ui.Price10.Set(Draw.table.price10);
        Ui.Pieces.Show(Model.pieces);
        foreach (var (index, card) in Ui.Pieces.Cards.Index())
        {
            // The first card starts at once and the tenth after 0.9 seconds; the buttons follow at
            // 10 × 0.1 = 1 second.
            card.Root.Reveal(index * SecondsApart);
        }

        Ui.Again1.Interactable = Ui.Again10.Interactable = false;
        new Sequence().Wait(Model.pieces.Count * SecondsApart).Unscaled().OwnedBy(OpenScope)
            .OnComplete(() => Ui.Again1.Interactable = Ui.Again10.Interactable = true);
    }

    private void SummonAgain(bool tenfold)
    {
        if (CanAffordOrHelp(tenfold))
        {
            // Closes first, because the next summon ends by opening this view again. Model is read
            // afterwards, so closing has to leave it in place.
            CloseSelf();
            Model.SummonAgain(tenfold);
        }
    }
}
