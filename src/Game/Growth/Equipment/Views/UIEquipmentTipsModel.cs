namespace Game.Growth;

/// <summary>The piece to describe.</summary>
public sealed class UIEquipmentTipsModel(int equipmentID) : UIModel
{
    public int EquipmentID { get; } = equipmentID;
}
