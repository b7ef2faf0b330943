namespace Game.Modes.Fishing;

/// <summary>A catch on show: its picture before rays, its name, kind and length, and a word about it.</summary>
public sealed class FishPortrait : Column
{
    private FishPortraitComponents Parts => field ??= FishPortraitComponents.Bind(this);

    public void Show(CaughtFish fish, string bonuses)
    {
        Parts.Picture.Show(fish.Item.UIIcon);
        Parts.Picture.PopIn(from: 0.3f);
        Parts.Crown.Active = fish.IsKing;
        Parts.Rays.Color = Theme.ColorOf(fish.IsKing ? "chosen" : $"{ItemCard.QualityName(fish.Item.Quality)}-light");
        Parts.Title.Text = fish.Name;
        Parts.Title.Color = fish.IsKing ? Theme.ColorOf("text-gold") : Parts.Rays.Color;
        Parts.Kind.Text = $"{FishGroupRow.NameOf(fish.Item.Group)}  {fish.LengthText}".Trim();
        Parts.Story.Key = fish.Item.Describe;
        UIHelper.SetText(Parts.Bonuses, bonuses);
    }
}
