/*
 * The saved progress of one task, which AllTaskProxy creates on activation, changes in place as
 * the status moves, and removes on deactivation.
 */
namespace Game.Meta;

public sealed partial class RTSTaskItemData : ArchivesModelBase
{
    public partial TaskTypeEnum TaskType { get; set; }
    public partial TaskStatusEnum TaskStatus { get; set; }
    public partial int Num { get; set; }
    public partial int TaskID { get; set; }
    public partial KwdDictionary<int, int> NumDic { get; set; }
    public partial KwdDictionary<int, RTSOperationData> OperationDataDic { get; set; }
}
