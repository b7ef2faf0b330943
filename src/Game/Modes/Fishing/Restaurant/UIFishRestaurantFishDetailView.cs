/*
 * Shows one larder fish and offers two ways on: handing it to the model's callback, or opening the
 * aquarium view with it. Either button then closes this view; the larder itself is not changed
 * here.
 */
namespace Game.Modes.Fishing;

/// <summary>A fish of the larder, which can go on a plate or into the aquarium.</summary>
public sealed class UIFishRestaurantFishDetailView : UIBaseView<UIFishRestaurantFishDetailComponents, UIFishRestaurantFishDetailModel>
{
    public override UIModel CreateSample()
    {
        var item = Longest.Of(Rows<FishingItemTableData>.All.Where(item => item.IsFish), item => item.Describe);
        // The sample has no callback, so its plate button would only close the view.
        return new UIFishRestaurantFishDetailModel(RTSFishData.Of(new CaughtFish(item.ID, item.Longest)), null);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Plate.Clicked.Add(() =>
        {
            Model.OnFeedCallback?.Invoke(Model.Fish);
            CloseSelf();
        });
        Ui.Aquarium.Clicked.Add(() =>
        {
            UIManager.GetInstance().Open<UIFishbowlDetailView>(new UIFishbowlModel(Model.Fish));
            CloseSelf();
        });
    }

    protected override void RefreshLocalizationFunction() => Ui.Portrait.Show(Model.Fish.Read());
}
