/// <summary>The six skill slots and the granted skills of one saved record.</summary>
public sealed class SkillmentProxyLogic
{
    public const int SlotCount = 6;

    private RTSSkillSlotData _data = new();

    public SkillSlot[] Slots { get; private set; } = LoadSlots([]);

    /// <summary>Granted and temporary skills, in the order they came.</summary>
    public List<int> SystemSkillIds { get; } = [];

    public void PassInStorageData(RTSSkillSlotData storageData)
    {
        _data = storageData;
        Slots = LoadSlots([.. storageData.Slots]);
        SystemSkillIds.Clear();
        SystemSkillIds.AddRange(storageData.SystemSkillIds);
    }

    /// <summary>The skills that the main role fights with: those in the slots, then the granted ones.</summary>
    public List<int> GetSkillIds() =>
        [.. Slots.Where(slot => !slot.isLock && slot.skillId > 0).Select(slot => slot.skillId), .. SystemSkillIds];

    public bool IsEquiped(int skillId) => Slots.Any(slot => slot.skillId == skillId);

    public void UnlockSlot(int index)
    {
        if (Slots.ElementAtOrDefault(index) is { isLock: true } slot)
        {
            slot.isLock = false;
            slot.playAni = true;
            SaveData();
            MSG_SKILL_UNLOCK.Post(index);
        }
    }

    /// <summary>Writes a skill, or 0 for none, into the first open slot that holds another; answers its index, or -1.</summary>
    public int Exchange(int oldId, int newId)
    {
        int index = Array.FindIndex(Slots, slot => !slot.isLock && Math.Max(0, slot.skillId) == oldId);
        if (index >= 0)
        {
            Slots[index].skillId = newId;
            SaveData();
        }

        return index;
    }

    public void SaveData()
    {
        _data.Slots = [.. Slots];
        _data.SystemSkillIds = [.. SystemSkillIds];
    }

    private static SkillSlot[] LoadSlots(SkillSlot[] saved) =>
        [.. Enumerable.Range(0, SlotCount).Select(i => saved.ElementAtOrDefault(i) ?? new SkillSlot { isLock = true })];
}
