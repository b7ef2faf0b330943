namespace Game.Events.Fair;

/// <summary>The ground of the current theme, as the stage of a full screen.</summary>
public sealed class FairGround : Widget
{
    private FairGroundComponents Parts => field ??= FairGroundComponents.Bind(this);

    protected override void OnActiveInTreeChanged()
    {
        if (ActiveInTree)
        {
            Parts.Picture.Show(ActivityThemeSystem.Current.Row.battlePassBG);
        }
    }
}
