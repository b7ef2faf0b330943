/*
 * Connects the weapon and shield slots of RoleFeatures to the equipment window at game start, with
 * callbacks that look up the current state whenever they are asked.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The slots of weapon and shield on the hero tab.</summary>
public static class EquipmentSlots
{
    private static EquipmentSystem Equipment => SystemsManager.GetInstance().EquipmentSystem;

    [GameStep(GamePhase.Start, 18)]
    internal static void Join()
    {
        Fill(RoleFeatures.GetInstance().Weapon, EQUIPMENT_TYPE_WEAPON);
        Fill(RoleFeatures.GetInstance().Shield, EQUIPMENT_TYPE_SHIELD);
    }

    private static void Fill(RoleFeature slot, int type)
    {
        slot.ViewName = nameof(UIEquipmentView);
        // There is news while the best owned piece is not the worn one, or when a piece of this
        // type can be upgraded.
        slot.HasNews = () =>
            !Equipment.IsWearingMaxBonusEquipment(type) || Array.Exists(Equipment.tableDatas.OfType(type), CanUpgrade);
        // An empty slot's id 0 gives no look.
        slot.Worn = _ => Equipment.GetWearingEquipmentID(type) is > 0 and var id
            ? RewardLook.Of(new DropResultItem(DropContentItemType.Item, id, 1))
            : null;
        slot.CreateModel = _ => new UIEquipmentModel(type);
    }

    private static bool CanUpgrade(EquipmentTableData piece) => SystemsManager.GetInstance().PropGrowthSystem.EnableUpgrade(piece.id);
}
