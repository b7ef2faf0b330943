namespace Game.Services;

/// <summary>A video offered to the player, and the feature that hears whether it was watched.</summary>
public abstract class VideoOfferModel(int adID, string desc, Action<bool, object?> onPlayAdDone, object? userData) : UIModel
{
    public int AdID { get; } = adID;
    public string Desc { get; } = desc;
    public Action<bool, object?> OnPlayAdDoneCB { get; } = onPlayAdDone;
    public object? UserData { get; } = userData;

    public void Play() =>
        AdSystem.GetInstance().PlayAd(AdID, (_, isRewarded, userData) => OnPlayAdDoneCB(isRewarded, userData), UserData);

    /// <summary>Asks the player in a pop-up. Members are not asked: they are paid at once.</summary>
    public void Ask<TPopup>() where TPopup : UIBaseView
    {
        if (AdProxy.GetInstance().IsAdVip)
        {
            Play();
        }
        else
        {
            UIManager.GetInstance().Open<TPopup>(this);
        }
    }
}
