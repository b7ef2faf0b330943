using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The few calls into the window library that MonoGame does not pass on.</summary>
internal static unsafe partial class Sdl
{
    private const string Library = "sdl";

    static Sdl()
    {
        var file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        var handle = NativeLibrary.Load(file, typeof(Microsoft.Xna.Framework.Game).Assembly, null);
        NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, (name, _, _) => name == Library ? handle : 0);
    }

    public static string VideoDriver => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver()) ?? "";

    /// <summary>Call before the first window: without a display the library would try every driver, and they complain.</summary>
    public static void ChooseVideoDriver()
    {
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
            SDL_free(text);
            return copy;
        }

        set => SDL_SetClipboardText(value);
    }

    [LibraryImport(Library)]
    public static partial void SDL_AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint data);

    [LibraryImport(Library)]
    public static partial int SDL_GetNumVideoDisplays();

    [LibraryImport(Library)]
    public static partial int SDL_GetDisplayUsableBounds(int display, out Box bounds);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library)]
    public static partial uint SDL_GetWindowFlags(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowIcon(nint window, nint surface);

    [LibraryImport(Library)]
    public static partial nint SDL_CreateRGBSurfaceWithFormatFrom(nint pixels, int width, int height, int depth, int pitch, uint format);

    [LibraryImport(Library)]
    public static partial void SDL_FreeSurface(nint surface);

    [LibraryImport(Library)]
    public static partial int SDL_GetPowerInfo(out int seconds, out int percent);

    [LibraryImport(Library)]
    public static partial void SDL_StartTextInput();

    [LibraryImport(Library)]
    public static partial void SDL_StopTextInput();

    [LibraryImport(Library)]
    public static partial void SDL_SetTextInputRect(in Box area);

    [LibraryImport(Library)]
    public static partial int SDL_InitSubSystem(uint systems);

    [LibraryImport(Library)]
    public static partial uint SDL_OpenAudioDevice(nint name, int records, AudioFormat* wanted, AudioFormat* obtained, int changes);

    [LibraryImport(Library)]
    public static partial void SDL_PauseAudioDevice(uint device, int paused);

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

    [LibraryImport(Library)]
    private static partial void SDL_free(nint memory);

    public readonly record struct Box(int X, int Y, int Width, int Height);

    [StructLayout(LayoutKind.Sequential)]
    public struct AudioFormat
    {
        public int Rate;
        public ushort SampleType;
        public byte Channels;
        public byte Silence;
        public ushort BlockFrames;
        public ushort Padding;
        public uint BlockBytes;
        public delegate* unmanaged[Cdecl]<nint, Vector2*, int, void> Fill;
        public nint Data;
    }
}
