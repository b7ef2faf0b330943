namespace Game.UI;

/// <summary>The arguments of one opening of a view.</summary>
public class UIModel
{
    public enum EnterQueueState
    {
        None,
        InQueue,
        OutOfQueue,
    }

    public EnterQueueState enterQueueState { get; set; }

    /// <summary>Opens at once even if the view normally waits in the pop-up queue.</summary>
    public bool ignorePopupQueue { get; set; }

    /// <summary>Drops this request when one for the same view is waiting already.</summary>
    public bool onlyInPopupQueue { get; set; }

    /// <summary>The busy screens that must not hold this pop-up back.</summary>
    public IReadOnlyList<string> ignoreBlockViews { get; set; } = [];

    /// <summary>The layer for this opening, when it is not the view's own.</summary>
    public UIPanelLayer customLayer_runtime { get; set; } = UIPanelLayer.Max;

    /// <summary>Leads back to where the view was opened from, when the player closes it; a jump to elsewhere leaves it out.</summary>
    public Action? WayBack { get; init; }

    /// <summary>Called when the request is refused or leaves a queue unshown, so that nothing owed to the player is lost with it.</summary>
    public virtual void OnDropped()
    {
    }
}
