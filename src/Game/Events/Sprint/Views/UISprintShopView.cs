/*
 * Shows the shelves whose ShowCondition the player's farthest main level has reached, and sells
 * from them through SprintShopProxy. Refresh fills the cards anew on opening, after a sale, on
 * MSG_PASS_LEVEL_UP and on a change of language, so a ladder's next ware appears right after a
 * purchase.
 */
namespace Game.Events.Sprint;

/// <summary>The shop where sprint shoes are spent: one card for each shelf.</summary>
public sealed class UISprintShopView : UIBaseView<UISprintShopComponents>
{
    private static SprintShopProxy Shop => SprintShopProxy.GetInstance();

    protected override void OnOpenFunction()
    {
        Refresh();
        Ui.List.GotoItem(0, hasAni: false);
        Ui.List.Cascade();
        MSG_PASS_LEVEL_UP.Listen(OpenScope, Refresh);
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh() => Ui.List.Show<UISprintShopComponents.Card, SprintShelvesInfo>(
        [.. SprintShopProxy.ShopList.Where(shelf => LevelHelper.GetInstance().MaxEpisodeIDOfMainType >= shelf.ShowCondition)], Fill);

    private void Fill(UISprintShopComponents.Card card, SprintShelvesInfo shelf)
    {
        var slot = shelf.ShelvesNum;
        // Relies on SprintShopProxy.Init having set an offer for the shelf.
        var ware = Rows<SprintWareInfo>.Get(Shop.Data.RandomWareIds[slot]);
        var goods = DropSystem.GetInstance().GetPossibleDrop(ware.WareItemID).Items[0];
        // With [11, 12, 13] and 11 bought, 2 are left; only a ladder shows the number.
        var left = shelf.WareIDs.Count(id => !Shop.Data.WareIds.Contains(id));
        card.Root.Name = $"Shelf{slot}";
        card.Goods.Show(goods);
        card.Title.Text = UICommonTools.GetItemName(goods);
        card.Stock.Text = shelf.Type == SprintShelvesInfo.Ladder ? $"{Localization.Format("冲刺本地化key21")} {left}" : "";
        card.SoldOut.Active = card.Goods.IsClaimed = Shop.IsSoldOut(slot);
        card.Buy.Active = !card.SoldOut.Active;
        card.Buy.Show(ware.PaymentType, ware.Price);
        card.Buy.Clicked.Set(() =>
        {
            // CanBuy looks only at the price; BuyWare also refuses a sold-out shelf, and a refusal
            // leaves the cards as they are.
            if (Shop.CanBuy(ware.ID) && Shop.BuyWare(slot, ware.ID))
            {
                Refresh();
            }
        });
    }
}
