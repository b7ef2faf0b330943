/*
 * Names a view's states, of which PanelIsOpen accepts Open alone.
 */
namespace Game.UI;

public enum UIPanelState
{
    None,
    Open,
    Close,
    Hide,
    Destroyed,
}
