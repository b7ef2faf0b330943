namespace Game.Events.Sheep;

/// <summary>Asks before the player leaves a heap, which stays as it is.</summary>
public sealed class UIPurchaseEventSheepExitView : UIBaseView<UIPurchaseEventSheepExitComponents>
{
    protected override void OnLoadedFunction()
    {
        Ui.Continue.Clicked.Add(CloseSelf);
        Ui.Exit.Clicked.Add(() =>
        {
            CloseSelf();
            SheepSystem.GetInstance().Report(BIEventHelper.TreadResult.Left);
            SheepSystem.GetInstance().Entrance.ShowMap(isAfterWin: false);
        });
    }
}
