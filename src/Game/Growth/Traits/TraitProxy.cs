namespace Game.Growth;

/// <summary>The trait slots, and the four sets that the player can put aside.</summary>
public sealed class TraitProxy : ArchiveStore<TraitProxy, RTSTrait>
{
    public const int SlotCount = 5;

    private const int PreciousGrade = 7;
    private const int HighestGrade = 8;

    public KwdList<RTSTraitItem> Slots => Data.TraitList;

    public KwdList<RTSTraitItem>[] SavedSets => [Data.TraitListSave1, Data.TraitListSave2, Data.TraitListSave3, Data.TraitListSave4];

    /// <summary>Whether overwriting these slots deserves a second question.</summary>
    public static bool HasUnlockedPrecious(IEnumerable<RTSTraitItem> slots) =>
        slots.Any(slot => !slot.IsLock && Grade(slot) >= PreciousGrade);

    public int GetLockedCount() => Slots.Count(slot => slot.IsLock);

    public bool HasAllAndMaxLevel() =>
        !SystemManagement.IsSystemOpen(SystemIds.Traits) || Slots.Count(slot => Grade(slot) >= HighestGrade) == SlotCount;

    public void SaveData(int saveID) => Copy(Slots, SavedSets[saveID]);

    public void LoadData(int saveID) => Copy(SavedSets[saveID], Slots);

    private static int Grade(RTSTraitItem slot) => Rows<TraitTableData>.Find(slot.TraitID)?.Grade_type ?? 0;

    private static void Copy(KwdList<RTSTraitItem> from, KwdList<RTSTraitItem> to)
    {
        to.Clear();
        foreach (var slot in from)
        {
            to.Add(new RTSTraitItem { TraitID = slot.TraitID, ComboID = slot.ComboID });
        }
    }
}
