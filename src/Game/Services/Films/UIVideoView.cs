/*
 * Plays the intro and posts MSG_VIDEO_PLAYED_DONE when the film ends or a second tap cuts it off.
 * It does not close itself.
 */
namespace Game.Services;

/// <summary>The intro, shown once on a device. The first tap skips to the last shot, and the second ends it.</summary>
public sealed class UIVideoView : UIBaseView<UIVideoComponents>
{
    private const string Intro = "FilmIntro";
    private const float LastShotAt = 11;
    private const float SkipPause = 0.1f;

    private bool _alreadySkipOnce;

    protected override void OnLoadedFunction()
    {
        Ui.Player.Clicked.Add(OnClickSkipButton);
        Ui.Stage.Ended.Add(OnVideoPlayedDone);
    }

    protected override void OnOpenFunction()
    {
        // Reset here because OnLoadedFunction only connects the signals, and a reopened view must
        // count its taps anew.
        _alreadySkipOnce = false;
        Ui.Stage.Play(Intro);
        // Marked as played at the start, so an intro broken off midway counts too.
        Player.GetInstance().SetVideoPlayed(GameConstants.VideoName_StartGame);
    }

    protected override void OnCloseFunction() => Ui.Stage.Stop();

    private static void OnVideoPlayedDone() => MSG_VIDEO_PLAYED_DONE.Post();

    private void OnClickSkipButton()
    {
        // Once the film is over or frozen, taps do nothing and cannot post the message again.
        if (!Ui.Stage.IsPlaying)
        {
            return;
        }

        if (!_alreadySkipOnce)
        {
            _alreadySkipOnce = true;
            Ui.Stage.SkipTo(LastShotAt, SkipPause);
            return;
        }

        Ui.Stage.Freeze();
        OnVideoPlayedDone();
    }
}
