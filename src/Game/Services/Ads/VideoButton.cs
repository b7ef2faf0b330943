namespace Game.Services;

/// <summary>The button of a video offer, with today's plays left. Without a video service it shows a gift, as nothing is played.</summary>
public sealed class VideoButton : Button
{
    private VideoButtonComponents Parts => field ??= VideoButtonComponents.Bind(this);

    public void Show(int adID, string text)
    {
        var isUsedUp = AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(adID, out var playsLeft);
        var isResting = !isUsedUp && AdSystem.GetInstance().SecondsToWait(adID) > 0;
        Show(text, playsLeft is "" or "-" ? "" : Localization.Format("video_plays_left", playsLeft), !isUsedUp && !isResting);
        if (isResting)
        {
            Parts.Note.Active = true;
            Parts.Note.CountDown(() => AdSystem.GetInstance().SecondsToWait(adID),
                static left => TimeHelper.FormatTime_Min_Sec((int)left), onEnd: () => Show(adID, text));
        }
    }

    /// <summary>Greys the button out while its offer rests.</summary>
    public void ShowResting(string text, string note) => Show(text, note, isOffered: false);

    public void Show(string text, string note, bool isOffered)
    {
        Interactable = isOffered;
        Parts.Icon.Show(UIVideoPopupModel.HasService ? "ui-glyph-play" : "icon-gift");
        Parts.Icon.Grey = !isOffered;
        Parts.Words.Text = text;
        Parts.Note.Text = note;
        Parts.Note.Active = note.Length > 0;
    }
}
