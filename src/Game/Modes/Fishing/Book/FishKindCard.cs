namespace Game.Modes.Fishing;

/// <summary>A kind of catch: its picture, or its shadow while the player has never caught it.</summary>
public sealed class FishKindCard : Button
{
    private FishKindCardComponents Parts => field ??= FishKindCardComponents.Bind(this);

    public void Show(FishingItemTableData item)
    {
        this.Show($"ui-item-{ItemCard.QualityName(item.Quality)}");
        Parts.Picture.Show(item.UIIcon);
        Parts.Picture.Color = FishingIllustrationProxy.GetInstance().HasItem(item.ID) ? Color.White : Color.Black.WithAlpha(140 / 255f);
        Parts.Title.Key = item.Name;
    }
}
