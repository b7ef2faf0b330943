/*
 * Submit stores an answer in the player's record and restarts the timer; StartTimer then prompts
 * at once or schedules PopupView for the end of the rest. Progress lives in the record, so the
 * time left can be worked out anew at each start. IsDone ends the cycle.
 */
namespace Game.Services;

/// <summary>Asks for a rating: at the unlock, then after each answer's rest, until the player is happy or has been asked enough.</summary>
public sealed class EvaluationScoreSystem : SingletonObject<EvaluationScoreSystem>
{
    public const int HappyStars = 4;

    /// <summary>
    /// The rest after an answer sits at this index plus its stars, so 0 to 3 stars read 79 to 82.
    /// With four or more, IsDone is true and no rest is looked up.
    /// </summary>
    private const int FirstRestConfig = 79;
    private const int MostAnswersConfig = 83;

    private IDisposable? _timer;

    private static Player Record => Player.GetInstance();

    private static bool IsDone =>
        Record.EvaluationScore_LastStarNum >= HappyStars || Record.EveluationScore_PopupTimes >= BaseConfig.Int(MostAnswersConfig);

    [GameStep(GamePhase.StartUp, 36)]
    public void Init() => SystemManagement.WhenOpen(SystemIds.AppRating, SingletonManager.UserScope, StartTimer);

    public void Submit(int starNum)
    {
        // These three come before StartTimer, which reads them to find out whether and when to ask
        // again.
        Record.EvaluationScore_LastStarNum = starNum;
        Record.EvaluationScore_LastPopupTime = TimeHelper.GetTimeStamp();
        Record.EveluationScore_PopupTimes++;
        StartTimer();
        BIEventHelper.SendEvaluationScore(starNum);
        if (starNum >= HappyStars)
        {
            MSG_SYSTEM_APPSTORE_REVIEW.Post();
        }
    }

    // The first prompt comes at once, the later ones wait for their turn.
    private static void PopupView()
    {
        if (UIManagerExtension.MayInterrupt && !IsDone && !UIManager.GetInstance().PanelIsOpen<UIEvaluationScoreView>())
        {
            UIManager.GetInstance().Open<UIEvaluationScoreView>(
                new UIModel { ignorePopupQueue = Record.EveluationScore_PopupTimes == 0 });
        }
    }

    private void StartTimer()
    {
        _timer?.Dispose();
        if (IsDone)
        {
            return;
        }

        var rest = BaseConfig.Long(FirstRestConfig + Record.EvaluationScore_LastStarNum) * TimeHelper.SecondsPerHour;
        // A rest of 2 hours is 7200 seconds; 1200 seconds after the answer, 6000 are left.
        var secondsLeft = Record.EvaluationScore_LastPopupTime + rest - TimeHelper.GetTimeStamp();
        if (secondsLeft < 1)
        {
            PopupView();
        }
        else
        {
            _timer = SingletonManager.UserScope.After(secondsLeft * TimeHelper.MillisecondsPerSecond, PopupView);
        }
    }
}
