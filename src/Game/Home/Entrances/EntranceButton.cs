namespace Game.Home;

/// <summary>The round button of an entry with its icon, caption and red point.</summary>
public sealed class EntranceButton : Widget
{
    public const string AwardIcon = "icon-gift";

    private const float WiggleEvery = 4;
    private const float WiggleSeconds = 0.6f;
    private const float WiggleDegrees = 14;
    private const float WiggleSwings = 3;

    private string _icon = "";
    private bool _wiggles;
    private (long Seconds, string Wording) _countDown;

    public Button Face => Parts.Face;

    public RedpointNode Redpoint => Parts.Redpoint;

    public Label Caption => Parts.Caption;

    /// <summary>The count-down, shown while there is one.</summary>
    public Label TimeLeft => Parts.TimeLeft;

    public CoinFlying Coins => Parts.Icon.GetOrAdd<CoinFlying>();

    /// <summary>A padlock on a darkened icon.</summary>
    public bool IsLocked
    {
        get => Parts.Lock.Active;
        set
        {
            if (Parts.Lock.SetActive(value))
            {
                Parts.Face.Color = Parts.Icon.Color = Caption.Color = value ? Theme.ColorOf("tab-locked") : Color.White;
            }
        }
    }

    /// <summary>A golden ring, for something that is switched on.</summary>
    public bool Glows { get => Parts.Glow.Active; set => Parts.Glow.Active = value; }

    private EntranceButtonComponents Parts => field ??= EntranceButtonComponents.Bind(this);

    public void ShowIcon(string sprite, bool wiggles)
    {
        _wiggles = wiggles;
        if (sprite != _icon)
        {
            _icon = sprite;
            Parts.Icon.Show(sprite);
        }
    }

    public void ShowName(string key)
    {
        if (Caption.Key != key)
        {
            Caption.Key = key;
        }
    }

    /// <summary>The time left, across the foot of the icon; 0 takes it away.</summary>
    /// <param name="key">A text around the time, if any.</param>
    /// <param name="inThreeParts">Shows also the minutes of a time of days.</param>
    public void ShowCountDown(long seconds, string key = "", bool inThreeParts = false)
    {
        Parts.TimePlate.Active = seconds > 0;

        // The text is built only when its smallest unit changes.
        var unit = seconds >= TimeHelper.SecondsPerDay ? (inThreeParts ? TimeHelper.SecondsPerMinute : TimeHelper.SecondsPerHour)
            : seconds >= TimeHelper.SecondsPerHour && !inThreeParts ? TimeHelper.SecondsPerMinute : 1;
        var countDown = (seconds - seconds % unit, key == "" ? "" : Localization.Template(key));
        if (countDown == _countDown)
        {
            return;
        }

        _countDown = countDown;
        var time = inThreeParts ? TimeHelper.GeneralTimeFormat_3Parts(seconds) : TimeHelper.GeneralTimeFormat_2Parts(seconds);
        Parts.TimeLeft.Text = seconds <= 0 ? "" : key == "" ? time : Localization.Format(key, time);
    }

    public void RefuseLocked() => Parts.Lock.Refuse();

    /// <summary>Arrives with a burst, so that the player notices something new.</summary>
    public void Announce()
    {
        Parts.Face.PopIn(from: 0.2f);
        Parts.Burst.Play();
    }

    protected override void Tick(float seconds)
    {
        var phase = (float)(Time.RealTime % WiggleEvery) / WiggleSeconds;
        Parts.Icon.LocalRotation = _wiggles && phase < 1 ? WiggleDegrees * MathF.Sin(phase * WiggleSwings * MathF.Tau) * (1 - phase) : 0;
    }
}
