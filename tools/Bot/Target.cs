namespace Bot;

/// <summary>Something on the screen that takes a tap, and how much it draws a player's eye.</summary>
/// <param name="Widget">What would be tapped.</param>
/// <param name="Screen">The view that it belongs to.</param>
/// <param name="Appeal">1 for a plain button.</param>
public readonly record struct Target(Widget Widget, string Screen, double Appeal)
{
    /// <summary>Rows of one list are alike, and so is a button that was made anew.</summary>
    public (string Screen, string Name, int Line) Kind => (Screen, Widget.Name, Widget.Source?.Line ?? 0);

    public override string ToString() => $"{Screen}/{Widget.Name}";
}
