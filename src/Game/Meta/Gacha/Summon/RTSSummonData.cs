/*
 * Saves three tables keyed by prop type, whose entries SummonProxy adds when first asked for them.
 */
namespace Game.Meta;

public sealed partial class RTSSummonData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSSummonItemData> SummonDataDic { get; set; }
    public partial KwdDictionary<int, int> SummonTotalTimesDic { get; set; }
    public partial KwdDictionary<int, RTSSummonWatchAdItemData> SummonWatchAdDataDic { get; set; }
}
