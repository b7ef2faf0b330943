/*
 * Keeps the player's timed buffs, keyed by the GlobalBuffType number.
 */
namespace Game.Players;

public sealed partial class RTSGlobalBuff : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSGlobalBuffItem> BuffDatas { get; set; }
}
