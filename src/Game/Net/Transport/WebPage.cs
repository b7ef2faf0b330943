/// <summary>Opens addresses from tables and settings in the player's browser.</summary>
public static class WebPage
{
    /// <summary>Does nothing for an empty address; anything but a web address is refused, as the system would run it.</summary>
    public static void Open(string? address)
    {
        if (string.IsNullOrEmpty(address))
        {
            return;
        }

        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https")
        {
            Device.Current.OpenAddress(page.AbsoluteUri);
        }
        else
        {
            Log.Error($"\"{address}\" is not a web address and was not opened.");
        }
    }
}
