/*
 * Stores the claim days of the two card buffs separately.
 */
namespace Game.Events.Holy;

public sealed partial class RTSHolyVip : ArchivesModelBase
{
    public partial RTSVipReceive Buff14 { get; set; }
    public partial RTSVipReceive Buff15 { get; set; }
}
