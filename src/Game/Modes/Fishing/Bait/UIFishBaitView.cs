/*
 * Groups the bait table by pond and shows in each section the baits the player has; a click on a
 * card opens the tips with the switch button. While the view is open, a bait switch or a shop
 * purchase redraws the whole list.
 */
namespace Game.Modes.Fishing;

/// <summary>The bait in stock, by pond.</summary>
public sealed class UIFishBaitView : UIBaseView<UIFishBaitComponents>
{
    private static FishBaitProxy Bait => FishBaitProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Shop.Clicked.Add(() => UIManager.GetInstance().Open<UIFishShopView>());

    protected override void OnOpenFunction()
    {
        // Takes back the mark of a new kind of bait, so HasOtherFishBait is false until the next
        // one arrives.
        Bait.Data.OpenFishBaitView = true;
        MSG_FISH_BAIT_SEITCH.Listen(OpenScope, _ => RefreshLocalizationFunction());
        MSG_SHOP_BOUGHT_GOODS.Listen(OpenScope, (_, _, _) => RefreshLocalizationFunction());
    }

    protected override void RefreshLocalizationFunction() =>
        Ui.Sections.Show([.. Rows<FishBaitTableData>.All.GroupBy(bait => bait.Ground)], (section, baits) =>
        {
            var pond = DataCenter.FishingLevelsConfigData.Data.GetValueOrDefault(baits.Key);
            // Baits whose Ground is no pond come under the title for basic baits and keep the boat
            // picture.
            section.Title.Text = pond?.Name ?? Localization.Format("基础鱼饵");
            section.Isle.Show("tackle-boat-1");
            if (pond != null)
            {
                section.Isle.ShowIsle(pond);
            }

            // At home no section is marked, whatever the current pond is. On the way the mark
            // already shows, since arrival is not asked for.
            section.Here.Active = !FishProxy.GetInstance().InHome && baits.Key == FishPondProxy.GetInstance().CurrentFishPondID;
            section.None.Active = !baits.Any(Bait.Has);
            section.Cards.Show([.. baits.Where(Bait.Has)], (card, bait) =>
            {
                card.Root.Show(bait.Look);
                card.Root.IsChosen = bait == Bait.Current;
                card.Root.Clicked.Set(() => UIManager.GetInstance().Open<UIFishBaitTipsView>(new UIFishBaitTipsModel(bait, true)));
            });
        });
}
