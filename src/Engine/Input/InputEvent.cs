namespace Engine;

/// <summary>One thing the player did; positions are in design pixels, and a positive wheel turn is away from the player.</summary>
/// <param name="Finger">0 for the mouse or the first finger, 1 for a second finger.</param>
/// <param name="Shift">Whether a key was pressed together with the shift key.</param>
public readonly record struct InputEvent(
    InputKind Kind, Vector2 Position = default, float Wheel = 0, Key Key = Key.None, string Text = "", int Finger = 0, bool Shift = false);
