namespace Game.Battle;

/// <summary>The clock of the level strip: the level's time limit or the area's, whichever ends first.</summary>
public sealed class LevelCountdown(Widget clock, Label text, Slider bar)
{
    private const int HurrySeconds = 5;

    private static readonly Color Hurry = Color.FromRgb(0xFF6B62);

    private float _areaTotal;
    private float _areaLeft;
    private float _levelLeft = float.MaxValue;
    private int _shownSeconds = -1;

    public void BeginArea(Area area)
    {
        _areaLeft = _areaTotal = area.isTimeLimit ? area.limitTime + LevelBonuses.ExtraSeconds : 0;
        _levelLeft = float.MaxValue;
        clock.Active = false;
        bar.Value = 1;
    }

    public void Stop()
    {
        _areaTotal = 0;
        clock.Active = false;
    }

    public void Update()
    {
        // Like the area's own timer, it waits while the level is paused.
        if (_areaTotal > 0 && !Scheduler.Scheduler.GetInstance().IsLevelPaused)
        {
            _areaLeft = Math.Max(0, _areaLeft - Time.Delta);
            if (_areaLeft < _levelLeft)
            {
                Show(_areaLeft, _areaTotal);
            }
        }
    }

    /// <summary>Hears of the level's own limit, which reports itself every frame.</summary>
    public void ShowLevelLimit(float remaining, float total)
    {
        _levelLeft = remaining;
        if (_areaTotal == 0 || remaining <= _areaLeft)
        {
            Show(remaining, total);
        }
    }

    private void Show(float remaining, float total)
    {
        clock.Active = true;
        bar.Value = remaining / total;
        var seconds = (int)remaining;
        if (seconds == _shownSeconds)
        {
            return;
        }

        _shownSeconds = seconds;
        text.Text = TimeHelper.GetOnlySecondTimeFormat(seconds);
        text.Color = seconds < HurrySeconds ? Hurry : Color.White;
        if (seconds < HurrySeconds)
        {
            clock.Bump();
        }
    }
}
