/*
 * Keeps the trait slots in use and four saved sets in the player's archive, and answers questions
 * about them. Rolling code fills and changes the slots by index through AddTrait and SetTrait,
 * while SaveData and LoadData copy whole sets between the slots and SavedSets. Combo counts and
 * locks are read from the slots at each call, so nothing has to be updated after a change.
 */
namespace Game.Growth;

/// <summary>The trait slots, and the four sets that the player can put aside.</summary>
public sealed class TraitProxy : ArchiveStore<TraitProxy, RTSTrait>
{
    public const int SlotCount = 5;

    private const int PreciousGrade = 7;
    private const int HighestGrade = 8;

    /// <summary>
    /// The position is the saveID: 0 stands for TraitListSave1 and 3 for TraitListSave4.
    /// </summary>
    public KwdList<RTSTraitItem>[] SavedSets => [Data.TraitListSave1, Data.TraitListSave2, Data.TraitListSave3, Data.TraitListSave4];

    /// <summary>Whether overwriting these slots deserves a second question.</summary>
    public static bool HasUnlockedPrecious(IEnumerable<RTSTraitItem> slots) =>
        slots.Any(slot => !slot.IsLock && UITraitHelper.GetGrade_type(slot.TraitID) >= PreciousGrade);

    /// <summary>The slots in use: none before the first roll.</summary>
    public KwdList<RTSTraitItem> GetData() => Data.TraitList;

    public void AddTrait(int traitID, int comboID) => GetData().Add(new RTSTraitItem { TraitID = traitID, ComboID = comboID });

    public void SetTrait(int index, int traitID, int comboID)
    {
        var slot = GetData()[index];
        (slot.TraitID, slot.ComboID) = (traitID, comboID);
    }

    /// <summary>
    /// Before the first roll there are no slots, so an index past the end counts as unlocked.
    /// </summary>
    public bool IsLock(int index) => index < GetData().Count() && GetData()[index].IsLock;

    public void SetLock(int index, bool isLock) => GetData()[index].IsLock = isLock;

    public int GetLockedCount() => GetData().Count(slot => slot.IsLock);

    public int GetComboCount(int comboID) => CountIn(GetData(), comboID);

    public int GetSaveComboCount(int comboID, int saveID) => IsSet(saveID) ? CountIn(SavedSets[saveID], comboID) : 0;

    /// <summary>The level at which a combo's skill works; -1 when no combo gives it.</summary>
    public int GetSkillLv(int skillID)
    {
        var levels = Rows<TraitComboTableData>.All;
        for (var i = 0; i < levels.Count; i++)
        {
            // A skill can stand in several rows. Rows whose combo has not reached level 1 are
            // passed over, and the first that has decides.
            if (levels[i].SkillID == skillID && UITraitHelper.GetComboLv(levels[i].GroupID) is > 0 and var reached)
            {
                return reached;
            }
        }

        return -1;
    }

    /// <summary>
    /// While the trait system is closed this is true; afterwards all five slots must have grade 8
    /// or more.
    /// </summary>
    public bool HasAllAndMaxLevel() => !SystemManagement.IsSystemOpen(SystemIds.Traits)
        || GetData().Count(slot => UITraitHelper.GetGrade_type(slot.TraitID) >= HighestGrade) == SlotCount;

    public void SaveData(int saveID)
    {
        if (IsSet(saveID))
        {
            Copy(GetData(), SavedSets[saveID]);
        }
    }

    public void LoadData(int saveID)
    {
        if (IsSet(saveID))
        {
            Copy(SavedSets[saveID], GetData());
        }
    }

    // Running auras ask for their levels in every frame.
    private static int CountIn(KwdList<RTSTraitItem> slots, int comboID)
    {
        var count = 0;
        foreach (var slot in slots)
        {
            count += slot.ComboID == comboID ? 1 : 0;
        }

        return count;
    }

    private bool IsSet(int saveID) => saveID >= 0 && saveID < SavedSets.Length;

    private static void Copy(KwdList<RTSTraitItem> from, KwdList<RTSTraitItem> to)
    {
        to.Clear();
        foreach (var slot in from)
        {
            // New items keep the two lists apart, so a later SetTrait does not alter a saved set.
            // The lock is not copied, so loaded slots start unlocked.
            to.Add(new RTSTraitItem { TraitID = slot.TraitID, ComboID = slot.ComboID });
        }
    }
}
