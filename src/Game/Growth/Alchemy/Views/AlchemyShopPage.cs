/*
 * Lists the shop's wares and handles buying and redrawing. Refresh asks AlchemySystem for the list
 * without a redraw, so showing the page uses up nothing. Both redraw buttons change the stock
 * first and then call ShowNewWares, which refreshes and plays the cascade. A purchase raises
 * Granted, from which UIAlchemyView displays the reward.
 */
namespace Game.Growth;

/// <summary>The day's wares for elixir, and the two ways to draw new ones.</summary>
public sealed class AlchemyShopPage : Column
{
    public Signal<DropResultItem> Granted { get; } = new();

    private static AlchemySystem Alchemy => AlchemySystem.GetInstance();

    private AlchemyShopPageComponents Parts => field ??= AlchemyShopPageComponents.Bind(this);

    public void Refresh()
    {
        Parts.Wares.Show([.. Alchemy.RandomWare(refresh: false, ad: false).Index()], (card, ware) => ShowWare(card, ware.Index, ware.Item));
        Parts.Padlock.Active = !Alchemy.IsVip;
        // Without the VIP the button stays usable, because its click then opens the VIP view. It
        // rests once a VIP has used up the free redraws.
        Parts.Redraw.RestsFor(!Alchemy.IsVip || Alchemy.CanRefreshShop_VIP ? null : "rest_today");
        Parts.Redraw.Means(Alchemy.RefreshCount);
        Parts.RedrawsLeft.Text = $"{Alchemy._VipAddRefreshCount - Alchemy.RefreshCount}/{Alchemy._VipAddRefreshCount}";
        Parts.Video.Show(Alchemy.Ad_id2, Localization.Format("按钮刷新"));
    }

    public void ShowTime() => Parts.Time.Text = Alchemy.GetShopTime();

    protected override void OnBuilt()
    {
        Parts.Redraw.Clicked.Add(OnRefreshWare_VIP);
        Parts.Video.Clicked.Add(() => UIVideoPopupModel.Offer(Alchemy.Ad_id2, Localization.Format("广告二次确认key06"), () =>
        {
            Alchemy.RefreshWareByAds();
            ShowNewWares();
        }));
    }

    private void ShowWare(AlchemyShopPageComponents.Ware card, int index, AlchemyWareInfo ware)
    {
        var item = DropResultItem.OfID(ware.id, ware.nums);
        card.Root.Name = $"Ware{index}";
        card.Card.Show(item);
        card.Title.Text = card.Card.Look.Name;
        // The index must be the slot in the drawn list, since BuyCount is kept by slot and not by
        // ware.
        card.SoldOut.Active = card.Card.IsClaimed = Alchemy.IsSoldout(index);
        card.Buy.Active = !card.SoldOut.Active;
        card.Buy.Show(GameConstants.CURRENCY_TYPE_ALCHEMY, (long)ware.price);
        // Cards are filled anew on each Refresh, so the handler is Set here, where OnBuilt uses
        // Add, and captures the current ware.
        card.Buy.Clicked.Set(() =>
        {
            if (Alchemy.BuyWare(index, ware))
            {
                Granted.Raise(item);
                // Refreshes this page at once, so that the bought slot shows as sold out.
                Refresh();
            }
            else
            {
                UICommonTools.ShowTips("神秘药剂不足提示文字");
            }
        });
    }

    private void OnRefreshWare_VIP()
    {
        if (!Alchemy.IsVip)
        {
            UIManager.GetInstance().Open<UIAlchemyVipView>();
            return;
        }

        Alchemy.RandomWare(refresh: true, ad: false);
        ShowNewWares();
    }

    private void ShowNewWares()
    {
        Refresh();
        Parts.Wares.Parent.Cascade();
    }
}
