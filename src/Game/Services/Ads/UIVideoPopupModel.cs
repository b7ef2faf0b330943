namespace Game.Services;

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

    /// <summary>Whether anything can play a video. Without it an offer is a plain gift, and screens must not promise a film.</summary>
    public static bool HasService => GameNotifycation.GetInstance().HasEventListener(MSG_VIDEO_OPEN_POPUP_VIEW);

    /// <summary>The mark for an offer that waits.</summary>
    public static RedpointNode.ePointType PointType => HasService ? RedpointNode.ePointType.VideoIcon : RedpointNode.ePointType.Redpoint;

    /// <summary>Makes an offer whose reward runs only on success.</summary>
    public static void Offer(int adID, string desc, Action reward) => new UIVideoPopupModel(adID, desc, (isWatched, _) =>
    {
        if (isWatched)
        {
            reward();
        }
    }).Offer();

    /// <summary>Makes the offer. Without a video service the reward is simply given, as often a day as the offer's row allows.</summary>
    public void Offer()
    {
        if (HasService)
        {
            MSG_VIDEO_OPEN_POPUP_VIEW.Post(this);
            return;
        }

        AdSystem.GetInstance().PlayAd(AdID, (_, isRewarded, userData) => OnPlayAdDoneCB(isRewarded, userData), UserData);
    }
}
