/*
 * Keeps the claim records of two timed buffs and wraps each in a VipBuffReceive, which does the
 * counting of days. A buff message goes to the matching counter first and is then announced as a
 * switch, so listeners find the days already updated.
 */
namespace Game.Events.Holy;

/// <summary>The two daily gifts of the sanctuary's card.</summary>
public sealed class HolyVipProxy : ArchiveStore<HolyVipProxy, RTSHolyVip>
{
    private const int CardConfig = 10056007;

    public HolyVipProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);

    public static VipCard Card => new(BaseConfig.Int(CardConfig));

    public static bool IsRunning => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.HolyVip);

    /// <summary>
    /// Each read makes a new wrapper; the counts themselves live in Data.
    /// </summary>
    public VipBuffReceive buff14 => new(Data.Buff14, GlobalBuffType.HolyVip);

    public VipBuffReceive buff15 => new(Data.Buff15, GlobalBuffType.HolyVip2);

    public VipBuffReceive? Find(GlobalBuffType type) => type switch
    {
        GlobalBuffType.HolyVip => buff14,
        GlobalBuffType.HolyVip2 => buff15,
        _ => null,
    };

    public bool HaveTimes() => buff14.GetReceiveTimes() > 0 || buff15.GetReceiveTimes() > 0;

    public override void ChangeUser() => Unload();

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        // Other buff types find null and are ignored.
        if (Find(type) is { } buff)
        {
            buff.OnBuffChanged(status);
            MSG_HOLY_VIP_SWITCH.Post();
        }
    }
}
