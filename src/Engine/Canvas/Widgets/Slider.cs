/*
 * Draws a track, a fill and an optional knob, and turns pointer positions into values. A press or
 * drag goes through Follow to Share, then to Value, which stores through SetSilently and raises
 * Changed only if the stored result differs. Without a knob, or with Interactable off, the pointer
 * changes nothing, but code can still set the value.
 */
namespace Engine.Canvas;

/// <summary>A track with a fill that shows a value; with a knob the player can set it.</summary>
public class Slider : Image
{
    private float _value;

    public Sprite? FillSprite { get; set; }

    public Color FillColor { get; set; } = Color.White;

    /// <summary>How far the fill sits inside the track.</summary>
    public float FillInset { get; set; }

    public Sprite? Knob { get; set; }

    public float KnobSize { get; set; } = 70;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public bool Interactable { get; set; } = true;

    public Signal<float> Changed { get; } = new();

    /// <summary>Setting it raises <see cref="Changed"/> when it differs.</summary>
    public float Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetSilently(value);
            if (_value != before)
            {
                Changed.Raise(_value);
            }
        }
    }

    /// <summary>The value as a share of the range.</summary>
    public float Share
    {
        // An empty or reversed range gives 0 instead of a division by zero; 15 between 10 and 20
        // gives 0.5.
        get => Max > Min ? Math.Clamp((_value - Min) / (Max - Min), 0, 1) : 0;
        // Shares outside 0 to 1 are cut off by SetSilently: 1.2 on a range of 0 to 10 gives 12,
        // stored as 10.
        set => Value = float.Lerp(Min, Max, value);
    }

    public override bool HoldsChoice => IsAdjustable;

    public override bool TakesPress => IsAdjustable || base.TakesPress;

    private bool IsAdjustable => Knob is not null && Interactable;

    public void SetSilently(float value)
    {
        // NaN would pass through Clamp, so it becomes Min; the inner Max keeps Clamp from throwing
        // when Max is below Min.
        value = float.IsNaN(value) ? Min : Math.Clamp(value, Min, Math.Max(Min, Max));
        _value = WholeNumbers ? MathF.Round(value) : value;
    }

    public override bool TakesDrag(PointerEvent pointer) => IsAdjustable || base.TakesDrag(pointer);

    public override void OnPointerDown(PointerEvent pointer)
    {
        // Following on the press already lets a tap move the knob without a drag.
        Follow(pointer);
        base.OnPointerDown(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        Follow(pointer);
        base.OnDrag(pointer);
    }

    protected internal override void Draw(Painter painter)
    {
        var track = LocalRect;
        if (Sprite is not null && Visible)
        {
            painter.DrawSliced(Sprite, track, track.Height / Sprite.Size.Y, Color);
        }

        // The round ends of the fill need their room, however small the value.
        var fill = track.Inflate(-FillInset);
        if (FillSprite is not null && Share > 0)
        {
            // The width never drops below the height: a fill of 300 by 30 at a share of 0.05 is
            // drawn 30 wide, not 15.
            painter.DrawSliced(
                FillSprite, fill with { Width = Math.Max(fill.Height, fill.Width * Share) }, fill.Height / FillSprite.Size.Y, FillColor);
        }

        if (Knob is not null)
        {
            // KnobSize is the width, and the height keeps the sprite's proportions. The knob's
            // centre runs from edge to edge of the fill, so half of it sticks out at either end.
            painter.Draw(
                Knob, Rect.FromCenter(new Vector2(fill.X + fill.Width * Share, fill.Center.Y), Knob.Size * KnobSize / Knob.Size.X), Color);
        }
    }

    private void Follow(PointerEvent pointer)
    {
        var fill = LocalRect.Inflate(-FillInset);
        if (IsAdjustable)
        {
            // Reverses the knob's placement in Draw, using the same inset rectangle, so the knob's
            // centre lands under the pointer unless the value is clamped or rounded.
            Share = (ToLocal(pointer.Position).X - fill.X) / fill.Width;
        }
    }
}
