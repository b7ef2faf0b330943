namespace Game.Events.Sheep;

/// <summary>The question before the player leaves a heap.</summary>
public abstract class SheepExitView : UIBaseView<SheepExitComponents>
{
    protected override void OnLoadedFunction()
    {
        Ui.Continue.Clicked.Add(CloseSelf);
        Ui.Exit.Clicked.Add(() =>
        {
            CloseSelf();
            Exit();
        });
    }

    protected abstract void Exit();
}
