/*
 * Draws one belonging in a cell, or the empty place when there is none or its look is blank.
 * Show() keeps the thing and switches the parts on or off; a click on the card later reads the
 * kept thing to choose which tips to open.
 */
namespace Game.Home;

/// <summary>A cell of another player's info: a thing with its level and stars, or an empty place.</summary>
public sealed class UIPlayerInfoItemView : Widget
{
    private PlayerBelonging? _thing;

    public bool IsCommon => Parts.Card.Active;

    private UIPlayerInfoItemComponents Parts => field ??= UIPlayerInfoItemComponents.Bind(this);

    protected override void OnBuilt() => Parts.Card.Clicked.Add(ShowTips);

    /// <summary>What our tables do not know is shown as an empty place.</summary>
    public void Show(PlayerBelonging? thing)
    {
        _thing = thing;
        // The pattern is false for null as well as for a blank look, which is why the code below
        // may use thing without a further null check.
        var isKnown = thing is { Look.IsBlank: false };
        Parts.Card.Active = isKnown;
        Parts.Empty.Active = !isKnown;
        Parts.Stars.Active = isKnown && thing!.Stars > 0;
        Parts.Plate.Active = isKnown && thing!.IsNamed;
        if (isKnown)
        {
            // The level takes the place of the look's count on a copy, so the belonging's own look
            // stays unchanged; at level 0 the look is shown as it is.
            Parts.Card.Show(thing!.Level > 0 ? thing.Look with { Count = UIHelper.FormatLevel(thing.Level) } : thing.Look);
            Parts.StarCount.Text = $"{thing.Stars}";
            Parts.Title.Text = thing.Look.Name;
            if (PropTableDatas.GetInstance().GetQualityTableData(thing.Look.Quality) is { } quality)
            {
                Parts.Plate.Color = Color.Parse(quality.textColor);
            }
        }
    }

    private void ShowTips()
    {
        // A real item gets the common item tips; anything else needs at least a name for a bubble,
        // or the click does nothing.
        if (_thing?.Item is { } item)
        {
            UICommonTools.ClickDropItem(item, Position);
        }
        else if (_thing is { Look: { Name.Length: > 0 } look })
        {
            UIManager.GetInstance().Open<UITipsBubbleView>(
                new UITipsBubbleModel(look.Icon, look.Name, descKey: "", Position) { FigureName = look.Figure });
        }
    }
}
