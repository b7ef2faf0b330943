namespace Game.Modes.StarryBase;

public sealed partial class RTSStarryBasePlayerData : ArchivesModelBase
{
    public partial KwdList<int> RoleIDs_protect { get; set; }
    public partial KwdList<int> RoleIDs_attack { get; set; }

    /// <summary>How much of the score in the room has been paid into the wallet.</summary>
    public partial long Score { get; set; }
}
