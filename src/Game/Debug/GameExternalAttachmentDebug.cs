namespace Game.Debug;

/// <summary>Lets a tester play the whole game faster or slower.</summary>
public static class GameExternalAttachmentDebug
{
    public static void SpeedAdjustment(bool enable, float rate)
    {
        if (enable && !(rate > 0))
        {
            throw new ArgumentOutOfRangeException(nameof(rate), rate, "The rate must be above zero.");
        }

        Time.Scale = enable ? rate : 1;
    }
}
