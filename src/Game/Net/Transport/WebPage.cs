namespace Game.Net;

/// <summary>Opens addresses from tables and settings in the player's browser.</summary>
public static class WebPage
{
    private const int PrivacyPolicyRow = 21;
    private const int TermsOfUseRow = 22;

    public static void OpenPrivacyPolicy() => OpenConfigured(BaseConfig.Text(PrivacyPolicyRow));

    public static void OpenTermsOfUse() => OpenConfigured(BaseConfig.Text(TermsOfUseRow));

    public static void OpenStorePage() => OpenConfigured(GameConstants.STORE_URL);

    /// <summary>Does nothing for an empty address; anything but a web address is refused, as the system would run it.</summary>
    public static void Open(string? address)
    {
        if (string.IsNullOrEmpty(address))
        {
            return;
        }

        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https")
        {
            if (!Device.Current.OpenAddress(page.AbsoluteUri))
            {
                UICommonTools.ShowTips("no_browser", page.AbsoluteUri);
            }
        }
        else
        {
            Log.Error($"\"{address}\" is not a web address and was not opened.");
        }
    }

    // An address that is only a path names a page of the content server, which has a section for each language.
    private static void OpenConfigured(string address) =>
        Open(address.StartsWith('/') ? $"{ServerAddresses.Instance.Content}{address}#{Localization.GetLanguageType()}" : address);
}
