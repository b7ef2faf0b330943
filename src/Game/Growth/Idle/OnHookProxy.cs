/*
 * Gives the idle reward code access to its saved data. Gold is stored as RTSOperationData and
 * converted on each read and write, so a changed amount counts only once it is assigned back.
 * Accrued and ExtendBonus each join the gold, peculiarity and props of one pot into an IdlePot;
 * OnHookSystem fills or empties such a pot and assigns it to save the result.
 */
namespace Game.Growth;

/// <summary>Keeps the two pots of idle rewards and the stamps that fill them.</summary>
public sealed class OnHookProxy : ArchiveStore<OnHookProxy, RTSOnHookData>
{
    /// <summary>
    /// In seconds; 0 until the idle system first opens for the player, which sets it to the current
    /// time.
    /// </summary>
    public long timeStamp_StartTiming { get => Data.TimeStamp_StartTiming; set => Data.TimeStamp_StartTiming = value; }

    /// <summary>
    /// The end of the time already paid into the pile. It can lie ahead of the clock when that has
    /// been set back.
    /// </summary>
    public long timeStamp_LastCalculateAwawrd
    {
        get => Data.TimeStamp_LastCalculateAwawrd;
        set => Data.TimeStamp_LastCalculateAwawrd = value;
    }

    /// <summary>
    /// The start of the rest before the next extra pile; 0 means that none has begun, and the pile
    /// is then due at once.
    /// </summary>
    public long timeStamp_ExtendBonus_StartTiming
    {
        get => Data.TimeStamp_ExtendBonus_StartTiming;
        set => Data.TimeStamp_ExtendBonus_StartTiming = value;
    }

    /// <summary>The table's rate at the last accrual, before the player's bonus.</summary>
    public OperationData DropGoldCountPerMinute
    {
        get => OperationData.ReadRTSOperationData(Data.DropGoldCountPerMinute);
        set => Data.DropGoldCountPerMinute = value.ToRTSOperationData();
    }

    public OperationData goldCount_Received
    {
        get => OperationData.ReadRTSOperationData(Data.GoldCount_Received);
        set => Data.GoldCount_Received = value.ToRTSOperationData();
    }

    public KwdDictionary<int, int> propID2Count => Data.PropID2Count_Gained;

    public long peculiarityCount_Received { get => Data.PeculiarityCount_Received; set => Data.PeculiarityCount_Received = value; }

    public OperationData goldCount_ExtendBonus
    {
        get => OperationData.ReadRTSOperationData(Data.GoldCount_ExtendBonus);
        set => Data.GoldCount_ExtendBonus = value.ToRTSOperationData();
    }

    public KwdDictionary<int, int> propID2Count_ExtendBonus => Data.PropID2Count_ExtendBonus;

    public long peculiarityCount_ExtendBonus { get => Data.PeculiarityCount_ExtendBonus; set => Data.PeculiarityCount_ExtendBonus = value; }

    /// <summary>A copy of what has piled up since the last collection.</summary>
    public IdlePot Accrued
    {
        get => new(goldCount_Received, peculiarityCount_Received, propID2Count);
        set
        {
            (goldCount_Received, peculiarityCount_Received) = (value.Gold, value.Peculiarity);
            Data.PropID2Count_Gained = Stored(value.Props);
        }
    }

    /// <summary>A copy of the extra pot that a video pays.</summary>
    public IdlePot ExtendBonus
    {
        get => new(goldCount_ExtendBonus, peculiarityCount_ExtendBonus, propID2Count_ExtendBonus);
        set
        {
            (goldCount_ExtendBonus, peculiarityCount_ExtendBonus) = (value.Gold, value.Peculiarity);
            Data.PropID2Count_ExtendBonus = Stored(value.Props);
        }
    }

    private static KwdDictionary<int, int> Stored(IReadOnlyDictionary<int, int> props)
    {
        // Copies into a new dictionary, so that later changes to the pot do not reach the saved
        // counts.
        var stored = new KwdDictionary<int, int>();
        foreach (var (id, count) in props)
        {
            stored.Add(id, count);
        }

        return stored;
    }
}
