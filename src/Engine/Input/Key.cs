namespace Engine;

/// <summary>The keys that mean something besides typing text.</summary>
public enum Key
{
    None,
    Escape,
    Enter,
    Space,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    SelectAll,
    Cut,
    Copy,
    Paste,
    J,
    Other,
}
