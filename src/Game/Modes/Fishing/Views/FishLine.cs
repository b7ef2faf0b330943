namespace Game.Modes.Fishing;

/// <summary>A row for a fish, or for a free place in the aquarium, with one action.</summary>
public sealed class FishLine : Image
{
    private FishLineComponents Parts => field ??= FishLineComponents.Bind(this);

    public void Show(CaughtFish? fish, string actionKey = "", Action? action = null)
    {
        Parts.Card.Active = Parts.Kind.Active = fish != null;
        Parts.Title.Text = fish?.Name ?? Localization.Format("鱼获展示界面文字key08");
        Parts.Title.Color = Theme.ColorOf(fish is { IsKing: true } ? "king" : "ink");
        Parts.Bonuses.Show(fish?.Item.Attributes ?? [], (bonus, attribute) =>
        {
            bonus.Icon.Show(AttributeMsgTableData.GetIconName(attribute.Mark.affectedAttributeID) ?? "");
            bonus.Caption.Text = fish!.Value.Describe(attribute);
        });
        (Parts.Act.Active, Parts.Act.Key) = (action != null, action != null ? actionKey : null);
        Parts.Act.Clicked.Set(() => action?.Invoke());
        if (fish is { } shown)
        {
            Parts.Card.Show(shown.Look);
            Parts.Kind.Show(FishGroupRow.Of(shown.Item.Group).FishGroupIcon);
        }
    }

    /// <summary>A place of the aquarium with the button that fills it.</summary>
    public void ShowPlace(RTSFishData? resident, Action? fill) =>
        Show(resident?.Read(), resident == null ? "鱼获展示界面文字key07" : "鱼获展示界面文字key09", fill);
}
