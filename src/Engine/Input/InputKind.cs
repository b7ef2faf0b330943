namespace Engine;

/// <summary>What an input event reports.</summary>
public enum InputKind
{
    PointerDown,
    PointerUp,
    PointerMove,
    Wheel,
    Key,
    Text,

    /// <summary>Text that an input method is still composing.</summary>
    Composition,
}
