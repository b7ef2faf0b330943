/*
 * Holds the play counts and the membership that AdProxy works on; VipType starts at 1, which is
 * AdVipType.TimeLimited.
 */
namespace Game.Services;

public sealed partial class RTSAdData : ArchivesModelBase
{
    public partial int TotalPlayTimes { get; set; }
    public partial bool IsVip { get; set; }
    public partial int VipType { get; set; } = 1;
    public partial long VipStartTime { get; set; }
    public partial long VipDurationTime { get; set; }
    public partial KwdDictionary<int, RTSAdItemData> DataDic { get; set; }
}
