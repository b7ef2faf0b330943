public enum FishingInterruptReason
{
    StopAutoPlay,
    CompleteOnceManually,
}
