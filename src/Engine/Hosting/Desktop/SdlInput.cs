/*
 * Turns the native library's mouse, touch, wheel and key events into `InputEvent`s. `Hook`
 * registers `Watch`, which the library then calls with each event; `Watch` reads the type from the
 * first four bytes and hands the rest to the method for that kind. The static fields carry what
 * one event must know of earlier ones: the last pointer position, the button's state and which
 * fingers are down. `WatchForMissedRelease` runs beside this, once a frame, and leaves a count
 * that `PostButton` acts on at the next button event.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Posts the window's events to <see cref="Input"/> as they come; polling would miss clicks shorter than a frame.</summary>
internal static unsafe class SdlInput
{
    private const uint KeyDown = 0x300, TextEditing = 0x302, TextInput = 0x303;
    private const uint MouseMotion = 0x400, MouseDown = 0x401, MouseUp = 0x402, MouseWheel = 0x403;
    private const uint FingerDown = 0x700, FingerUp = 0x701, FingerMotion = 0x702;
    private const uint TouchMouse = uint.MaxValue;
    private const int LeftButton = 1, Shift = 0x0003, ControlOrCommand = 0x0CC0, Alt = 0x0300, NonCharacter = 1 << 30;
    private const int Return = '\r', F11 = NonCharacter | 68;

    // A release that the library has heard of comes sooner.
    private const int FramesToMissRelease = 3;

    private static Vector2 _pointer;
    private static bool _isPressed;
    /// <summary>
    /// Frames in a row, from 0 to `FramesToMissRelease`, in which the button was up although no
    /// release has come. Each left button event sets it back to 0.
    /// </summary>
    private static int _framesReleased;
    private static bool _isTouched;
    private static long? _firstFinger;
    private static long? _secondFinger;
    private static bool _isSecondDown;

    public static void Hook() => Sdl.SDL_AddEventWatch(&Watch, 0);

    /// <summary>
    /// Call in every frame without the focus. On X11 the library then misses a release beside the window, and drops the press after it.
    /// </summary>
    public static void WatchForMissedRelease()
    {
        // The count stops at its limit, so it still equals `FramesToMissRelease` when `PostButton`
        // looks, however long the window stays without the focus.
        if (_isPressed && _framesReleased < FramesToMissRelease && Sdl.VideoDriver == "x11")
        {
            var isHeld = (Sdl.SDL_GetGlobalMouseState(out _, out _) & LeftButton) != 0;
            _framesReleased = isHeld ? 0 : _framesReleased + 1;
        }
    }

    // The offsets are those of the library's event structures.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Watch(nint _, byte* data)
    {
        switch (*(uint*)data)
        {
            case MouseMotion:
                PostPointer(InputKind.PointerMove, data);
                break;
            // Must stand before the plain `MouseDown` case, which is thereby left with the other
            // buttons. Their releases match no case and post nothing.
            case MouseDown or MouseUp when data[16] == LeftButton:
                PostButton(*(uint*)data == MouseDown, data);
                break;
            case MouseDown:
                Input.Post(new InputEvent(InputKind.Key, Key: Key.Other));
                break;
            case FingerDown or FingerMotion or FingerUp:
                PostFinger(*(uint*)data, *(long*)(data + 16), new Vector2(*(float*)(data + 24), *(float*)(data + 28)));
                break;
            case MouseWheel:
                Input.Post(new InputEvent(InputKind.Wheel, _pointer, Wheel: *(float*)(data + 32)));
                break;
            case KeyDown:
                PressKey(*(int*)(data + 20), *(ushort*)(data + 24), repeated: data[13] != 0);
                break;
            case TextInput or TextEditing:
                var kind = *(uint*)data == TextInput ? InputKind.Text : InputKind.Composition;
                Input.Post(new InputEvent(kind, Text: Marshal.PtrToStringUTF8((nint)data + 12) ?? ""));
                break;
        }

        return 1;
    }

    private static void PostButton(bool isDown, byte* data)
    {
        // The release was missed, so the press after it was dropped too. A press is posted here
        // first, so that the release now arriving has one to end.
        if (_framesReleased == FramesToMissRelease)
        {
            PostPointer(InputKind.PointerDown, data);
        }

        (_isPressed, _framesReleased) = (isDown, 0);
        _isTouched = isDown && *(uint*)(data + 12) == TouchMouse;
        PostPointer(isDown ? InputKind.PointerDown : InputKind.PointerUp, data);
    }

    private static void PostPointer(InputKind kind, byte* data)
    {
        // Motion and button events hold x and y at the same offsets, so one method reads both. The
        // position is kept for the wheel, which posts it again.
        _pointer = Screen.FromWindow(new Vector2(*(int*)(data + 20), *(int*)(data + 24)));
        Input.Post(new InputEvent(kind, _pointer));
    }

    // The first finger comes as the mouse. Fingers on a touchpad do not, and are no fingers on the picture.
    private static void PostFinger(uint type, long finger, Vector2 share)
    {
        if (type == FingerDown)
        {
            // The second finger is set before the first; the other way round, one finger would
            // take both places. Finger 7 finds no first and becomes it, then finger 9 becomes the
            // second, and a third changes neither.
            _secondFinger ??= _firstFinger != null ? finger : null;
            _firstFinger ??= finger;
            _isSecondDown |= _isTouched && finger == _secondFinger;
        }

        if (_isSecondDown && finger == _secondFinger)
        {
            var kind = type == FingerDown ? InputKind.PointerDown : type == FingerUp ? InputKind.PointerUp : InputKind.PointerMove;
            Input.Post(new InputEvent(kind, Screen.FromWindow(share * Screen.WindowSize), Finger: 1));
        }

        // Forgetting comes after posting, or the second finger's `PointerUp` would be lost.
        // `_isSecondDown` is cleared before `_secondFinger`, as it is compared with it.
        if (type == FingerUp)
        {
            _firstFinger = _firstFinger == finger ? null : _firstFinger;
            _isSecondDown &= finger != _secondFinger;
            _secondFinger = _secondFinger == finger ? null : _secondFinger;
        }
    }

    private static void PressKey(int code, int modifiers, bool repeated)
    {
        if (code == F11 || (code == Return && (modifiers & Alt) != 0))
        {
            // Toggles on the first press only: a repeat flips by false, which changes nothing.
            Screen.IsFullScreen ^= !repeated;
            return;
        }

        // Holding Escape must not close one window after another.
        var key = KeyOf(code, (modifiers & ControlOrCommand) != 0);
        if (!repeated || key is not (Key.Escape or Key.Enter))
        {
            Input.Post(new InputEvent(InputKind.Key, Key: key, Shift: (modifiers & Shift) != 0));
        }
    }

    /// <summary>
    /// Letters with `when command` fall through to `Key.Other` without the modifier; what they type
    /// arrives separately as `TextInput`.
    /// </summary>
    private static Key KeyOf(int code, bool command) => code switch
    {
        'a' when command => Key.SelectAll,
        'x' when command => Key.Cut,
        'c' when command => Key.Copy,
        'v' when command => Key.Paste,
        'j' => Key.J,
        '\e' => Key.Escape,
        Return or (NonCharacter | 88) => Key.Enter,
        ' ' => Key.Space,
        '\t' => Key.Tab,
        '\b' => Key.Backspace,
        127 => Key.Delete,
        NonCharacter | 74 => Key.Home,
        NonCharacter | 77 => Key.End,
        NonCharacter | 79 => Key.Right,
        NonCharacter | 80 => Key.Left,
        NonCharacter | 81 => Key.Down,
        NonCharacter | 82 => Key.Up,
        _ => Key.Other,
    };
}
