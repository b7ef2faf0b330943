/*
 * Holds the worn ids and sends both setters through Wear, which stores a change, has the bonuses
 * recalculated and then reports it.
 */
namespace Game.Growth;

/// <summary>The store of what is worn.</summary>
public sealed class EquipmentProxy : ArchiveStore<EquipmentProxy, RTSEquipmentData>
{
    public int CurrentEquippedWeaponID
    {
        get => Data.CurrentWeaponID;
        set => Wear(value, CurrentEquippedShieldID);
    }

    public int CurrentEquippedShieldID
    {
        get => Data.CurrentShieldID;
        set => Wear(CurrentEquippedWeaponID, value);
    }

    private void Wear(int weaponID, int shieldID)
    {
        // Wearing the same pieces again triggers neither recalculation nor event.
        if (weaponID == Data.CurrentWeaponID && shieldID == Data.CurrentShieldID)
        {
            return;
        }

        // Both ids are stored first because the recalculation reads them back.
        Data.CurrentWeaponID = weaponID;
        Data.CurrentShieldID = shieldID;
        SystemsManager.GetInstance().EquipmentSystem.OnWearingEquipmentChanged();
        BIEventHelper.SendWearingEquipmentExchange();
    }
}
