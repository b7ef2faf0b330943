/// <summary>The offer of a reward for watching a video.</summary>
public sealed class UIVideoPopupModel(int adID, string desc, Action<bool, object?> onPlayAdDone, object? userData = null) : UIModel
{
    public enum ContentType
    {
        Common = 0,
        Floatage = 1,
    }

    public int AdID { get; } = adID;
    public string Desc { get; set; } = desc;
    public Action<bool, object?> OnPlayAdDoneCB { get; } = onPlayAdDone;
    public object? UserData { get; } = userData;
    public string Title { get; set; } = "";
    public ContentType content { get; set; }
    public string Icon { get; set; } = "";
    public string smallIcon { get; set; } = "";
    public string? smallDesc { get; set; }

    /// <summary>Makes the offer. While no video service listens there is nothing to watch, and the reward is simply given.</summary>
    public void Offer()
    {
        if (GameNotifycation.GetInstance().HasEventListener(MSG_VIDEO_OPEN_POPUP_VIEW))
        {
            MSG_VIDEO_OPEN_POPUP_VIEW.Post(this);
            return;
        }

        OnPlayAdDoneCB(true, UserData);
    }
}
