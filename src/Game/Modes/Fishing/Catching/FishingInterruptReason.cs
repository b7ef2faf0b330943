/*
 * Tells listeners whether auto fishing could not deal with its catch or a hand-made cast ended.
 */
namespace Game.Modes.Fishing;

public enum FishingInterruptReason
{
    StopAutoPlay,
    CompleteOnceManually,
}
