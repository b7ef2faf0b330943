namespace Game.UI;

public sealed partial class UIManager
{
    /// <summary>Whether the player is at one of the fair's own screens, which a lost fight must not cover.</summary>
    public bool IsAtACTIVITY_THEMEMainViewScene() => Array.Exists(UIManagerExtension.ACTIVITY_THEMEOtherViewsNameList, PanelIsOpen);
}
