namespace Game.Modes.Fishing;

/// <summary>A fish of the larder, which can go on a plate or into a place of the aquarium.</summary>
public sealed class UIFishRestaurantFishDetailView : UIBaseView<UIFishRestaurantFishDetailComponents, UIFishRestaurantFishDetailModel>
{
    public override UIModel CreateSample()
    {
        var item = Rows<FishingItemTableData>.All[0];
        return new UIFishRestaurantFishDetailModel(RTSFishData.Of(new CaughtFish(item.ID, item.Longest)), null);
    }

    protected override void OnLoadedFunction() => Ui.Plate.Clicked.Add(() =>
    {
        Model.OnFeedCallback?.Invoke(Model.Fish);
        CloseSelf();
    });

    protected override void RefreshLocalizationFunction()
    {
        var fish = Model.Fish.Read();
        Ui.Portrait.Show(fish, fish.DescribeBonuses());
        Ui.Places.Show(FishbowlProxy.GetInstance().Places(fish.Item.Group), (row, resident) => row.Root.ShowPlace(resident, () =>
        {
            FishbowlSystem.Current.AddFromStore(Model.Fish, resident);
            CloseSelf();
        }));
        Ui.List.Height = Math.Min(Ui.Places.Count, 2.6f) * 148;
    }
}
