namespace Game.Roles;

/// <summary>The saved partner slots. Levels and copies of partners are saved with the props.</summary>
public sealed partial class RTSPartner : ArchivesModelBase
{
    public partial RTSCommonDict Dict { get; set; }
}
