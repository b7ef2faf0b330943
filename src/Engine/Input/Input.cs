using System.Collections.Concurrent;

namespace Engine;

/// <summary>Input as a queue of events, so that no click is lost however short it is.</summary>
public static class Input
{
    private static readonly ConcurrentQueue<InputEvent> Queue = new();
    private static readonly List<Key> Pressed = [];

    /// <summary>Raised for each event in order, at the start of a frame.</summary>
    public static Signal<InputEvent> Received { get; } = new();

    public static Vector2 PointerPosition { get; private set; }

    public static bool IsPointerDown { get; private set; }

    /// <summary>Whether the player pressed, typed or scrolled in this frame; moving the pointer does not count.</summary>
    public static bool AnyActivity { get; private set; }

    public static void Post(InputEvent inputEvent) => Queue.Enqueue(inputEvent);

    /// <summary>Whether the key went down in this frame and nobody has consumed it.</summary>
    public static bool WasPressed(Key key) => Pressed.Contains(key);

    /// <summary>Takes a key press for the caller alone.</summary>
    public static bool Consume(Key key) => Pressed.Remove(key);

    internal static void Dispatch()
    {
        Pressed.Clear();
        AnyActivity = false;
        while (Queue.TryDequeue(out var inputEvent))
        {
            Note(inputEvent);
            Received.Raise(inputEvent);
        }
    }

    internal static void Reset()
    {
        Queue.Clear();
        Pressed.Clear();
        Received.Clear();
        PointerPosition = default;
        IsPointerDown = AnyActivity = false;
    }

    private static void Note(InputEvent inputEvent)
    {
        AnyActivity |= inputEvent.Kind is not (InputKind.PointerMove or InputKind.PointerCancel);
        if (inputEvent.Kind == InputKind.Key)
        {
            Pressed.Add(inputEvent.Key);
        }

        if (inputEvent.Finger > 0)
        {
            return;
        }

        if (inputEvent.Kind is InputKind.PointerDown or InputKind.PointerUp or InputKind.PointerMove)
        {
            PointerPosition = inputEvent.Position;
        }

        if (inputEvent.Kind is InputKind.PointerDown or InputKind.PointerUp or InputKind.PointerCancel)
        {
            IsPointerDown = inputEvent.Kind == InputKind.PointerDown;
        }
    }
}
