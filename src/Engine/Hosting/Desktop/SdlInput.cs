using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Posts the window's events to <see cref="Input"/> as they come; polling would miss clicks shorter than a frame.</summary>
internal static unsafe class SdlInput
{
    private const uint KeyDown = 0x300, TextEditing = 0x302, TextInput = 0x303;
    private const uint MouseMotion = 0x400, MouseDown = 0x401, MouseUp = 0x402, MouseWheel = 0x403;
    private const int LeftButton = 1, ControlOrCommand = 0x0CC0, NonCharacter = 1 << 30;

    private static Vector2 _pointer;

    public static void Hook() => Sdl.SDL_AddEventWatch(&Watch, 0);

    // The offsets are those of the library's event structures.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Watch(nint _, byte* data)
    {
        switch (*(uint*)data)
        {
            case MouseMotion:
                PostPointer(InputKind.PointerMove, data);
                break;
            case MouseDown or MouseUp when data[16] == LeftButton:
                PostPointer(*(uint*)data == MouseDown ? InputKind.PointerDown : InputKind.PointerUp, data);
                break;
            case MouseDown:
                Input.Post(new InputEvent(InputKind.Key, Key: Key.Other));
                break;
            case MouseWheel:
                Input.Post(new InputEvent(InputKind.Wheel, _pointer, Wheel: *(float*)(data + 32)));
                break;
            case KeyDown:
                PostKey(KeyOf(*(int*)(data + 20), (*(ushort*)(data + 24) & ControlOrCommand) != 0), repeated: data[13] != 0);
                break;
            case TextInput or TextEditing:
                var kind = *(uint*)data == TextInput ? InputKind.Text : InputKind.Composition;
                Input.Post(new InputEvent(kind, Text: Marshal.PtrToStringUTF8((nint)data + 12) ?? ""));
                break;
        }
        return 1;
    }

    private static void PostPointer(InputKind kind, byte* data)
    {
        _pointer = Screen.FromWindow(new Vector2(*(int*)(data + 20), *(int*)(data + 24)));
        Input.Post(new InputEvent(kind, _pointer));
    }

    // Holding Escape must not close one window after another.
    private static void PostKey(Key key, bool repeated)
    {
        if (!repeated || key is not (Key.Escape or Key.Enter))
        {
            Input.Post(new InputEvent(InputKind.Key, Key: key));
        }
    }

    private static Key KeyOf(int code, bool command) => code switch
    {
        'c' when command => Key.Copy,
        'v' when command => Key.Paste,
        '\e' => Key.Escape,
        '\r' or (NonCharacter | 88) => Key.Enter,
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
