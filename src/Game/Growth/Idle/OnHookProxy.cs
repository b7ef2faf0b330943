namespace Game.Growth;

/// <summary>Keeps the two pots of idle rewards and the stamps that fill them.</summary>
public sealed class OnHookProxy : ArchiveStore<OnHookProxy, RTSOnHookData>
{
    public long timeStamp_StartTiming { get => Data.TimeStamp_StartTiming; set => Data.TimeStamp_StartTiming = value; }

    public long timeStamp_LastCalculateAwawrd
    {
        get => Data.TimeStamp_LastCalculateAwawrd;
        set => Data.TimeStamp_LastCalculateAwawrd = value;
    }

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

    public OperationData goldCount_Received => OperationData.ReadRTSOperationData(Data.GoldCount_Received);

    public KwdDictionary<int, int> propID2Count => Data.PropID2Count_Gained;

    public long peculiarityCount_Received => Data.PeculiarityCount_Received;

    public OperationData goldCount_ExtendBonus => OperationData.ReadRTSOperationData(Data.GoldCount_ExtendBonus);

    public KwdDictionary<int, int> propID2Count_ExtendBonus => Data.PropID2Count_ExtendBonus;

    public long peculiarityCount_ExtendBonus => Data.PeculiarityCount_ExtendBonus;

    /// <summary>A copy of what has piled up since the last collection.</summary>
    public IdlePot Accrued
    {
        get => new(goldCount_Received, peculiarityCount_Received, propID2Count);
        set
        {
            Data.GoldCount_Received = value.Gold.ToRTSOperationData();
            Data.PeculiarityCount_Received = value.Peculiarity;
            Data.PropID2Count_Gained = Stored(value.Props);
        }
    }

    /// <summary>A copy of the extra pot that a video pays.</summary>
    public IdlePot ExtendBonus
    {
        get => new(goldCount_ExtendBonus, peculiarityCount_ExtendBonus, propID2Count_ExtendBonus);
        set
        {
            Data.GoldCount_ExtendBonus = value.Gold.ToRTSOperationData();
            Data.PeculiarityCount_ExtendBonus = value.Peculiarity;
            Data.PropID2Count_ExtendBonus = Stored(value.Props);
        }
    }

    private static KwdDictionary<int, int> Stored(IReadOnlyDictionary<int, int> props)
    {
        var stored = new KwdDictionary<int, int>();
        foreach (var (id, count) in props)
        {
            stored.Add(id, count);
        }

        return stored;
    }
}
