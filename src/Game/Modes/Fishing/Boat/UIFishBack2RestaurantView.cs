namespace Game.Modes.Fishing;

/// <summary>Asks whether to sail home.</summary>
public sealed class UIFishBack2RestaurantView : UIBaseView<UIFishBack2RestaurantComponents>
{
    protected override void OnLoadedFunction() => Ui.Sail.Clicked.Add(() =>
    {
        CloseSelf();
        FishProxy.GetInstance().GoHome();
    });

    protected override void OnOpenFunction()
    {
        // With a full hold there is nothing else to do.
        Ui.Panel.Closable = ClosesOnBackdrop = !FishProxy.GetInstance().BoatMax;
        Ui.Boat.Show(TackleEntity.Of(TackleType.Boat).Table.Icon);
        Ui.Load.Text = $"{FishProxy.GetInstance().Data.BoatList.Count()}/{FishProxy.GetBoatLimitCount()}";
    }
}
