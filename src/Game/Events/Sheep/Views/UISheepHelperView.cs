namespace Game.Events.Sheep;

/// <summary>The rules of the tile-matching game.</summary>
public sealed class UISheepHelperView : UIBaseView<UISheepHelperComponents>
{
    protected override long CurrentRun => SheepSystem.SharedRun;
}
