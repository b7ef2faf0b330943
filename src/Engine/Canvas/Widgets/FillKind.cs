namespace Engine.Canvas;

/// <summary>The way a partly filled image grows.</summary>
public enum FillKind
{
    Rightwards,
    Upwards,
    Clockwise,
    Anticlockwise,
}
