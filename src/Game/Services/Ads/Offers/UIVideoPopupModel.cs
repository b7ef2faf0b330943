namespace Game.Services;

/// <summary>The offer of a reward for watching a video; post it with <see cref="MSG_VIDEO_OPEN_POPUP_VIEW"/>.</summary>
public sealed class UIVideoPopupModel(int adID, string desc, Action<bool, object?> onPlayAdDone, object? userData = null)
    : VideoOfferModel(adID, desc, onPlayAdDone, userData)
{
    public enum ContentType
    {
        Common = 0,
        Floatage = 1,
    }

    /// <summary>A text or its key, as the description is; empty keeps the usual title.</summary>
    public string Title { get; init; } = "";

    public ContentType content { get; init; }
    public string Icon { get; init; } = "";
    public string smallIcon { get; init; } = "";
    public string smallDesc { get; init; } = "";

    /// <summary>Makes an offer whose reward runs only on success.</summary>
    public static void Offer(int adID, string desc, Action reward)
    {
        MSG_VIDEO_OPEN_POPUP_VIEW.Post(new UIVideoPopupModel(adID, desc, OnDone));

        void OnDone(bool isWatched, object? userData)
        {
            if (isWatched)
            {
                reward();
            }
        }
    }
}
