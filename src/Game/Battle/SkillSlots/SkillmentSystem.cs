using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>
/// Decides which skills the fighting hero carries, from the slots and from other features, and provides the skills' owning bonuses.
/// Every change goes to the store and then to the hero on the field, if there is one.
/// </summary>
public sealed class SkillmentSystem(PropGrowthSystem propGrowthSystem) : PropBonusSystem(propGrowthSystem, PROP_TYPE_SKILL)
{
    /// <summary>The feature that unlocks each slot.</summary>
    public static readonly string[] SlotSystemIDs =
    [
        SystemIds.SkillSlot1, SystemIds.SkillSlot2, SystemIds.SkillSlot3, SystemIds.SkillSlot4, SystemIds.SkillSlot5, SystemIds.SkillSlot6,
    ];

    private Scope? _listening;

    public SkillmentProxyLogic ProxyLogic { get; } = new();

    // The hero on the field belongs to the progress being played, and there are two copies of it.
    private SkillManager? HeroSkills => Battlefield.Systems.skillmentSystem == this ? Battlefield.Role?.skillManager : null;

    public void PassInStorageData(RTSSkillSlotData storageData) => ProxyLogic.PassInStorageData(storageData);

    public override void InitParameters()
    {
        if (_listening is null)
        {
            SingletonManager.GameScope.Add(_listening = new Scope());
            MSG_SYSTEM_OPEN.Listen(_listening, (systemId, _) => ProxyLogic.UnlockSlot(Array.IndexOf(SlotSystemIDs, systemId)));
        }

        base.InitParameters();
    }

    /// <summary>Ends a copy that was made for one replay, so that it unlocks no more slots.</summary>
    public void Release() => _listening?.Dispose();

    public void UnlockSlot_ActivityTheme(int index) => ProxyLogic.UnlockSlot(index);

    /// <summary>Puts a skill into the first free slot; false when there is none.</summary>
    public bool Equip(int skillId) => GiveToHeroIf(ProxyLogic.Equip(skillId), skillId);

    public bool Unequip(int skillId) => TakeFromHeroIf(ProxyLogic.Unequip(skillId), skillId);

    public bool Replace(int oldId, int newId)
    {
        if (!ProxyLogic.Replace(oldId, newId))
        {
            return false;
        }

        SendToBI();
        HeroSkills?.ReplaceSkill(oldId, newId);
        return true;
    }

    /// <summary>Grants a lasting skill of another feature, which <see cref="GrantedSkillCheck"/> knows. It takes no slot.</summary>
    public bool EquipBySystem(int skillId) => GiveToHeroIf(ProxyLogic.EquipBySystem(skillId), skillId);

    public bool UnequipBySystem(int skillId) => TakeFromHeroIf(ProxyLogic.UnequipBySystem(skillId), skillId);

    public bool SetBySystem(int skillId, bool isGranted) => isGranted ? EquipBySystem(skillId) : UnequipBySystem(skillId);

    /// <summary>Grants a buff for one run of a mode. It is never saved.</summary>
    public bool EquipByTemporary(int skillId) => GiveToHeroIf(ProxyLogic.EquipByTemporary(skillId), skillId);

    public bool UnequipByTemporary(int skillId) => TakeFromHeroIf(ProxyLogic.UnequipByTemporary(skillId), skillId);

    /// <summary>Gives a hero who has just entered the field every skill of the slots and every granted one.</summary>
    public void EquipByData() => ProxyLogic.GetSkillIds().ForEach(skillId => HeroSkills?.EquipSkill(skillId));

    public void SendToBI()
    {
        var slots = ProxyLogic.Slots.Select((slot, index) => ($"skilllattice{index + 1}_id", (object)$"{slot.skillId}"));
        var owned = PropGrowthSystem.tableDatas.GetPropIDsByPropType(PROP_TYPE_SKILL).Where(PropGrowthSystem.OwnOneProp);
        BIEventHelper.SendEvent("Skill", [.. slots, ("skill_have", owned.Select(DescribeForBI).ToList())]);
    }

    private bool GiveToHeroIf(bool isStored, int skillId)
    {
        if (isStored)
        {
            HeroSkills?.EquipSkill(skillId);
        }

        return isStored;
    }

    private bool TakeFromHeroIf(bool isRemoved, int skillId)
    {
        if (isRemoved)
        {
            HeroSkills?.UnequipSkill(skillId);
            EndAura(skillId);
        }

        return isRemoved;
    }

    // An aura outlives the hero who brought it, so nobody in the street may carry its skill any more. A fallen hero's own ones go on.
    private void EndAura(int skillId)
    {
        if (Battlefield.Systems.skillmentSystem == this && SkillConfig.GetSkillData(skillId) is { systemEnum: not SystemEnum.ROLE } skill)
        {
            SkillAuraManager.GetInstance().RemoveAura(skill);
        }
    }

    private string DescribeForBI(int skillId)
    {
        var (level, copies) = PropGrowthSystem.ProxyLogic.GetPropLevel_CountItem(skillId);
        return $"{skillId},{level},{copies}";
    }
}
