namespace Game.Meta;

/// <summary>A scrolling list of rewards and packages.</summary>
public sealed class OfferList : Widget
{
    private OfferListComponents Parts => field ??= OfferListComponents.Bind(this);

    public void Show(IEnumerable<Offer> offers) =>
        Parts.Scroll.Show<OfferListComponents.Line, Offer>([.. offers], static (line, offer) => line.Root.Show(offer));

    /// <summary>Returns to the top and lets the rows drop in.</summary>
    public void Present()
    {
        Parts.Scroll.GotoItem(0, hasAni: false);
        Parts.Scroll.Cascade();
    }
}
