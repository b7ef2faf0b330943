namespace Game.Events.Sheep;

/// <summary>What the three props do.</summary>
public sealed class UISheepPropsHelperView : UIBaseView<UISheepPropsHelperComponents>
{
    protected override long CurrentRun => SheepSystem.SharedRun;
}
