namespace Game.Meta;

/// <summary>The card of one <see cref="Offer"/>: its goods, a word on them, and the button that takes them.</summary>
public sealed class OfferRow : Image
{
    private OfferRowComponents Parts => field ??= OfferRowComponents.Bind(this);

    public void Show(Offer offer)
    {
        Name = offer.Name;

        // It is made anew at every refresh, and yet the same to whoever goes on buying.
        Means(offer.Name);
        (Parts.Title.Text, Parts.Note.Text) = (offer.Title, offer.Note);
        Parts.Goods.ShowDrop(offer.DropID);
        Parts.Glow.Active = Parts.Dot.ActiveValue = offer.IsGift;
        Parts.Take.Clicked.Set(offer.Take);
        Parts.Go.Clicked.Set(offer.Take);
        Parts.Go.Active = offer.IsGift || offer.Errand != null;
        Parts.Go.Caption.Key = offer.Errand ?? offer.TakeKey;
        Parts.Go.Show(offer.Errand == null ? "ui-btn-confirm" : "ui-btn-secondary");
        Parts.Take.Active = !Parts.Go.Active;
        foreach (var card in Parts.Goods.Cards)
        {
            card.Root.IsClaimed = offer.IsTaken;
        }

        if (offer.Unavailable != null)
        {
            Parts.Take.ShowUnavailable(offer.Unavailable);
        }
        else if (offer.Product != "")
        {
            Parts.Take.ShowProduct(offer.Product);
        }
        else if (offer.Price > 0)
        {
            Parts.Take.ShowCost(offer.Currency, offer.Price);
        }

        Parts.Go.RestsFor(offer.IsLocked ? "rest_goal" : null);
        Parts.Take.RestsFor(offer.IsLocked || offer.Unavailable == Offer.NotYet ? "rest_goal" : offer.Unavailable);
    }
}
