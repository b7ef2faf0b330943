namespace Game.Meta;

/// <summary>The tab to show, whether to scroll it to its end, and the kind of summon that the guide's hand points at.</summary>
public sealed class UIShopModel(int guideClickPropType, int tab, bool bottom) : UIModel
{
    public int GuideClick_PropType { get; set; } = guideClickPropType;

    public int Index_ToggleOn { get; } = tab;

    public bool bottom { get; } = bottom;
}
