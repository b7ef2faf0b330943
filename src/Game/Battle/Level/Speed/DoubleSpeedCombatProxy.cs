namespace Game.Battle;

/// <summary>The store of the timed double speed.</summary>
public sealed class DoubleSpeedCombatProxy : ArchiveStore<DoubleSpeedCombatProxy, RTSDoubleSpeedCombatData>
{
    public long InForceTime
    {
        get => Data.InForceTime;
        set
        {
            if (value != Data.InForceTime)
            {
                Data.InForceTime = value;
            }
        }
    }

    /// <summary>A save from before the free offer holds 0, and still has it to come.</summary>
    public int FreeTimes => Data.FreeTimes == 0 ? 1 : Data.FreeTimes;

    public void UseFreeTime() => Data.FreeTimes = -1;
}
