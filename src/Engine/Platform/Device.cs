using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the game may ask of the machine; the defaults touch nothing outside the process, and a host overrides them.</summary>
public class Device(string dataFolder)
{
    public static Device Current { get; set; } = new(Path.Combine(Path.GetTempPath(), $"engine-{Environment.ProcessId}"));

    /// <summary>The writable folder that outlives the process.</summary>
    public string DataFolder { get; } = dataFolder;

    public string CacheFolder => Path.Combine(DataFolder, "cache");

    public virtual IAudioOutput Speakers => SilentOutput.Instance;

    public virtual CultureInfo SystemCulture { get; set; } = CultureInfo.GetCultureInfo("en-US");

    public virtual string Model => RuntimeInformation.OSDescription;

    /// <summary>The charge from 0 to 1, or -1 when unknown.</summary>
    public virtual float BatteryLevel => -1;

    public virtual string Clipboard { get; set; } = "";

    /// <summary>The last address given to <see cref="OpenAddress"/>.</summary>
    public string? OpenedAddress { get; private set; }

    /// <summary>Opens a web or mail address in the player's own program.</summary>
    public virtual bool OpenAddress(string address)
    {
        OpenedAddress = address;
        return true;
    }

    /// <summary>Shows a notice outside the window, where the system has a way to.</summary>
    public virtual void ShowNotification(string title, string text) => Log.Info($"Notification: {title}: {text}");

    /// <summary>Tells the input method where text is being typed, in design pixels, or null when nowhere.</summary>
    public virtual void SetTextInputArea(Rect? area) { }
}
