namespace Game.Services;

/// <summary>
/// The button of a video offer. It follows its offer's cool-down and readiness by itself, and lights the red point inside it while the
/// video can be watched; what a tap does is up to its owner.
/// </summary>
public sealed class UIVideoButton : Button
{
    private RedpointNode? _redpoint;
    private bool _initialized;
    private string? _offerText;
    private string? _uselessKey;

    public int AdID { get; set; }

    public EnableStatusType EnableStatusType { get; set; }

    /// <summary>Counts down in minutes or seconds instead of hours, minutes and seconds.</summary>
    public bool SpecialTimeFormat { get; set; }

    public bool ListenTheCDOfAdModule { get; set; } = true;

    public bool CareAdReadyOrNot { get; set; } = true;

    private UIVideoButtonComponents Parts => field ??= UIVideoButtonComponents.Bind(this);

    /// <summary>
    /// Offers the video of an advertisement, with today's plays left, as things stand now. It rests while its reward would be of no use,
    /// for which the last argument names the reason.
    /// </summary>
    public void Show(int adID, string text, string? uselessKey = null)
    {
        (AdID, _uselessKey) = (adID, uselessKey);
        var isUsedUp = AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(adID, out var playsLeft);
        var secondsLeft = AdSystem.GetInstance().GetModuleSchedulerCountdown(adID);
        SetTexts(text, playsLeft is "" or "-" ? "" : Localization.Format("video_plays_left", playsLeft));
        SwitchPartAndSetInteractable_logic(!isUsedUp && secondsLeft > 0, !isUsedUp && secondsLeft <= 0);
        SetCountdown(secondsLeft);
        _offerText = text;
    }

    /// <summary>Fills the look; a second line makes it the summon look.</summary>
    public void SetTexts(string text, string note = "")
    {
        _offerText = null;
        EnableStatusType = note.Length > 0 ? EnableStatusType.Summon : EnableStatusType.Common;
        Parts.ButtonDesc.Text = Parts.SummonDesc_0.Text = text;
        Parts.SummonDesc_1.Text = note;
        SwitchPart(Parts.CDPart.Active);
    }

    public void Init()
    {
        if (_initialized)
        {
            return;
        }

        if (ListenTheCDOfAdModule)
        {
            MSG_AD_COUNTDOWN.Listen(Scope, AdCountdownFunc);
        }

        if (CareAdReadyOrNot)
        {
            MSG_AD_READY.Listen(Scope, OnAdReadyFunc);
            MSG_AD_NOT_READY.Listen(Scope, OnAdNotReadyFunc);
        }

        _initialized = true;
    }

    public void SwitchPart(bool showCDPart)
    {
        Parts.CDPart.Active = showCDPart;
        Parts.CommonPart.Active = !showCDPart && EnableStatusType == EnableStatusType.Common;
        Parts.SummonPart.Active = !showCDPart && EnableStatusType == EnableStatusType.Summon;
    }

    public void SetInteractable(bool interactable)
    {
        Interactable = interactable;
        Parts.CommonIcon.Grey = Parts.SummonIcon.Grey = !interactable;
        _redpoint?.ActiveValue = interactable;
    }

    public void SetCountdown(int seconds)
    {
        if (seconds > 0 && Parts.CD.ActiveInTree)
        {
            Parts.CD.Text = SpecialTimeFormat
                ? TimeHelper.FormatTime_Min_Sec(seconds)
                : TimeHelper.FormatTime(TimeFomatTypeEnum.HAVE_HOUR, seconds);
        }
    }

    protected override void OnBuilt()
    {
        _redpoint = Children.OfType<RedpointNode>().FirstOrDefault();
        SwitchPart(showCDPart: false);
        Refused.Add(ExplainRest);
        MSG_PAST_DAYS.Listen(Scope, _ => ShowNewPlays());
        Init();
    }

    private void ShowNewPlays()
    {
        if (_offerText is { } text)
        {
            Show(AdID, text, _uselessKey);
        }
    }

    // An owner who counts the plays by its own rule also has its own reason.
    private void ExplainRest()
    {
        if (AdID > 0)
        {
            UICommonTools.ShowTips(
                _uselessKey ?? (AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID) ? "rest_today" : "暂无广告提示文字"));
        }
    }

    private void SwitchPartAndSetInteractable_logic(bool showCDPart, bool interactable)
    {
        SwitchPart(showCDPart);
        SetInteractable(interactable && _uselessKey == null);
    }

    private void AdCountdownFunc(int adID, int countdown)
    {
        if (adID != AdID)
        {
            return;
        }

        var isUsedUp = AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID);
        SwitchPartAndSetInteractable_logic(!isUsedUp && countdown > 0, !isUsedUp && countdown <= 0);
        SetCountdown(countdown);
    }

    private void OnAdReadyFunc(int adID)
    {
        if (adID == AdID)
        {
            SwitchPartAndSetInteractable_logic(showCDPart: false, interactable: true);
        }
    }

    private void OnAdNotReadyFunc() => _redpoint?.ActiveValue = false;
}
