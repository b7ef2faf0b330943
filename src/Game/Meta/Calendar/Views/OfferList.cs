namespace Game.Meta;

/// <summary>A scrolling list of rewards and packages.</summary>
public sealed class OfferList : Widget
{
    private OfferListComponents Parts => field ??= OfferListComponents.Bind(this);

    public void Show(IEnumerable<Offer> offers) => Parts.Scroll.Show<OfferListComponents.Line, Offer>([.. offers], Fill);

    /// <summary>Returns to the top and lets the rows drop in.</summary>
    public void Present()
    {
        Parts.Scroll.GotoItem(0, hasAni: false);
        Parts.Scroll.Cascade();
    }

    private static void Fill(OfferListComponents.Line line, Offer offer)
    {
        line.Root.Name = offer.Name;
        (line.Title.Text, line.Note.Text) = (offer.Title, offer.Note);
        line.Goods.ShowDrop(offer.DropID);
        line.Glow.Active = line.Dot.ActiveValue = offer.IsGift;
        line.Take.Clicked.Set(offer.Take);
        line.Go.Clicked.Set(offer.Take);
        line.Go.Active = offer.IsGift || offer.Errand != null;
        line.Go.Caption.Key = offer.Errand ?? "按钮 领取";
        line.Take.Active = !line.Go.Active;
        foreach (var card in line.Goods.Cards)
        {
            card.Root.IsClaimed = offer.Unavailable is Offer.Claimed or Offer.SoldOut;
        }

        if (offer.Unavailable != null)
        {
            line.Take.ShowUnavailable(offer.Unavailable);
        }
        else if (offer.Product != "")
        {
            line.Take.ShowProduct(offer.Product);
        }
        else if (offer.Price > 0)
        {
            line.Take.ShowCost(offer.Currency, offer.Price);
        }
    }
}
