namespace Game.Growth;

/// <summary>A toy to look at; with an action it can also be chosen.</summary>
public sealed class UICommonToyTipsModel(RTSToyItemData toy, Action? onSelect = null) : UIModel
{
    public RTSToyItemData Toy { get; } = toy;

    public Action? OnSelect { get; } = onSelect;
}
