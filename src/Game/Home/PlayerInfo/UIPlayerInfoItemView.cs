namespace Game.Home;

/// <summary>A cell of another player's info: a thing with its level and stars, or an empty place.</summary>
public sealed class UIPlayerInfoItemView : Widget
{
    public bool IsCommon => Parts.Card.Active;

    private UIPlayerInfoItemComponents Parts => field ??= UIPlayerInfoItemComponents.Bind(this);

    /// <summary>What our tables do not know is shown as an empty place.</summary>
    public void Show(PlayerBelonging? thing)
    {
        var isKnown = thing is { Look.IsBlank: false };
        Parts.Card.Active = isKnown;
        Parts.Empty.Active = !isKnown;
        Parts.Stars.Active = isKnown && thing!.Stars > 0;
        if (isKnown)
        {
            Parts.Card.Show(thing!.Level > 0 ? thing.Look with { Count = UIHelper.FormatLevel(thing.Level) } : thing.Look);
            Parts.StarCount.Text = $"{thing.Stars}";
        }
    }
}
