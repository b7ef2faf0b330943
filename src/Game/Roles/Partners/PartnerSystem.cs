using static Game.Config.GameConstants;

namespace Game.Roles;

/// <summary>
/// All partners and the five slots from which they fight. Provides their owning bonuses, and their attack to those placed.
/// </summary>
public sealed class PartnerSystem : PropBonusSystem
{
    public const string TableName = "partner";

    /// <summary>The features that open the slots.</summary>
    public static readonly IReadOnlyList<string> systemOpenIDList =
        [SystemIds.PartnerSlot1, SystemIds.PartnerSlot2, SystemIds.PartnerSlot3, SystemIds.PartnerSlot4, SystemIds.PartnerSlot5];

    public PartnerSystem(PropGrowthSystem propGrowthSystem)
        : base(propGrowthSystem, PROP_TYPE_PARTNER)
    {
        MSG_SYSTEM_OPEN.Listen(SingletonManager.GameScope, OnUnlockSlot);
    }

    /// <summary>One member per partner of the catalogue, owned or not.</summary>
    public List<PartnerMember> all { get; } = [];

    /// <summary>The slots; an empty one holds a member with id 0.</summary>
    public List<PartnerMember> presences { get; } = [];

    public PartnerProxyLogic ProxyLogic { get; } = new();

    public bool doesShowIntensifyReddot => PropGrowthSystem.HasAnyEnableUpgrade(PROP_TYPE_PARTNER);

    public static bool IsSlotUnlock(int index) => SystemManagement.IsSystemOpen(systemOpenIDList.ElementAtOrDefault(index));

    public void PassInStorageData(RTSPartner storageData) => ProxyLogic.PassInStorageData(storageData);

    public override void Init()
    {
        InitParameters();
        LoadPlayerData();
    }

    /// <summary>Builds members and slots anew, so that nothing of an earlier account lingers.</summary>
    public void LoadPlayerData()
    {
        all.Clear();
        all.AddRange(PropGrowthSystem.tableDatas.GetPropIDsByPropType(PROP_TYPE_PARTNER)
            .Select(id => new PartnerMember(id, false, PropGrowthSystem)));
        presences.Clear();
        presences.AddRange(Enumerable.Range(0, PARTNER_COUNT).Select(LoadSlot));
    }

    public PartnerMember? Find(int tableId) => all.Find(member => member.id == tableId);

    /// <summary>For a look at a partner without the buttons; null for an unknown one.</summary>
    public UIPartnerDetailModel? CreateTipsModel(int id) =>
        Find(id) is { } member ? new UIPartnerDetailModel(this, member, tips: true) : null;

    /// <summary>The partners by slot, with null for an empty one.</summary>
    public PartnerMember?[] GetPresentPartners() => [.. presences.Select(member => member.present ? member : null)];

    public bool HaveVacancy() => presences.Exists(IsVacant);

    /// <summary>Puts an owned partner into the first free slot.</summary>
    public bool Present(int tableId)
    {
        var member = Find(tableId);
        var slot = presences.FindIndex(IsVacant);
        if (member is not { present: false, possess: true })
        {
            return Refuse(member is { present: true } ? $"Partner already Present {tableId}" : $"Partner Not Possess {tableId}");
        }

        if (slot < 0)
        {
            return Refuse($"Present Failed {tableId}");
        }

        Place(slot, member);
        MSG_PARTNER_PRESENT.Post(slot, member);
        BIEventHelper.SendPartnerEvent("present");
        return true;
    }

    public bool Recall(int tableId)
    {
        var slot = SlotOf(tableId);
        if (slot < 0)
        {
            return Refuse($"Partner not Present, Cannot Be Recalled {tableId}");
        }

        Place(slot, EmptySlot(locked: false));
        MSG_PARTNER_RECALL.Post(slot);
        BIEventHelper.SendPartnerEvent("recall");
        return true;
    }

    /// <summary>Puts an owned partner that is in no slot into the slot of another.</summary>
    public bool Replace(int former, int latter)
    {
        var slot = SlotOf(former);
        if (slot < 0 || Find(latter) is not { present: false, possess: true } member)
        {
            return false;
        }

        Place(slot, member);
        MSG_PARTNER_REPLACE.Post(slot, member);
        BIEventHelper.SendPartnerEvent("replace");
        return true;
    }

    /// <summary>Recalls a placed partner or places another; true when no slot is free and the player must choose whom to replace.</summary>
    public bool Toggle(PartnerMember member)
    {
        if (member.present)
        {
            Recall(member.id);
            return false;
        }

        if (HaveVacancy())
        {
            Present(member.id);
            return false;
        }

        return member.possess && !presences[0].locked;
    }

    /// <summary>Opens a slot by its index; false when it was open already.</summary>
    public bool UnlockSlot_ActivityTheme(int index)
    {
        if (presences.ElementAtOrDefault(index) is not { locked: true } slot)
        {
            return false;
        }

        slot.locked = false;
        slot.playLockAnim = true;
        return true;
    }

    public override AttributeFormulaParameters? GetAttributeFormulaParameters(int roleType, int attributeID, object? flexibleArgs)
    {
        if (roleType is not (SPRITE_TYPE_BIOLOGY_ROLE or SPRITE_TYPE_BIOLOGY_PARTNER))
        {
            return null;
        }

        var owning = base.GetAttributeFormulaParameters(roleType, attributeID, flexibleArgs);
        var isUnitValue = roleType == SPRITE_TYPE_BIOLOGY_PARTNER
            && attributeID is COMBAT_ATTRIBUTE_ATTACK_POWER or COMBAT_ATTRIBUTE_ATTACK_SPEED;
        return isUnitValue && flexibleArgs is int tableId && SlotOf(tableId) is >= 0 and var slot
            ? UnitValue(presences[slot], attributeID, owning)
            : owning;
    }

    private static bool IsVacant(PartnerMember slot) => slot is { locked: false, id: 0 };

    private static bool Refuse(string reason)
    {
        Log.Error(reason);
        return false;
    }

    private AttributeFormulaParameters UnitValue(PartnerMember member, int attributeID, AttributeFormulaParameters? owning)
    {
        var record = AttributeFormulaParameters.GetInstance(attributeID, SystemType);
        record.CloneFrom(owning ?? record);
        var (mark, value) = attributeID == COMBAT_ATTRIBUTE_ATTACK_POWER
            ? (member.attr1, member.atk)
            : (member.attr2, OperationData.Create(member.atkSpeed, 0));
        record[mark.parameterType] = value;
        return record;
    }

    private int SlotOf(int tableId) => presences.FindIndex(member => member.present && member.id == tableId);

    private PartnerMember EmptySlot(bool locked) => new(0, locked, PropGrowthSystem);

    private PartnerMember LoadSlot(int slot)
    {
        var id = ProxyLogic[slot];
        if (id < 1)
        {
            return EmptySlot(!IsSlotUnlock(slot));
        }

        if (Find(id) is not { present: false } member)
        {
            Log.Warning($"The saved partner {id} of slot {slot} is unknown or placed twice; the slot shows as empty.");
            return EmptySlot(locked: false);
        }

        member.present = true;
        return member;
    }

    private void Place(int slot, PartnerMember member)
    {
        presences[slot].present = false;
        presences[slot].hand = false;
        presences[slot] = member;
        member.present = member.id > 0;
        ProxyLogic[slot] = member.id;
    }

    private void OnUnlockSlot(string systemId, long timeStamp)
    {
        for (var slot = 0; slot < systemOpenIDList.Count; slot++)
        {
            if (systemOpenIDList[slot] == systemId && UnlockSlot_ActivityTheme(slot))
            {
                MSG_UI_REFRESH.Post(nameof(UIPartnerView));
            }
        }
    }
}
