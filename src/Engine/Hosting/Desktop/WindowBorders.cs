namespace Engine;

/// <summary>The width of what the desktop draws around a window, its title bar at the top included.</summary>
internal readonly record struct WindowBorders(int Top, int Left, int Bottom, int Right);
