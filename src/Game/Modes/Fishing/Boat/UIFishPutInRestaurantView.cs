/*
 * Lists the fish in the hold, kings first. Closing by the button or by Dismiss unloads them into
 * the restaurant.
 */
namespace Game.Modes.Fishing;

/// <summary>Shows the haul, which goes into the larder however the list is closed.</summary>
public sealed class UIFishPutInRestaurantView : UIBaseView<UIFishPutInRestaurantComponents>
{
    public override UIModel? CreateSample()
    {
        var items = Rows<FishingItemTableData>.All;
        FishProxy.GetInstance().AddFish(new CaughtFish(items[0].ID, items[0].Shortest));
        FishProxy.GetInstance().AddFish(new CaughtFish(items[4].ID, items[4].Longest, FishingConstant.FISHING_FISH_TAG_KING));
        return null;
    }

    /// <summary>
    /// The haul is stored before ShowLarder is called, so that the larder is shown with it.
    /// </summary>
    public override void Dismiss()
    {
        FishProxy.GetInstance().AddFishes2RestaurantStore();
        UIManager.GetInstance().GetPanelView<UIFishRestaurantView>().ShowLarder();
        CloseSelf();
    }

    protected override void OnLoadedFunction() => Ui.Unload.Clicked.Add(Dismiss);

    protected override void RefreshLocalizationFunction()
    {
        // The sort is stable, so within kings and within the others the order of the hold remains.
        Ui.Lines.Show([.. FishProxy.GetInstance().Hold.OrderByDescending(fish => fish.IsKing)], (line, fish) => line.Root.Show(fish));
        // Room for 1 to 6.5 lines of 148: an empty list gets 148, three fish 444, and seven or
        // more 962.
        Ui.List.Height = Math.Clamp(Ui.Lines.Count, 1, 6.5f) * 148;
        Ui.Lines.Parent.Cascade();
    }
}
