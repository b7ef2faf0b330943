using Game.Events.Sprint;

namespace Game.Events.RiRe;

/// <summary>The record of the RiRe event.</summary>
public sealed partial class RTSRiReActData : ArchivesModelBase
{
    public const string PathArchivesRoot = "r_t_s_gu_gu_act_data";

    public partial KwdDictionary<int, int> PackageBuyCount { get; set; }

    /// <summary>The calendar window of the running event; 0 before the first, -1 between two.</summary>
    public partial int Id { get; set; }
    public partial bool Received { get; set; }
    public partial RTSSprintGiftBagData Package { get; set; }
    public partial int WishPoolID { get; set; }
}
