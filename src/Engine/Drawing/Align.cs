namespace Engine.Drawing;

/// <summary>Where something lies along one axis of a larger space.</summary>
public enum Align
{
    Start,
    Center,
    End,
}
