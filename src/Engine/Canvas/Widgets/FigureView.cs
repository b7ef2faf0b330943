namespace Engine.Canvas;

/// <summary>A figure fitted into the rectangle, with its feet on the middle of the lower edge.</summary>
public class FigureView : Widget
{
    public FigureView() => Actor = new Node("Actor", this).Add<Figure>();

    /// <summary>The figure itself, for clips, skins and mounts.</summary>
    public Figure Actor { get; }

    /// <summary>The name of the drawing; empty shows nothing.</summary>
    public string Figure
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            SetLayout(ref field, value);
            Actor.Enabled = value != "" && Actor.Load(value);
            Actor.Play(Motion);
        }
    } = "";

    /// <summary>The clip that plays whenever no other does.</summary>
    public string Motion
    {
        get;
        set
        {
            field = value;
            Actor.Play(value);
        }
    } = "idle";

    public Color Color
    {
        get => Actor.Color;
        set => Actor.Color = value;
    }

    public Facing? Facing
    {
        get => Actor.Facing;
        set => Actor.Facing = value;
    }

    /// <summary>Plays a clip once and returns to <see cref="Motion"/>.</summary>
    public void PlayOnce(string clip) => Actor.Play(clip, loop: false);

    protected override void Tick(float seconds)
    {
        if (!Actor.IsPlaying && Actor.ClipName != Motion)
        {
            Actor.Play(Motion);
        }
    }

    protected override Vector2 MeasureContent(Vector2 given, float widthLimit)
    {
        if (Actor.Model is not { } model)
        {
            return Vector2.Zero;
        }

        var size = model.StandingRoom;
        return size * (!float.IsNaN(given.Y) ? given.Y / size.Y : !float.IsNaN(given.X) ? given.X / size.X : 1);
    }

    protected override void ArrangeChildren(Rect area)
    {
        base.ArrangeChildren(area);
        if (Actor.Model is not { } model)
        {
            return;
        }

        var scales = area.Size / model.StandingRoom;
        var scale = Math.Max(0, Math.Min(scales.X, scales.Y));

        // Flyers hang from their middle, so part of them lies below the foot point.
        var below = model.Overhang * scale;
        Actor.Node.LocalPosition = LocalRect.Min + new Vector2(area.Center.X, area.MaxY - below);
        Actor.Node.SetScale(scale);
    }
}
