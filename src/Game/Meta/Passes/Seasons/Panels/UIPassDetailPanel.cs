/*
 * Lays out a card for each product that the running season still sells to this player. OffersOf
 * picks the products by what is owned, RefreshLocalizationFunction sizes panel and cards to them,
 * and ShowOffer fills a card. A click closes the panel and leaves the purchase to the pass.
 * Without a running season nothing is redrawn.
 */
namespace Game.Meta;

/// <summary>What a season sells to this player, side by side, with all that comes with it.</summary>
public sealed class UIPassDetailPanel : UIBaseView<UIPassDetailPanelComponents, UIPassDetailModel>
{
    private const float Width = 1040;
    private const float WidthOfOne = 620;
    private const float Height = 960;
    private const float HeightWithoutToy = 830;

    /// <summary>Gold while it is not owned, and everything, which costs less for who has gold.</summary>
    public static IEnumerable<SeasonOffer> OffersOf(PassBundle season) =>
        season.OwnsAll ? [] : season.PassInfo.Offers.Where(offer => season.IsVip == (offer.Type == VipEnum.vip2_1));

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.SeasonPass);
        return new UIPassDetailModel(LatestPassSystem.GetInstance());
    }

    protected override void RefreshLocalizationFunction()
    {
        if (Model.Pass.CurPassBundle is { } season)
        {
            // Without gold these are the offers other than vip2_1, with gold only vip2_1, and with
            // all tracks none.
            var offers = OffersOf(season).ToList();
            // The cards share one height, so a single offer with a toy makes them all taller.
            var height = offers.Exists(offer => offer.Toy != null) ? Height : HeightWithoutToy;
            Ui.Offers.Show(offers, (card, offer) =>
            {
                card.Root.Height = height;
                ShowOffer(card, offer);
            });
            Ui.Panel.Width = Ui.Offers.Count == 1 ? WidthOfOne : Width;
        }
    }

    private void ShowOffer(UIPassDetailPanelComponents.Offer card, SeasonOffer offer)
    {
        // Both vip2 and the upgrade vip2_1 count as everything.
        var isAll = offer.Type != VipEnum.vip1;
        card.Root.Name = $"{offer.Type}";
        card.Paper.Color = Theme.ColorOf(isAll ? "epic" : "legendary");
        card.Title.Key = offer.TitleKey;
        // The null-forgiving access rests on the caller's check that a season runs.
        var heroPrize = Model.Pass.CurPassBundle!.PassInfo.HeroPrize;
        card.Perks.Show(offer.PerkKeys, (perk, key) => perk.Text.Format(key, heroPrize.Num));
        // The hero fills the card only when the offer has neither a bonus drop nor a toy to show.
        card.Hero.Active = offer is { DropID: 0, Toy: null };
        card.Hero.ShowRole(Model.Pass.GetPassRole());
        card.Bonus.Active = offer.DropID > 0;
        if (card.Bonus.Active)
        {
            card.Goods.ShowDrop(offer.DropID);
        }

        card.ToyRow.Active = offer.Toy != null;
        if (offer.Toy is { } toy)
        {
            toy.ShowOn(card.Toy);
            card.Toy.Clicked.Set(() => UITipsHelper.DisplayTips(UITipsType.Toy, toy.Param1[0], toy.Param2[0]));
            card.ToyName.Format("专属玩具", card.Toy.Look.Name);
        }

        card.Buy.ShowProduct(offer.Product);
        card.Buy.Clicked.Set(() =>
        {
            CloseSelf();
            Model.Pass.OnGetVip(offer.Type);
        });
    }
}
