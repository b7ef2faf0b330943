namespace Game.Events.PurchaseEvents;

/// <summary>The meadow that the event's games are played on, seen from above.</summary>
public sealed class EventMeadow : Widget
{
    /// <summary>Covers it with snow.</summary>
    public bool IsSnowy
    {
        set
        {
            Parts.Grass.Color = Theme.ColorOf(value ? "snow" : "meadow");
            Parts.Grass.BottomColor = Theme.ColorOf(value ? "snow-shade" : "meadow-shade");
            Parts.Flowers.Show(value ? "event-meadow-snow" : "event-meadow");
        }
    }

    private EventMeadowComponents Parts => field ??= EventMeadowComponents.Bind(this);

    protected override void OnBuilt() => IsSnowy = false;
}
