namespace Game.Rewards;

/// <summary>The picture of a prop in the frame of its quality.</summary>
public sealed class PropIcon : Image
{
    private const string PlainFrame = "ui-item-common";

    private PropIconComponents Parts => field ??= PropIconComponents.Bind(this);

    /// <summary>Shows the picture as a dark shape, for something the player does not have.</summary>
    public bool IsShadow
    {
        set => Parts.Picture.Color = Theme.ColorOf(value ? "locked" : "white");
    }

    public void Show(PropTableData? prop) => Show(prop?.qualityTableData.frameName ?? PlainFrame, prop?.iconName);

    public void ShowEmptySlot(string icon) => Show(PlainFrame, icon);

    private void Show(string frame, string? icon)
    {
        Show(frame);
        Parts.Picture.Show(icon);
    }
}
