namespace Game.Modes.Fishing;

/// <summary>Shows the haul, which goes into the larder however the list is closed.</summary>
public sealed class UIFishPutInRestaurantView : UIBaseView<UIFishPutInRestaurantComponents>
{
    public override void Dismiss()
    {
        FishProxy.GetInstance().AddFishes2RestaurantStore();
        UIManager.GetInstance().GetPanelView<UIFishRestaurantView>().ShowLarder();
        CloseSelf();
    }

    protected override void OnLoadedFunction() => Ui.Unload.Clicked.Add(Dismiss);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Lines.Show([.. FishProxy.GetInstance().Hold.OrderByDescending(fish => fish.IsKing)], (line, fish) => line.Root.Show(fish));
        Ui.List.Height = Math.Clamp(Ui.Lines.Count, 1, 6.5f) * 148;
        Ui.Lines.Parent.Cascade();
    }
}
