/*
 * Fills the portrait for one caught fish. The overload with a bonus text draws everything and
 * empties the bonus rows; the other one calls it first and then fills those rows, so that order
 * must stay.
 */
namespace Game.Modes.Fishing;

/// <summary>A catch on show: its picture before rays, its name, kind and length, and a word about it.</summary>
public sealed class FishPortrait : Column
{
    private FishPortraitComponents Parts => field ??= FishPortraitComponents.Bind(this);

    /// <summary>With a line for each of its bonuses.</summary>
    public void Show(CaughtFish fish)
    {
        Show(fish, fish.Item.Attributes.Count > 0 ? "" : Localization.Format("鱼获展示界面文字key12"));
        Parts.Values.Show(fish.Item.Attributes, (value, attribute) =>
        {
            value.Icon.Show(AttributeMsgTableData.GetIconName(attribute.Mark.affectedAttributeID) ?? "");
            FishingConstant.SetAttribute(value.Caption, fish, attribute);
        });
    }

    public void Show(CaughtFish fish, string bonuses)
    {
        // Picture and figure exclude each other: a fish with a UISpine gets an empty picture, and
        // one without it shows its UIIcon.
        Parts.Picture.Show(fish.Item.UISpine == "" ? fish.Item.UIIcon : "");
        Parts.Figure.Figure = fish.Item.UISpine;
        Parts.Stage.PopIn(from: 0.3f);
        Parts.Values.Count = 0;
        Parts.Crown.Active = fish.IsKing;
        Parts.Rays.Color = Theme.ColorOf(fish.IsKing ? "chosen" : $"{ItemCard.QualityName(fish.Item.Quality)}-light");
        FishingConstant.SetFishName(Parts.Title, fish, Parts.Rays.Color);
        Parts.Kind.Text = FishGroupRow.NameOf(fish.Item.Group);
        // A length of 0 leaves this text blank.
        UIHelper.SetText(Parts.Length, fish.Length > 0 ? Localization.Format("鱼获展示界面文字key02", fish.Length) : "");
        Parts.Story.Key = fish.Item.Describe;
        UIHelper.SetText(Parts.Bonuses, bonuses);
    }
}
