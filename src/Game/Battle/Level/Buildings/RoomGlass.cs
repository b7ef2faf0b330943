namespace Game.Battle;

/// <summary>A room's window: it cracks twice and is then knocked in. It is drawn over the whole pane of the house's drawing.</summary>
public sealed class RoomGlass
{
    private const string BurstEffect = "glass-burst";

    private readonly SpriteRenderer _cover;

    public RoomGlass(Node room, Rect pane)
    {
        Pane = pane;
        _cover = new Node("glass", room) { LocalPosition = pane.Center }.Add<SpriteRenderer>();
        _cover.Size = pane.Size * Visual.PixelsPerUnit;
    }

    /// <summary>From the best to the worst; a pane never gets better before a reset.</summary>
    public enum Look
    {
        Whole,
        Cracked,
        Splintered,
        Gone,
    }

    /// <summary>Where the window is, from the middle of its room.</summary>
    public Rect Pane { get; }

    public Look State { get; private set; }

    public void OnDamaged(float weight)
    {
        var stages = GameServer.GetInstance().Configuration.ElementStage;
        var look = weight > stages[0] ? Look.Whole : weight > stages[1] ? Look.Cracked : weight > stages[2] ? Look.Splintered : Look.Gone;
        if (look <= State)
        {
            return;
        }

        Show(look, look switch { Look.Cracked => "fx-pane-cracked", Look.Splintered => "fx-pane-splintered", _ => "fx-pane-gone" });
        if (look == Look.Gone)
        {
            EffectManager.GetInstance().AddToWorld(BurstEffect, _cover.Node.Position);
            Battlefield.PlaySound("house-glass", _cover.Node.Position);
        }
    }

    /// <summary>Opens the window for someone to lean out of.</summary>
    public void RemoveGlass() => Show(Look.Gone, State == Look.Gone ? _cover.Sprite?.Name : "fx-pane-open");

    public void ResetRoom() => Show(Look.Whole, null);

    private void Show(Look look, string? sprite) => (State, _cover.Sprite) = (look, Art.Get(sprite));
}
