namespace Game.Core;

/// <summary>What the loading screen shows: a bar that follows a source or a stopwatch, and one line of text or text key.</summary>
public sealed class UILoadingModel : UIModel
{
    private const float ProgressWithoutSource = 0.98f;

    private readonly float _duration;
    private readonly Func<float>? _getProgress;
    private readonly Func<string>? _getDescription;
    private readonly Func<bool>? _endProgress;

    /// <summary>A bar that fills in <paramref name="duration"/> seconds, or at once when <paramref name="endProgress"/> says so.</summary>
    public UILoadingModel(float duration, Func<string>? getDescription, Func<bool>? endProgress) =>
        (loadingType, _duration, _getDescription, _endProgress) = (eLoadingType.FixedDuration, duration, getDescription, endProgress);

    public UILoadingModel(Func<float>? getProgress, Func<string>? getDescription) =>
        (loadingType, _getProgress, _getDescription) = (eLoadingType.FlexibleProgress, getProgress, getDescription);

    public enum eLoadingType
    {
        FixedDuration,
        FlexibleProgress,
    }

    public eLoadingType loadingType { get; }

    public bool AutoCloseWhenProgressEqualTo1 { get; set; }

    /// <summary>The seconds that a fixed-duration bar has run.</summary>
    public float Duration { get; private set; }

    /// <summary>When set, the loading has failed, and a button that calls this takes the place of the bar.</summary>
    public Action? Retry { get; init; }

    public string Description => _getDescription?.Invoke() ?? "";

    /// <summary>Moves on by one frame and gives the progress from 0 to 1.</summary>
    public float Advance(float deltaTime)
    {
        if (loadingType == eLoadingType.FlexibleProgress)
        {
            return Math.Clamp(_getProgress?.Invoke() ?? ProgressWithoutSource, 0, 1);
        }

        if (_duration == 0 || _endProgress?.Invoke() == true)
        {
            return 1;
        }

        Duration += deltaTime;
        return Math.Clamp(Duration / _duration, 0, 1);
    }
}
