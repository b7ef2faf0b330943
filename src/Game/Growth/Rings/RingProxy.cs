namespace Game.Growth;

/// <summary>Keeps the ring bag and which ring is worn.</summary>
public sealed class RingProxy : ArchiveStore<RingProxy, RTSRingData>
{
    public int RingCount => Data.DataDic.Count();

    /// <summary>In the order in which they were found.</summary>
    public IEnumerable<RTSRingItemData> Rings => Data.DataDic.Values().OrderBy(ring => ring.InstanceID);

    public int CurrentRingInstanceID { get => Data.CurrentRingInstanceID; set => Data.CurrentRingInstanceID = value; }

    public RTSRingItemData? CurrentRing => GetRingItemData(CurrentRingInstanceID);

    public int CurrentRingLv => CurrentRing?.Lv ?? 1;

    public int AllIntensifyTimes => Data.TotalIntensifyTimes;

    public int AllDecomposeTimes => Data.TotalDecomposeTimes;

    public RTSRingItemData? GetRingItemData(int instanceID) => Data.DataDic.GetValueOrDefault(instanceID);

    /// <summary>Answers the new ring's instance id, or 0 for an unknown kind. Callers ask beforehand whether the bag is full.</summary>
    public int AddRing(int id, int lv, IEnumerable<(string Mark, float Value, bool Display)> subAttributeList)
    {
        if (Rows<RingTableData>.Find(id) is null)
        {
            return 0;
        }

        var ring = new RTSRingItemData { ID = id, Lv = lv, InstanceID = ++Data.RingInstanceIDBasicNum };
        foreach (var (mark, value, display) in subAttributeList)
        {
            ring.SubAttributeList.Add(new RTSRingSubAttributeData { AttributeMark = mark, AttributeValue = value, Display = display });
        }

        Data.DataDic[ring.InstanceID] = ring;
        MSG_RING_ADD.Post(ring.InstanceID);
        return ring.InstanceID;
    }

    public void IntensifyRing(RTSRingItemData ring)
    {
        ring.EnhancementLv++;
        Data.TotalIntensifyTimes++;
    }

    public void DeleteRing(int instanceID)
    {
        Data.DataDic.Remove(instanceID);
        Data.TotalDecomposeTimes++;
    }
}
