namespace Game.Battle;

/// <summary>The six skill slots and the granted skills of one saved record. Callers check that a skill exists and is owned.</summary>
public sealed class SkillmentProxyLogic
{
    public const int SlotCount = 6;

    private const int NoSkill = 0;

    private readonly List<int> _systemSkillIds = [];

    // These stay out of the record: a game that ends in the middle of a run must not keep the run's buffs for good.
    private readonly HashSet<int> _temporaryIds = [];

    private RTSSkillSlotData _data = new();

    public SkillSlot[] Slots { get; private set; } = LoadSlots([]);

    /// <summary>Granted and temporary skills, in the order they came.</summary>
    public IReadOnlyList<int> SystemSkillIds => _systemSkillIds;

    public void PassInStorageData(RTSSkillSlotData storageData)
    {
        _data = storageData;
        Slots = LoadSlots([.. storageData.Slots]);
        _temporaryIds.Clear();
        _systemSkillIds.Clear();

        // A hero's own skills are granted when that hero enters the street; the saved ones are those of whoever fought last.
        _systemSkillIds.AddRange(storageData.SystemSkillIds.Where(id => SkillConfig.GetSkillData(id)?.systemEnum != SystemEnum.ROLE));
    }

    /// <summary>The skills that the main role fights with: those in the slots, then the granted ones.</summary>
    public List<int> GetSkillIds() =>
        [.. Slots.Where(slot => !slot.isLock && slot.skillId > 0).Select(slot => slot.skillId), .. _systemSkillIds];

    public List<int> GetSkillLevels() => GetSkillIds().ConvertAll(PropProxy.GetInstance().GetPropLevel);

    public bool IsEquiped(int skillId) => Slots.Any(slot => slot.skillId == skillId);

    public void UnlockSlot(int index)
    {
        if (OnlyUnlockSlot(index))
        {
            MSG_SKILL_UNLOCK.Post(index);
        }
    }

    /// <summary>Unlocks a slot without telling anyone; false when there is no such locked slot.</summary>
    public bool OnlyUnlockSlot(int index)
    {
        if (Slots.ElementAtOrDefault(index) is not { isLock: true } slot)
        {
            return false;
        }

        slot.isLock = false;
        slot.playAni = true;
        SaveData();
        return true;
    }

    /// <summary>Puts a skill into the first free slot.</summary>
    public bool Equip(int skillId) => Exchange(NoSkill, skillId, index => MSG_SKILL_EQUIP.Post(true, index, skillId));

    public bool Unequip(int skillId) => Exchange(skillId, NoSkill, index => MSG_SKILL_EQUIP.Post(false, index, skillId));

    public bool Replace(int oldId, int newId) => Exchange(oldId, newId, index => MSG_SKILL_REPLACE.Post(index, oldId, newId));

    /// <summary>A skill is granted once, whoever asks first.</summary>
    public bool EquipBySystem(int skillId)
    {
        if (_systemSkillIds.Contains(skillId))
        {
            return false;
        }

        _systemSkillIds.Add(skillId);
        SaveData();
        return true;
    }

    public bool UnequipBySystem(int skillId)
    {
        if (!UnequipByTemporary(skillId))
        {
            return false;
        }

        SaveData();
        return true;
    }

    public bool EquipByTemporary(int skillId)
    {
        if (_systemSkillIds.Contains(skillId))
        {
            return false;
        }

        _systemSkillIds.Add(skillId);
        _temporaryIds.Add(skillId);
        return true;
    }

    public bool UnequipByTemporary(int skillId)
    {
        _temporaryIds.Remove(skillId);
        return _systemSkillIds.Remove(skillId);
    }

    public void SaveData()
    {
        _data.Slots = [.. Slots];
        _data.SystemSkillIds = [.. _systemSkillIds.Where(id => !_temporaryIds.Contains(id))];
    }

    private static SkillSlot[] LoadSlots(SkillSlot[] saved) =>
        [.. Enumerable.Range(0, SlotCount).Select(i => saved.ElementAtOrDefault(i) ?? new SkillSlot { isLock = true })];

    private bool Exchange(int oldId, int newId, Action<int> announce)
    {
        var index = Array.FindIndex(Slots, slot => !slot.isLock && Math.Max(NoSkill, slot.skillId) == oldId);
        if (index < 0)
        {
            return false;
        }

        Slots[index].skillId = newId;
        SaveData();
        announce(index);
        return true;
    }
}
