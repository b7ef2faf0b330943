namespace Game.Growth;

/// <summary>The prop ids of the worn weapon and shield; 0 for none.</summary>
public sealed partial class RTSEquipmentData : ArchivesModelBase
{
    public partial int CurrentWeaponID { get; set; }

    public partial int CurrentShieldID { get; set; }
}
