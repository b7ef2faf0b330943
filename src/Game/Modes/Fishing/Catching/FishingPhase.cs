namespace Game.Modes.Fishing;

/// <summary>The steps of a cast. All is decided at <see cref="Cast"/>; the later ones only play it out.</summary>
public enum FishingPhase
{
    Idle = 1,
    Cast,
    Wait,
    SetHook,
    BreakFree,
    BreakFreeViolently,
    CatchResult,
    Show,
}
