/// <summary>
/// Decides which skills the fighting hero carries, from the slots and from other features, and provides the skills' owning bonuses.
/// </summary>
public sealed class SkillmentSystem : PropBonusSystem
{
    private const int FirstSlotSystemID = 100121;

    public SkillmentSystem(PropGrowthSystem propGrowthSystem)
        : base(propGrowthSystem, GameConstants.PROP_TYPE_SKILL)
    {
        MSG_SYSTEM_OPEN.Listen(SingletonManager.GameScope, OnUnlockSlot);
    }

    public SkillmentProxyLogic ProxyLogic { get; } = new();

    private static SkillManager? HeroSkills => Battlefield.Role?.skillManager;

    public void PassInStorageData(RTSSkillSlotData storageData) => ProxyLogic.PassInStorageData(storageData);

    /// <summary>Puts a skill into the first free slot.</summary>
    public bool Equip(int skillId)
    {
        int slot = ProxyLogic.Exchange(0, skillId);
        if (slot >= 0)
        {
            HeroSkills?.EquipSkill(skillId);
            MSG_SKILL_EQUIP.Post(true, slot, skillId);
        }

        return slot >= 0;
    }

    /// <summary>Grants a skill of another feature; a skill is granted once, whoever asks first.</summary>
    public bool EquipBySystem(int skillId)
    {
        if (ProxyLogic.SystemSkillIds.Contains(skillId))
        {
            return false;
        }

        ProxyLogic.SystemSkillIds.Add(skillId);
        ProxyLogic.SaveData();
        HeroSkills?.EquipSkill(skillId);
        return true;
    }

    public bool UnequipBySystem(int skillId)
    {
        if (!ProxyLogic.SystemSkillIds.Remove(skillId))
        {
            return false;
        }

        ProxyLogic.SaveData();
        HeroSkills?.UnequipSkill(skillId);
        return true;
    }

    /// <summary>Gives a hero who has just entered the field every skill of the slots and every granted one.</summary>
    public void EquipByData() => ProxyLogic.GetSkillIds().ForEach(skillId => HeroSkills?.EquipSkill(skillId));

    private void OnUnlockSlot(string systemId, long timeStamp)
    {
        if (int.TryParse(systemId, out int id))
        {
            ProxyLogic.UnlockSlot(id - FirstSlotSystemID);
        }
    }
}
