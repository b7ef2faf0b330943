namespace Game.Home;

/// <summary>Starts a mail to the support address of the settings file in the player's own mail program.</summary>
public static class ContactMail
{
    private const string AddressSetting = "support.mail";

    /// <summary>Without an address the feedback form takes its place.</summary>
    public static void Open()
    {
        if (AppSettings.Get(AddressSetting) is not { Length: > 0 } address)
        {
            UICommonTools.ShowTips("settings_no_contact");
            UIManager.GetInstance().Open<UIPlayerFeedbackView>();
            return;
        }

        var link = CreateLink(address, "QV:" + User.UserID, $"DeviceMode:{Device.Current.Model}\n");
        Log.Info("OpenEmail " + link);
        if (!Device.Current.OpenAddress(link))
        {
            UICommonTools.ShowTips("no_mail_program", address);
        }
    }

    /// <summary>Each value is escaped by itself, so that none of them can add a header.</summary>
    public static string CreateLink(string address, string subject, string body) =>
        $"mailto:{address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}";
}
