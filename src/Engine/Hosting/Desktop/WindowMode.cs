namespace Engine;

/// <summary>How a window takes up its display.</summary>
internal enum WindowMode
{
    Normal,
    Maximised,
    FullScreen,
}
