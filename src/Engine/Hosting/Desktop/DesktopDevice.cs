/*
 * Implements the machine's services for a host with a window. Battery, clipboard and text input go
 * through Sdl, while addresses and notifications are handed to other programs. Both of those call
 * the base method first, and a Win32Exception from starting the program ends up in the log instead
 * of reaching the caller.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;

namespace Engine;

/// <summary>The machine as seen from an open window.</summary>
internal sealed class DesktopDevice(string dataFolder, IAudioOutput speakers) : Device(dataFolder)
{
    public override IAudioOutput Speakers => speakers;

    public override CultureInfo SystemCulture { get; set; } = CultureInfo.CurrentUICulture;

    public override float BatteryLevel
    {
        get
        {
            _ = Sdl.SDL_GetPowerInfo(out _, out var percent);
            // SDL reports a negative percentage when it cannot tell; 57 percent becomes 0.57.
            return percent < 0 ? -1 : percent / 100f;
        }
    }

    public override string Clipboard
    {
        get => Sdl.Clipboard;
        set => Sdl.Clipboard = value;
    }

    public override bool OpenAddress(string address)
    {
        base.OpenAddress(address);

        // Addresses can come from a server, and the shell would run a program just as readily as it opens a page.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Warning($"'{address}' is no web or mail address and was not opened.");
            return false;
        }

        try
        {
            // The shell gets the parsed and escaped form of the address. Start may return null,
            // and Dispose lets go of the process handle only, not of the program.
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception exception)
        {
            Log.Warning($"No program opens {address}: {exception.Message}");
            return false;
        }
    }

    public override void ShowNotification(string title, string text)
    {
        base.ShowNotification(title, text);
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        // The texts travel as arguments, never as part of a script.
        const string script = "on run argv\ndisplay notification (item 2 of argv) with title (item 1 of argv)\nend run";
        // The double dash ends the options, so that a title beginning with a dash is still taken
        // as text.
        var notifier = OperatingSystem.IsMacOS()
            ? new ProcessStartInfo("osascript", ["-e", script, "--", title, text])
            : new ProcessStartInfo("notify-send", ["--", title, text]);
        try
        {
            Process.Start(notifier)?.Dispose();
        }
        catch (Win32Exception exception)
        {
            Log.WarningOnce($"Notifications cannot be shown: {exception.Message}");
        }
    }

    public override void SetTextInputArea(Rect? area)
    {
        if (area is not { } field)
        {
            Sdl.SDL_StopTextInput();
            return;
        }

        // Scaled first, then moved by the frame's corner: with a scale of 2 and a frame at (100,
        // 0), a field at (10, 20) lands at (120, 40).
        var (min, size) = (Screen.Frame.Min + field.Min * Screen.Scale, field.Size * Screen.Scale);
        Sdl.SDL_SetTextInputRect(new Sdl.Box((int)min.X, (int)min.Y, (int)size.X, (int)size.Y));
        Sdl.SDL_StartTextInput();
    }
}
