namespace Game.Events.Activities;

/// <summary>A page of the activity centre.</summary>
public abstract class UIActivityCenter_PanelBase : Widget
{
    public abstract string activityID { get; }

    public abstract string TitleKey { get; }

    public abstract string TextKey { get; }

    public abstract bool HasRedpoint { get; }

    public abstract void Refresh();

    /// <summary>The player has turned to this page.</summary>
    public virtual void OnChosen()
    {
    }
}
