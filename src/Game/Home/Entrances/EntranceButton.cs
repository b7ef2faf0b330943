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
    private (long Seconds, string Wording)? _countDown;

    public Button Face => Parts.Face;

    public RedpointNode Redpoint => Parts.Redpoint;

    public Label Caption => Parts.Caption;

    public CoinFlying Coins => Parts.Icon.GetOrAdd<CoinFlying>();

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
        _countDown = null;
        if (Caption.Key != key)
        {
            Caption.Key = key;
        }
    }

    public void ShowText(string text)
    {
        _countDown = null;
        Caption.Text = text;
    }

    public void ShowCountDown(long seconds, bool toStart)
    {
        // The text is built only when its smaller unit changes.
        var unit = seconds >= TimeHelper.SecondsPerDay ? TimeHelper.SecondsPerHour
            : seconds >= TimeHelper.SecondsPerHour ? TimeHelper.SecondsPerMinute : 1;
        var key = toStart ? "周期活动开始" : "周期活动结束";
        var countDown = (seconds - seconds % unit, Localization.Template(key));
        if (countDown != _countDown)
        {
            var time = $"<color=#41FF59>{TimeHelper.GeneralTimeFormat_2Parts(seconds)}</color>";
            ShowText(Localization.Format(key, time));
            _countDown = countDown;
        }
    }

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
