namespace Game.Players;

/// <summary>The owned avatars of each kind; a "_reddot" list holds those the player has looked at.</summary>
public sealed partial class RTSHeadIconData : ArchivesModelBase
{
    public partial KwdList<int> HeadIcons { get; set; }
    public partial KwdList<int> HeadIcons_reddot { get; set; }
    public partial KwdList<int> HeadFrames { get; set; }
    public partial KwdList<int> HeadFrames_reddot { get; set; }
    public partial KwdList<int> TitleFrames { get; set; }
    public partial KwdList<int> TitleFrames_reddot { get; set; }
    public partial KwdList<int> NickNameColors { get; set; }
    public partial KwdList<int> NickNameColors_reddot { get; set; }
    public partial KwdDictionary<int, long> Id2ObtainTime { get; set; }
}
