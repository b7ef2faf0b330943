namespace Engine.Drawing;

/// <summary>A named group of a drawing, and a bone if the drawing is used as a figure. Parents come before their children.</summary>
public readonly record struct DrawingGroup(string Name, int Parent, Vector2 Pivot, float Swing = 1, bool Hidden = false);
