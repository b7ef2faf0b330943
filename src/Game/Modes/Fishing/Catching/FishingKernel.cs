/*
 * Drives the cast as a state machine. Update adds up time, IsDone tells whether the phase is over,
 * Next picks the one after it, MoveTo closes the old phase and Begin opens the new one. Entering
 * Cast lets CatchDecision settle the outcome in FishingResultProxy, and the later phases read it
 * from there. Ready has to run once before the updates, to hook up the messages and restore a
 * catch.
 */
using static Game.Modes.Fishing.FishingConstant;
using static Game.Modes.Fishing.FishingPhase;

namespace Game.Modes.Fishing;

/// <summary>Walks casts through their phases. It runs everywhere, so auto fishing goes on while the player is away.</summary>
public sealed class FishingKernel
{
    private float _elapsed;
    /// <summary>
    /// Remembers how Show began, because Show ends when the hook is empty and the result can no
    /// longer tell.
    /// </summary>
    private bool _wasHooked;

    public FishingPhase Phase { get; private set; } = Idle;

    /// <summary>The seconds that the current phase takes.</summary>
    public float Duration { get; private set; }

    /// <summary>
    /// Capped at 1, since Idle may outlast its time while it waits for a tap; a phase without
    /// duration counts as complete.
    /// </summary>
    public float Progress => Duration > 0 ? Math.Min(1, _elapsed / Duration) : 1;

    /// <summary>The player has tapped, and the cast starts as soon as the rod is ready.</summary>
    public bool IsCastAsked { get; private set; }

    public bool IsFishing => IsCastAsked || Result.IsAutoPlay || Phase is not (Idle or Show);

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    /// <summary>
    /// Already known when a phase begins, so both the begin and the end message carry it. A fish
    /// due to escape counts as failed from SetHook on, but each struggle fails just if the escape
    /// belongs to it.
    /// </summary>
    private bool IsSuccessed => Phase switch
    {
        SetHook or CatchResult => Result.IsItemOnHook,
        BreakFree or BreakFreeViolently => !Result.HasEscapedIn(Phase),
        Show => _wasHooked,
        _ => true,
    };

    /// <summary>
    /// Show has no time limit: it lasts until the catch is taken, or ends at the next update if
    /// there was none.
    /// </summary>
    private bool IsDone => Phase switch
    {
        Idle => _elapsed >= Duration && (IsCastAsked || Result.IsAutoPlay),
        Show => !Result.IsItemOnHook,
        _ => _elapsed >= Duration,
    };

    /// <summary>
    /// An escape in BreakFree (5) goes straight to CatchResult (7), as does an item without a
    /// violent phase; a king that is on the hook goes through 6. The rest relies on the order of
    /// the enum.
    /// </summary>
    private FishingPhase Next => Phase switch
    {
        BreakFree when !IsSuccessed || !(Result.IsKing || Result.Item.HasBreakFreeViolentlyPhase) => CatchResult,
        Show => Idle,
        _ => Phase + 1,
    };

    /// <summary>A catch that was left on the hook is still there after a restart.</summary>
    public void Ready()
    {
        Result.IsAutoPlay = false;
        MSG_FISHING_CLICK_MAIN_VIEW.Listen(SingletonManager.UserScope, OnTap);
        MSG_FISHING_AUTO_PLAY_SWITCH.Listen(SingletonManager.UserScope, OnSwitchAutoPlay);
        // Begin rather than MoveTo, as no phase has ended that could be reported.
        Begin(Result.IsItemOnHook ? Show : Idle);
    }

    /// <summary>
    /// Moves on by one phase at most per call, and time beyond the phase's end is dropped.
    /// </summary>
    public void Update(float deltaTime)
    {
        _elapsed += deltaTime;
        if (IsDone)
        {
            MoveTo(Next);
        }
    }

    /// <summary>Jumps a cast that ran unseen to its end.</summary>
    public void TryIngorePhases()
    {
        // Idle has drawn nothing yet; in the phases up to Show the outcome is settled, so just the
        // waiting is skipped.
        if (Phase is not (Idle or Show))
        {
            MoveTo(Show);
        }
    }

    public static void TryShowResultView()
    {
        if (!UIManager.GetInstance().PanelIsOpen<UIFishingResultView>())
        {
            UIManager.GetInstance().Open<UIFishingResultView>();
        }
    }

    /// <summary>
    /// Checks for one unit and shows a tip if it is missing; nothing is spent here.
    /// </summary>
    private static bool HasStamina()
    {
        if (CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_FISH_PHYSICAL, 1))
        {
            return true;
        }

        UICommonTools.ShowTips("tips文字key13");
        return false;
    }

    private static void Interrupt(FishingInterruptReason reason, int itemID)
    {
        MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        MSG_FISHING_ON_INTERRUPT.Post(reason, itemID);
    }

    private static void OnSwitchAutoPlay(bool isOn)
    {
        // Interrupt posts false even if auto fishing is off, so repeats must not be announced as
        // changes.
        if (isOn == Result.IsAutoPlay)
        {
            return;
        }

        Result.IsAutoPlay = isOn;
        MSG_FISHING_ON_AUTO_PLAY_CHANGED.Post(isOn);
        if (isOn)
        {
            BIEventHelper.SendEvent("FishingCommission", ("commission_start", 1));
        }
    }

    /// <summary>
    /// Wait is drawn afresh on each call. The struggles read the drawn item, so they need a result;
    /// a king's violent struggle has a fixed time that tackle does not change.
    /// </summary>
    private static float DurationOf(FishingPhase phase) => phase switch
    {
        Idle => TIME_ILDE_PHASE,
        Cast => TIME_CAST_PHASE,
        FishingPhase.Wait => FishingAttributeFormula.GetAdjustWaitTime(Rng.Range(TIME_WAIT_PHASE_MIN_VALUE, TIME_WAIT_PHASE_MAX_VALUE)),
        SetHook => TIME_SETHOOK_PHASE,
        BreakFree => FishingAttributeFormula.GetAdjustWaitTime(Result.Item.BreakFreeTime),
        BreakFreeViolently when Result.IsKing => FishBaseConfig.Float(FishParameter.KingStruggleSeconds),
        BreakFreeViolently => FishingAttributeFormula.GetAdjustWaitTime(Result.Item.BreakFreeViolentlyTime),
        CatchResult => TIME_CATCH_RESULT_PHASE,
        _ => 0,
    };

    /// <summary>
    /// A tap opens the catch in Show or asks for a cast in Idle, and is ignored otherwise. Begin
    /// clears the request.
    /// </summary>
    private void OnTap()
    {
        if (Phase == Show && Result.IsItemOnHook)
        {
            TryShowResultView();
        }
        else if (Phase == Idle && !Result.IsAutoPlay && HasStamina())
        {
            IsCastAsked = true;
            MSG_FISHING_START.Post();
        }
    }

    private void MoveTo(FishingPhase next)
    {
        // Leaving Show wipes the result first, so its end message carries item -1.
        if (Phase == Show)
        {
            Result.Reset();
        }

        // Must come before Begin, which replaces the phase that this reports.
        MSG_FISHING_END_PHASE.Post(Phase, IsSuccessed, Result.Data.ItemID);
        Begin(next);
    }

    private void Begin(FishingPhase phase)
    {
        (Phase, Duration, _elapsed, IsCastAsked) = (phase, DurationOf(phase), 0, false);
        switch (phase)
        {
            case Idle:
                BeginIdle();
                break;
            case Cast:
                CatchDecision.Cast();
                break;
            case Show:
                BeginShow();
                break;
        }

        // Posted last, so that listeners to Cast already get the drawn item.
        MSG_FISHING_BEGIN_PHASE.Post(phase, IsSuccessed, Result.Data.ItemID);
    }

    private static void BeginIdle()
    {
        Result.Reset();
        // Casts by hand are checked in OnTap instead.
        if (Result.IsAutoPlay && !HasStamina())
        {
            MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        }
    }

    private void BeginShow()
    {
        // Read before AutoFishing may empty the hook.
        _wasHooked = Result.IsItemOnHook;
        // An escaped item still has its ID in the data, so -1 is what marks an empty hook here.
        var itemID = _wasHooked ? Result.Data.ItemID : -1;
        if (!Result.IsAutoPlay)
        {
            Interrupt(FishingInterruptReason.CompleteOnceManually, itemID);
        }
        else if (_wasHooked && !AutoFishing.Disposition())
        {
            Interrupt(FishingInterruptReason.StopAutoPlay, itemID);
        }
    }
}
