using System.Globalization;

namespace Game.Core;

// Keeping the clock in step with the game server, and the debug offset.
public sealed partial class ServerTimeManager
{
    public const string GM_TIME_OFFSET_TAG = "QV_GM_TIME_OFFSET";

    private const float ResyncSeconds = 30;
    private const float RetrySeconds = 5;

    private float _secondsToResync;
    private bool _requestInFlight;
    private int? _gmTimeOffset;

    /// <summary>Seconds by which the debug console has moved the whole game clock; always 0 outside debug mode.</summary>
    public int GMTimeOffset
    {
        get => GameConstants.DEBUG_MODEL ? _gmTimeOffset ??= Preferences.GetInt(GmOffsetKey) : 0;
        set
        {
            _gmTimeOffset = value;
            Preferences.SetInt(GmOffsetKey, value);
        }
    }

    private static string GmOffsetKey => GameVersion.GetInstance().ClientVersion + GM_TIME_OFFSET_TAG;

    [GameStep(GamePhase.Frame, 7)]
    public void Update()
    {
        if (!_hasGameServerTime || _requestInFlight)
        {
            return;
        }

        _secondsToResync -= Time.Delta;
        if (_secondsToResync <= 0)
        {
            UpdateServerTime();
        }
    }

    /// <summary>Asks the game server for its time, if a user is logged in.</summary>
    public void UpdateServerTime()
    {
        if (AccountSDKProxy.GetInstance().IsLogin())
        {
            _requestInFlight = true;
            var asked = Time.Clock.GetTimestamp();
            NetWorkHelper.UserPostRequest(
                "getservertime",
                GameConstants.ReqTimeOut,
                [],
                (stage, text, _) => OnServerTime(stage, text, Time.Clock.GetElapsedTime(asked).TotalSeconds));
        }
    }

    /// <summary>A count of seconds as "01Day 02:03:04"; -1 stands for the debug offset.</summary>
    public string GetLastTime(int time)
    {
        var span = TimeSpan.FromSeconds(time == -1 ? _gmTimeOffset ?? 0 : time);
        return $"{span.Days:D2}Day {span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
    }

    private void OnServerTime(ConnectStage stage, string text, double secondsOut)
    {
        _requestInFlight = false;
        _secondsToResync = RetrySeconds;
        if (stage == ConnectStage.Success && long.TryParse(text, CultureInfo.InvariantCulture, out var seconds))
        {
            // The server has read its clock at some moment on the way, so a clock that agrees with that stays as it is.
            if (_hasGameServerTime && GetServerTicks_Seconds() - seconds is >= 0 and var ahead && ahead <= secondsOut + 1)
            {
                _secondsToResync = ResyncSeconds;
            }
            else
            {
                SetServerTime(seconds + (long)(secondsOut / 2));
            }
        }
    }
}
