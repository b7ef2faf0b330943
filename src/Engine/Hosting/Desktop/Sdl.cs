/*
 * Binds native SDL2 functions for windows, displays, input, power and sound, and wraps those that
 * need care with strings or memory. The static constructor runs before the first call, loads the
 * library file of the platform and makes the name "sdl" stand for it throughout this assembly.
 * Prepare sets hints and environment variables that SDL reads while it starts video and opens
 * windows, so it has to come before both. Box and AudioFormat cross the border as raw memory, and
 * their fields must keep SDL's order and sizes.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The few calls into the window library that MonoGame does not pass on.</summary>
internal static unsafe partial class Sdl
{
    private const string Library = "sdl";

    static Sdl()
    {
        var file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        // The search is made on behalf of the MonoGame assembly, so it follows that assembly's
        // rules for finding native libraries.
        var handle = NativeLibrary.Load(file, typeof(Microsoft.Xna.Framework.Game).Assembly, null);
        // An assembly can have only one resolver; setting a second one throws. Returning 0 for
        // other names leaves them to the usual search, which PulseAudio's library relies on.
        NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, (name, _, _) => name == Library ? handle : 0);
    }

    /// <summary>
    /// SDL returns null while no video driver is running, which becomes an empty string. The native
    /// text belongs to SDL and must not be freed.
    /// </summary>
    public static string VideoDriver => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver()) ?? "";

    /// <summary>Call before the first window.</summary>
    public static void Prepare(string program)
    {
        ChooseVideoDriver();

        // Docks and volume controls would otherwise show the name of the file that was started.
        _ = SDL_SetHint("SDL_APP_NAME", program);
        // The final 0 means no overwriting, so a value already set in the environment wins.
        _ = (SDL_setenv("SDL_VIDEO_X11_WMCLASS", program, 0), SDL_setenv("SDL_VIDEO_WAYLAND_WMCLASS", program, 0));
        _ = SDL_SetHint("SDL_FORCE_RAISEWINDOW", "1");

        // Elsewhere than on macOS a click that brings a window to the front also counts for the button under it.
        _ = SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", OperatingSystem.IsMacOS() ? "0" : "1");
    }

    /// <summary>Without a display the library would try every driver, and they complain.</summary>
    public static void ChooseVideoDriver()
    {
        // One sign with a value is enough to leave the choice to SDL; a variable that is set but
        // empty counts as missing.
        string[] signs = ["DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEODRIVER"];
        if (OperatingSystem.IsLinux() && signs.All(name => string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name))))
        {
            _ = SDL_SetHint("SDL_VIDEODRIVER", "offscreen");
        }
    }

    public static string Clipboard
    {
        get
        {
            var text = SDL_GetClipboardText();
            var copy = Marshal.PtrToStringUTF8(text) ?? "";
            // SDL allocates this text for the caller, so it is freed here, and only after the
            // managed copy has been made.
            SDL_free(text);
            return copy;
        }

        set => SDL_SetClipboardText(value);
    }

    /// <summary>
    /// SDL may call the watch from whichever thread adds an event, and keeps the pointer, so the
    /// function must stay valid.
    /// </summary>
    [LibraryImport(Library)]
    public static partial void SDL_AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint data);

    [LibraryImport(Library)]
    public static partial int SDL_GetNumVideoDisplays();

    [LibraryImport(Library)]
    public static partial int SDL_GetDisplayUsableBounds(int display, out Box bounds);

    [LibraryImport(Library)]
    public static partial void SDL_GetWindowPosition(nint window, out int x, out int y);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowPosition(nint window, int x, int y);

    [LibraryImport(Library)]
    public static partial void SDL_GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowSize(nint window, int width, int height);

    [LibraryImport(Library)]
    public static partial int SDL_GetWindowBordersSize(nint window, out int top, out int left, out int bottom, out int right);

    [LibraryImport(Library)]
    public static partial void SDL_MaximizeWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_RestoreWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_RaiseWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_HideWindow(nint window);

    /// <summary>
    /// Flags of 0 lead back to a normal window.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_SetWindowFullscreen(nint window, uint flags);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_ShowSimpleMessageBox(uint flags, string title, string message, nint window);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library)]
    public static partial uint SDL_GetWindowFlags(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowIcon(nint window, nint surface);

    /// <summary>
    /// The surface uses the given pixels without copying them, so they must stay pinned and alive
    /// until SDL_FreeSurface.
    /// </summary>
    [LibraryImport(Library)]
    public static partial nint SDL_CreateRGBSurfaceWithFormatFrom(nint pixels, int width, int height, int depth, int pitch, uint format);

    [LibraryImport(Library)]
    public static partial void SDL_FreeSurface(nint surface);

    [LibraryImport(Library)]
    public static partial int SDL_GetPowerInfo(out int seconds, out int percent);

    [LibraryImport(Library)]
    public static partial uint SDL_GetGlobalMouseState(out int x, out int y);

    [LibraryImport(Library)]
    public static partial void SDL_StartTextInput();

    [LibraryImport(Library)]
    public static partial void SDL_StopTextInput();

    [LibraryImport(Library)]
    public static partial void SDL_SetTextInputRect(in Box area);

    /// <summary>
    /// SDL counts these calls per system, so each successful one needs its own SDL_QuitSubSystem.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_InitSubSystem(uint systems);

    [LibraryImport(Library)]
    public static partial void SDL_QuitSubSystem(uint systems);

    /// <summary>
    /// Returns 0 on failure. A name of 0 picks the default device, which opens paused and stays
    /// silent until SDL_PauseAudioDevice is called with 0.
    /// </summary>
    [LibraryImport(Library)]
    public static partial uint SDL_OpenAudioDevice(nint name, int records, AudioFormat* wanted, AudioFormat* obtained, int changes);

    [LibraryImport(Library)]
    public static partial void SDL_PauseAudioDevice(uint device, int paused);

    [LibraryImport(Library)]
    public static partial int SDL_GetAudioDeviceStatus(uint device);

    [LibraryImport(Library)]
    public static partial void SDL_CloseAudioDevice(uint device);

    [LibraryImport(Library)]
    private static partial nint SDL_GetCurrentVideoDriver();

    [LibraryImport(Library)]
    private static partial nint SDL_GetClipboardText();

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SDL_SetClipboardText(string text);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SDL_SetHint(string name, string value);

    /// <summary>
    /// Changes the environment that native code sees; on Unix, .NET keeps a copy of its own, which
    /// does not follow.
    /// </summary>
    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_setenv(string name, string value, int overwrite);

    [LibraryImport(Library)]
    private static partial void SDL_free(nint memory);

    /// <summary>
    /// Passed by reference as SDL's rectangle, so the order of these four integers matters.
    /// </summary>
    public readonly record struct Box(int X, int Y, int Width, int Height)
    {
        public (int Width, int Height) Size => (Width, Height);
    }

    /// <summary>
    /// Matches SDL_AudioSpec field by field. In a 64-bit process Fill lies at byte 16 and Data at
    /// byte 24, and a changed type or order would make SDL read a wrong function pointer.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct AudioFormat
    {
        public int Rate;
        public ushort SampleType;
        public byte Channels;
        public byte Silence;
        public ushort BlockFrames;
        public ushort Padding;
        /// <summary>
        /// Worked out by SDL when the device opens: 1024 frames of two 4-byte channels make 8192
        /// bytes.
        /// </summary>
        public uint BlockBytes;
        /// <summary>
        /// Called on SDL's sound thread with Data, the buffer and its length in bytes, not frames.
        /// One Vector2 is 8 bytes, so it covers a frame only with two channels of 32-bit floats;
        /// 8192 bytes are then 1024 elements.
        /// </summary>
        public delegate* unmanaged[Cdecl]<nint, Vector2*, int, void> Fill;
        public nint Data;
    }
}
