/*
 * Holds the saved values that PlayerInfoProxy reads and changes through its Data.
 */
namespace Game.Players;

/// <summary>The profile. Avatar ids are decimal text; the head icon "0" is the platform account's picture.</summary>
public sealed partial class RTSPlayerInfoData : ArchivesModelBase
{
    public partial string HeadIconId { get; set; }
    public partial string NickName { get; set; }
    public partial long RefreshTimestamp { get; set; }
    public partial bool StageRankReward { get; set; }
    public partial bool TowerRankReward { get; set; }
    public partial bool DungeonRankReward { get; set; }
    public partial bool FishRankReward { get; set; }
    public partial bool StarryBaseReward { get; set; }
    /// <summary>
    /// PlayerInfoProxy sets 1 on a new profile and 2 after deserialising. A loaded 0 turns
    /// StarryBaseReward on, and above 1 the platform picture no longer replaces the head icon.
    /// </summary>
    public partial int Version { get; set; }
    public partial string HeadIconUrl { get; set; }
    public partial bool ManorNewbieFlag { get; set; }
    public partial string HeadFrameID { get; set; }
    public partial string TitleFrameID { get; set; }
    public partial string NickNameColorID { get; set; }
    /// <summary>
    /// Zero means not set yet: reading StarryBaseTopTier turns it into 1 and stores that.
    /// </summary>
    public partial int StarrybaseTopTier { get; set; }
    public partial KwdList<string> AfLevelEventList { get; set; }
    /// <summary>
    /// The key is the AvatarType as a number, so 2 holds the head frame used before the current
    /// one.
    /// </summary>
    public partial KwdDictionary<int, string> AvatarType2PreviousID { get; set; }
    public partial int ServerId { get; set; }
    public partial string Config { get; set; }
    public partial bool LordRankReward { get; set; }
    public partial bool SlaveRankReward { get; set; }
    public partial int Vip { get; set; }
}
