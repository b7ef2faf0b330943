namespace Game.Rewards;

/// <summary>The contents of a bag, beside a point of the canvas.</summary>
public sealed class UIMultiItemTipsModel(string? nameKey, IReadOnlyList<DropResultItem> items, Vector2 point) : UIModel
{
    public string? nameKey { get; } = nameKey;
    public IReadOnlyList<DropResultItem> itemDatas { get; } = items;
    public Vector2 PositionOnScreen { get; } = point;
}
