namespace Game.UI;

/// <summary>Whether a view opens at once or waits its turn in the pop-up queue.</summary>
public enum UIPanelOpenType
{
    Normal,
    PopupQueue,
}
