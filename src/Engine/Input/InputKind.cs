namespace Engine;

/// <summary>What an input event reports.</summary>
public enum InputKind
{
    PointerDown,
    PointerUp,
    PointerMove,

    /// <summary>Every press ends without a click, because its release will not be heard of.</summary>
    PointerCancel,
    Wheel,
    Key,
    Text,

    /// <summary>Text that an input method is still composing.</summary>
    Composition,
}
