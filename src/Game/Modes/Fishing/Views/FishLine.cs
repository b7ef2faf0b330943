namespace Game.Modes.Fishing;

/// <summary>A row for a fish, or for a free place in the aquarium, with one action.</summary>
public sealed class FishLine : Image
{
    // Gold would be lost on the paper.
    private const float KingOutline = 4;

    /// <summary>What a free place says.</summary>
    public string FreePlaceKey { get; set; } = "鱼获展示界面文字key08";

    private FishLineComponents Parts => field ??= FishLineComponents.Bind(this);

    public void Show(CaughtFish? fish, string actionKey = "", Action? action = null)
    {
        Parts.Card.Active = Parts.Kind.Active = fish != null;
        Parts.Title.Text = Localization.Format(FreePlaceKey);
        (Parts.Title.Color, Parts.Title.BottomColor) = (Theme.ColorOf("ink"), null);
        Parts.Values.Active = fish?.Item.Attributes.Count > 0;
        Parts.Bonuses.Show(fish?.Item.Attributes ?? [], (bonus, attribute) =>
        {
            bonus.Icon.Show(AttributeMsgTableData.GetIconName(attribute.Mark.affectedAttributeID) ?? "");
            FishingConstant.SetAttribute(bonus.Caption, fish!.Value, attribute);
        });
        (Parts.Act.Active, Parts.Act.Key) = (action != null, action != null ? actionKey : null);
        Parts.Act.Clicked.Set(() => action?.Invoke());
        if (fish is { } shown)
        {
            FishingConstant.SetFishName(Parts.Title, shown, Theme.ColorOf("ink"));
            Parts.Title.Outline = shown.IsKing ? KingOutline : 0;
            Parts.Card.Show(shown.Look);
            Parts.Card.Count.Text = $"{shown.Length:F2}cm";
            Parts.Kind.Show(FishGroupRow.Of(shown.Item.Group).FishGroupIcon);
        }
    }

    /// <summary>A place of the aquarium with the button that fills it.</summary>
    public void ShowPlace(RTSFishData? resident, Action? fill) =>
        Show(resident?.Read(), resident == null ? "鱼获展示界面文字key07" : "鱼获展示界面文字key09", fill);
}
