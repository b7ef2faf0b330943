namespace Game.Growth;

public sealed partial class RTSPrivilegeData : ArchivesModelBase
{
    /// <summary>When the daily box was opened; -1 while it waits.</summary>
    public partial long StempTimes { get; set; } = -1;
    public partial KwdDictionary<int, int> Gifts { get; set; }

    /// <summary>When the sign-in was taken; -1 while it waits.</summary>
    public partial long SignIn { get; set; } = -1;
    public partial KwdList<int> BuffTypes { get; set; }
    public partial KwdList<int> FreeDailyBoxIds { get; set; }

    /// <summary>When each level was first held.</summary>
    public partial KwdDictionary<int, long> FreeDailyBoxStempTimes { get; set; }
}
