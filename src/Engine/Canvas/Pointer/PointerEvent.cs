namespace Engine.Canvas;

/// <summary>The state of the pointer during one press, in design pixels; the same object serves every call.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last call.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The notches of a wheel turn, positive away from the player.</summary>
    public float Wheel { get; internal set; }

    /// <summary>The topmost widget under the pointer at the press; null when the press went through to the field.</summary>
    public Widget? Hit { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Clear it to keep the release from counting as a click, as after a long press.</summary>
    public bool EligibleForClick { get; set; }
}
