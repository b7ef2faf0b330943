/*
 * Reports the worn weapon and shield, with the owned pieces of the equipment table, as one
 * "Equipment" event that EquipmentProxy sends after a change.
 */
namespace Game.Core;

// The event about equipment.
public static partial class BIEventHelper
{
    public static void SendWearingEquipmentExchange()
    {
        var equipment = SystemsManager.GetInstance().EquipmentSystem;
        var worn = EquipmentProxy.GetInstance();
        var props = PropProxy.GetInstance();
        // An empty slot has id 0 and is sent with level 0.
        int LevelOf(int id) => id > 0 ? props.GetPropLevel(id) : 0;

        var owned = equipment.tableDatas.EquipmentTableDatas.Keys.Where(equipment.PropGrowthSystem.OwnOneProp);
        // Each owned piece becomes "id,level,copies", such as "101,3,7".
        SendEvent(
            "Equipment",
            ("weapon_id", worn.CurrentEquippedWeaponID),
            ("weapon_lv", LevelOf(worn.CurrentEquippedWeaponID)),
            ("armor_id", worn.CurrentEquippedShieldID),
            ("armor_lv", LevelOf(worn.CurrentEquippedShieldID)),
            ("equipment_have", owned.Select(id => $"{id},{LevelOf(id)},{props.GetPropLevel_CountItem(id).Count}").ToList()));
    }
}
