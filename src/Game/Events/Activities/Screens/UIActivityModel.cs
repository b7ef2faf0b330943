namespace Game.Events.Activities;

/// <summary>The activity that a screen shows.</summary>
public sealed class UIActivityModel(ActivityBundle bundle) : UIModel
{
    public ActivityBundle activityBundle { get; } = bundle;
}
