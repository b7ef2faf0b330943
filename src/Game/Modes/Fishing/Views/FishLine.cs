namespace Game.Modes.Fishing;

/// <summary>A row for a fish, or for a free place in the aquarium, with one action.</summary>
public sealed class FishLine : Image
{
    private FishLineComponents Parts => field ??= FishLineComponents.Bind(this);

    public void Show(CaughtFish? fish, string actionKey = "", Action? action = null)
    {
        Parts.Card.Active = fish != null;
        Parts.Title.Text = fish?.Name ?? Localization.Format("鱼获展示界面文字key08");
        Parts.Bonuses.Text = fish?.DescribeBonuses() ?? "";
        Parts.Bonuses.Active = fish != null;
        (Parts.Act.Active, Parts.Act.Key) = (action != null, action != null ? actionKey : null);
        Parts.Act.Clicked.Set(() => action?.Invoke());
        if (fish is { } shown)
        {
            Parts.Card.Show(shown.Look);
        }
    }

    /// <summary>A place of the aquarium with the button that fills it.</summary>
    public void ShowPlace(RTSFishData? resident, Action? fill) =>
        Show(resident?.Read(), resident == null ? "鱼获展示界面文字key07" : "鱼获展示界面文字key09", fill);
}
