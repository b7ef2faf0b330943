/*
 * Draws one row of advice and passes its taps on. Refresh must come first, since it stores the
 * Advice that Explain and both tap handlers read; Explain then overwrites the reason line that
 * Refresh wrote for a locked feature. UIChallengeFailedView calls them in that order and supplies
 * the handlers.
 */
namespace Game.Growth;

/// <summary>A row of advice, with a button that leads to a feature, or one for a video, or none.</summary>
public sealed class UIChallengeFailedItemView : Widget
{
    private UIChallengeFailedItemComponents _ui = null!;

    public DefeatAdvice Advice { get; private set; } = null!;

    public void Refresh(DefeatAdvice advice)
    {
        Advice = advice;
        var canBeTapped = advice.EnableJump2OtherSystem || advice.EnableDisplayVideoButton;
        _ui.Card.Show(canBeTapped ? "ui-card" : "ui-well");
        _ui.Icon.Show(advice.DefeatIcon);
        _ui.Title.Key = advice.DescribeKey;
        _ui.Title.FontSize = canBeTapped ? 38 : 31;
        _ui.Go.Active = advice.EnableJump2OtherSystem;
        _ui.Go.Interactable = !advice.IsLocked;
        _ui.Go.Refused.Set(() => UICommonTools.ShowUnlockTips(advice.Jump));
        _ui.Padlock.Active = _ui.Reason.Active = advice.IsLocked;
        _ui.Reason.Key = TableDatas.GetSystemUnlockTipsKey1(advice.Jump);
        // A row has one button at most, and the jump wins: advice with both a jump and a video
        // shows only Go.
        _ui.Watch.Active = advice.EnableDisplayVideoButton && !advice.EnableJump2OtherSystem;
        if (_ui.Watch.Active)
        {
            _ui.Watch.Show(AdviceVideo.AdOf(advice), $"+{CurrencyHelper.GetCurrencyAdAwardQuantity(advice.CurrencyID)}");
        }
    }

    /// <summary>
    /// Reads Advice at the tap, so a row that is refreshed later hands over its newest advice.
    /// </summary>
    public void SetJumpButton(Action<DefeatAdvice> onTap) => _ui.Go.Clicked.Set(() => onTap(Advice));

    public void SetVideoButton(Action<DefeatAdvice> onTap) => _ui.Watch.Clicked.Set(() => onTap(Advice));

    /// <summary>Says whether the player can act on the advice now, and marks the best of all.</summary>
    public void Explain(bool isBest)
    {
        _ui.Reason.Active = Advice.ReasonKey != null;
        _ui.Reason.Key = Advice.ReasonKey;
        _ui.Reason.Color = Theme.ColorOf(Advice.IsReady ? "text-up" : "text-sub");
        _ui.Go.Show(isBest ? "ui-btn-primary" : "ui-btn-secondary");
        _ui.Best.Active = isBest;
    }

    protected override void OnBuilt() => _ui = UIChallengeFailedItemComponents.Bind(this);
}
