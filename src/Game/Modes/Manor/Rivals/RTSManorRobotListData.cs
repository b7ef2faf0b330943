/*
 * Holds the list of competitors, which the growth pass seeds when empty.
 */
namespace Game.Modes.Manor;

public sealed partial class RTSManorRobotListData : ArchivesModelBase
{
    public partial KwdList<RTSManorRobotData> RobotList { get; set; }
}
