/*
 * Answers which equipment is worn and which owned piece is best, and turns the worn pieces into
 * bonuses. Wear finds the slot from the table and writes the id to EquipmentProxy, which calls
 * back OnWearingEquipmentChanged once the id is stored. ContributeOwnBonuses supplies both bonuses
 * of the worn pieces at their current level. Worn ids are read from the store, while levels come
 * from the prop growth system.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>Provides the bonuses for owning equipment and for wearing one weapon and one shield.</summary>
public sealed class EquipmentSystem(PropGrowthSystem propGrowthSystem) : PropBonusSystem(propGrowthSystem, PROP_TYPE_EQUIPMENT)
{
    public EquipmentSystemData tableDatas => EquipmentSystemData.GetInstance();

    /// <summary>The owned weapon with the largest wearing bonus; 0 when none is owned.</summary>
    public int WeaponID_MaxWearingBonus => GetMaxWearingBonus_EquipmentID(EQUIPMENT_TYPE_WEAPON);

    public int ShieldID_MaxWearingBonus => GetMaxWearingBonus_EquipmentID(EQUIPMENT_TYPE_SHIELD);

    private static EquipmentProxy Store => EquipmentProxy.GetInstance();

    /// <summary>0 when nothing is worn, -1 for an unknown type.</summary>
    public int GetWearingEquipmentID(int equipmentType) => equipmentType switch
    {
        EQUIPMENT_TYPE_WEAPON => Store.CurrentEquippedWeaponID,
        EQUIPMENT_TYPE_SHIELD => Store.CurrentEquippedShieldID,
        _ => -1,
    };

    public bool IsWearingThisEquipment(int equipmentID) =>
        equipmentID > 0 && (equipmentID == Store.CurrentEquippedWeaponID || equipmentID == Store.CurrentEquippedShieldID);

    /// <summary>
    /// Any asks for either slot, so one worn piece is enough.
    /// </summary>
    public bool IsWearingAnyoneEquipment(int equipmentType) => equipmentType == PropGrowthSystem.Any
        ? IsWearingAnyoneEquipment(EQUIPMENT_TYPE_WEAPON) || IsWearingAnyoneEquipment(EQUIPMENT_TYPE_SHIELD)
        : GetWearingEquipmentID(equipmentType) > 0;

    /// <summary>
    /// Any needs both slots at their best. With nothing owned and nothing worn the answer is true,
    /// since both ids are 0.
    /// </summary>
    public bool IsWearingMaxBonusEquipment(int equipmentType) => equipmentType == PropGrowthSystem.Any
        ? IsWearingMaxBonusEquipment(EQUIPMENT_TYPE_WEAPON) && IsWearingMaxBonusEquipment(EQUIPMENT_TYPE_SHIELD)
        : GetWearingEquipmentID(equipmentType) == GetMaxWearingBonus_EquipmentID(equipmentType);

    public bool OwnAnyoneEquipment(int equipmentType) => GetMaxWearingBonus_EquipmentID(equipmentType) > 0;

    /// <summary>Of equally good pieces the later row wins.</summary>
    public int GetMaxWearingBonus_EquipmentID(int equipmentType)
    {
        (float Bonus, int ID) best = (float.MinValue, 0);
        foreach (var piece in tableDatas.OfType(equipmentType))
        {
            // Tuples compare the bonus first, then the id: with 0.2 for both 101 and 103, 103
            // wins. Only the first bonus counts.
            if (PropGrowthSystem.OwnOneProp(piece.id) && (GetWearingBonus(piece.id), piece.id) is var rank && rank.CompareTo(best) > 0)
            {
                best = rank;
            }
        }

        return best.ID;
    }

    /// <summary>The first wearing bonus of a piece at its current level.</summary>
    public float GetWearingBonus(int equipmentID) => equipmentID > 0 ? tableDatas.GetWearingBonus(equipmentID, LevelOf(equipmentID)) : 0;

    /// <summary>
    /// An id without a row changes nothing, so 0 does not empty a slot. Ownership is for the caller
    /// to check.
    /// </summary>
    public void Wear(int equipmentID)
    {
        switch (tableDatas[equipmentID]?.type)
        {
            case EQUIPMENT_TYPE_WEAPON:
                Store.CurrentEquippedWeaponID = equipmentID;
                break;
            case EQUIPMENT_TYPE_SHIELD:
                Store.CurrentEquippedShieldID = equipmentID;
                break;
        }
    }

    /// <summary>
    /// EquipmentProxy calls this after storing the new ids, so the recalculation sees them.
    /// </summary>
    public void OnWearingEquipmentChanged() => Recalculate();

    protected override void ContributeOwnBonuses()
    {
        ContributeWorn(Store.CurrentEquippedWeaponID);
        ContributeWorn(Store.CurrentEquippedShieldID);
    }

    private void ContributeWorn(int equipmentID)
    {
        // An id without a row, as for an empty slot, contributes nothing.
        if (tableDatas[equipmentID] is { } piece)
        {
            Contribute(piece.FirstBonus.Mark, piece.FirstBonus.Geometric(LevelOf(equipmentID)));
            Contribute(piece.SecondBonus.Mark, piece.SecondBonus.Geometric(LevelOf(equipmentID)));
        }
    }

    private int LevelOf(int equipmentID) => PropGrowthSystem.ProxyLogic.GetPropLevel(equipmentID);
}
