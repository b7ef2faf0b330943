namespace Game.Meta;

/// <summary>The gala pass, whose gold track is also sold with a bonus.</summary>
public sealed class UIGalaPassView : SeasonPassView
{
    protected override Season? Running => Rules.Current;

    protected override string DescriptionKey => "pass_gala_desc";

    private static GalaPassSystem Rules => GalaPassSystem.GetInstance();

    public override UIModel? CreateSample()
    {
        if (Running == null)
        {
            Rules.Start(TimeHelper.GetTimeStamp_Zero() - (Rows<GalaPassInfo>.All[0].Start * TimeHelper.SecondsPerDay));
        }

        return null;
    }

    protected override (string Product, string PerksKey) OfferOf(int track) => (Rules.Info!.AppleShopId, "pass_perks_gala");

    protected override void Deliver(string product) => Rules.OnGetVipSuccess(product);

    protected override void ShowExtraOffer(PriceButton button, Label caption)
    {
        var product = Rules.Info!.AppleShopId_plus;
        button.Active = caption.Active = !Running!.Data.isVip1;
        caption.Key = "pass_gala_plus";
        button.ShowProduct(product);
        button.Clicked.Set(() => Offer(product, "pass_perks_gala_plus"));
    }
}
