namespace Game.Modes.Fishing;

/// <summary>The places of the aquarium by kind of fish. A tap on one lists the fish of the larder that could take it.</summary>
public sealed class UIFishbowlDetailView : UIBaseView<UIFishbowlDetailComponents>
{
    private static FishbowlProxy Tank => FishbowlProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Cancel.Clicked.Add(RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        (Ui.Home.Active, Ui.Choice.Active) = (true, false);
        Ui.Groups.Show(FishingConstant.FishingBagGroups, (section, group) =>
        {
            section.Title.Text = $"{FishGroupRow.NameOf(group)}  {Tank.GetFishByType(group).Count}/{Tank.Level.StorageCapicity(group)}";
            section.Places.Show(Tank.Places(group), (row, resident) => row.Root.ShowPlace(resident, () => Choose(group, resident)));
        });
    }

    private void Choose(FishingGroup group, RTSFishData? resident)
    {
        var candidates = FishRestaurantProxy.GetInstance().GetFishDataList(group)
            .OrderByDescending(fish => fish.Read().Item.Attributes.Take(1).Sum(fish.Read().ValueOf)).ToList();
        if (candidates.Count == 0)
        {
            UICommonTools.ShowTips("水族馆没有鱼");
            return;
        }

        (Ui.Home.Active, Ui.Choice.Active) = (false, true);
        Ui.Resident.Show(resident?.Read());
        Ui.Candidates.Show(candidates, (UIFishbowlDetailComponents.Candidate row, RTSFishData fish) =>
            row.Line.Show(fish.Read(), "鱼获展示界面文字key07", () =>
            {
                FishbowlSystem.Current.AddFromStore(fish, resident);
                RefreshLocalizationFunction();
            }));
    }
}
