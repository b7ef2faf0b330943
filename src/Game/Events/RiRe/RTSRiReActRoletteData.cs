/*
 * Holds the state that RiReRoulette hands out as its Record. The turn count, both group IDs, the
 * collected awards and the item data go back to zero or empty when a run starts.
 */
namespace Game.Events.RiRe;

/// <summary>The record of the RiRe event's roulette.</summary>
public sealed partial class RTSRiReActRoletteData : ArchivesModelBase, IPityRouletteRecord
{
    public const string PathArchivesRoot = "r_t_s_gu_gu_act_rolette_data";

    public partial int TurnTimes { get; set; }
    public partial KwdDictionary<int, int> Id2NumOfDraws { get; set; }
    public partial KwdList<int> AlreadyCollectedProgressAwardIDs { get; set; }
    public partial int SpinGroupID { get; set; }
    public partial int ProgressAwardGroupID { get; set; }
    public partial KwdDictionary<int, RTSMonsterStompRouletteItemData> ItemDatas { get; set; }
}
