namespace Bot;

/// <summary>Something on the screen that takes a tap, and how much it draws a player's eye.</summary>
/// <param name="Widget">What would be tapped.</param>
/// <param name="Screen">The view that it belongs to.</param>
/// <param name="Appeal">1 for a plain button.</param>
/// <param name="Place">Where it leads to, if that is a place.</param>
/// <param name="Point">Where to tap; a map takes a tap anywhere.</param>
public readonly record struct Target(Widget Widget, string Screen, double Appeal, Place? Place, Vector2 Point)
{
    /// <summary>Rows of one list are alike, and so is a button that was made anew. But each place is a matter of its own.</summary>
    public (string Screen, string Name, int Line) Kind => (Screen, Place?.Name ?? Widget.Name, Widget.Source?.Line ?? 0);

    public override string ToString() => Place is null ? $"{Screen}/{Widget.Name}" : $"{Screen}/{Place.Name}/{Widget.Name}";
}
