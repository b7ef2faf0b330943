namespace Game.Growth;

/// <summary>The slot to show: weapon or shield.</summary>
public sealed class UIEquipmentModel(int equipmentType) : UIModel
{
    public int EquipmentType { get; } = equipmentType;
}
