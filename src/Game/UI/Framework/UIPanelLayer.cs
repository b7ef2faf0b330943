namespace Game.UI;

/// <summary>The layers of the screen from back to front; <see cref="Max"/> stands for none.</summary>
public enum UIPanelLayer
{
    Main,
    Normal,
    PopUp,
    TopTip,
    Debug,
    Max,
}
