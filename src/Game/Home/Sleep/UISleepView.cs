/*
 * Refreshes the clock, battery, level and status line about once a second and lowers the picture
 * rate while it is open. The slider drives the figure and the hint through FollowSlider, and the
 * end of a drag lets TryUnlock decide. Waking goes through Dismiss, which posts MSG_SYSTEM_SLEEP
 * with false.
 */
namespace Game.Home;

/// <summary>The power-saving screen: time, battery and the level being played, until the slider or the escape key ends it.</summary>
public sealed class UISleepView : UIBaseView<UISleepComponents>
{
    private const float UnlockShare = 0.95f;
    private const int StretchesPerSlide = 3;
    private const float HintFadeRate = 3;
    private const int FramesPerPicture = 3;

    private static readonly string[] StatusKeys = ["省电模式key01", "省电模式key02", "省电模式key03", "省电模式key04"];

    private int _status;
    private float _secondsToRefresh;

    /// <summary>
    /// Only posts the message and does not call CloseSelf, so a listener has to close the view.
    /// </summary>
    public override void Dismiss() => MSG_SYSTEM_SLEEP.Post(false);

    protected override void OnLoadedFunction()
    {
        ClosesOnEscape = true;
        Ui.Unlock.Changed.Add(FollowSlider);
        Ui.Unlock.DragEnded.Add(_ => TryUnlock());

        // A plain click on the track moves the knob too, but only a drag may wake the game.
        Ui.Unlock.Clicked.Add(() => Ui.Unlock.Value = 0);
    }

    protected override void OnOpenFunction()
    {
        Ui.Unlock.Value = 0;
        Refresh();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        // A touch brings back a picture on every frame, so that the slider follows the finger.
        Screen.FramesPerPicture = Input.IsPointerDown ? 1 : FramesPerPicture;
        _secondsToRefresh -= deltaTime;
        if (_secondsToRefresh <= 0)
        {
            Refresh();
        }
    }

    /// <summary>
    /// The rate belongs to the whole screen and would otherwise stay at 3 after this view has gone.
    /// </summary>
    protected override void OnCloseFunction() => Screen.FramesPerPicture = 1;

    private static string LevelLine()
    {
        var levelId = GameServer.GetInstance().LevelHelper.CurrentEpisodeID;
        // Without a table row for the current level the line stays blank.
        if (LevelTableDataCenter.GetInstance().GetLevelTableData(levelId) is not { } level)
        {
            return "";
        }

        var themed = GameControl.GetCurrentStateId() == GameConstants.GAME_STATE_ACTIVITY_THEME;
        var number = themed ? Localization.Format(level.levelNumberShowing) : level.levelNumberShowing;
        return $"{level.Name} {number}";
    }

    private void Refresh()
    {
        _secondsToRefresh = 1;
        // Advances before it is shown, so the first refresh takes index 1, and index 3 is followed
        // by 0.
        _status = (_status + 1) % StatusKeys.Length;
        // A negative level counts as unknown and is shown as full.
        var charge = Device.Current.BatteryLevel is var known and >= 0 ? known : 1;
        // Some cultures put a narrow no-break space before AM or PM; a plain space takes its
        // place.
        Ui.Clock.Text = DeviceClock.Now.ToString("t", Device.Current.SystemCulture).Replace('\u202F', ' ');
        // The cast cuts off the fraction, so 0.999 reads 99% and only a full charge reads 100%.
        Ui.Power.Text = $"{(int)(charge * 100)}%";
        Ui.Battery.Value = charge;
        Ui.Level.Text = LevelLine();
        Ui.Status.Key = StatusKeys[_status];
    }

    // The giant stretches awake, three times along the way.
    private void FollowSlider(float share)
    {
        // Each third of the way is one stretch, turned into an angle from 0 to pi. At a share of
        // 1/6 the sine is 1 and the height 1.5; at 1/4 sine and cosine cancel out and the height
        // is 1 again, where Max holds it for the rest of the stretch.
        var (sin, cos) = MathF.SinCos(share * StretchesPerSlide % 1 * MathF.PI);
        Ui.Walker.LocalScale = new Vector2(1, 1 + Math.Max(0, (sin + Math.Min(cos, 0)) / 2));
        // The hint has faded out after a third of the way.
        Ui.Hint.Alpha = Math.Max(0, 1 - (share * HintFadeRate));
    }

    private void TryUnlock()
    {
        // A drag that ends at 0.95 or more wakes the game; one that ends at 0.94 sends the knob
        // back.
        if (Ui.Unlock.Value >= UnlockShare)
        {
            Dismiss();
            return;
        }

        Ui.Unlock.Value = 0;
    }
}
