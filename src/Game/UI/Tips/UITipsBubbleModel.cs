namespace Game.UI;

/// <summary>A bubble beside a point of the canvas. Icon and title may be empty, and the keys may be finished texts.</summary>
public sealed class UITipsBubbleModel(string icon, string titleKey, string? descKey, Vector2 point) : UIModel
{
    public string IconName { get; } = icon;

    /// <summary>A figure in place of the icon.</summary>
    public string FigureName { get; init; } = "";

    public string TitleKey { get; } = titleKey;
    public string? DescKey { get; } = descKey;
    public Vector2 PositionOnScreen { get; } = point;
}
