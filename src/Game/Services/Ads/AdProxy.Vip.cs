/*
 * Keeps the ad membership and its countdown. A DeleteAD buff leads through OnBuffChanged to
 * ModifyVipTime, which saves the term and starts the scheduler; OnFinishedAfter starts it again
 * from saved data. CountDown then posts the time left and ends the membership at zero.
 */
namespace Game.Services;

// The gift club, whose members never wait between two offers. It follows the global buff that sells it.
public sealed partial class AdProxy
{
    private readonly Scope _countDown = new();

    public AdProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);

    /// <summary>
    /// Posts on a real change, so setting the same value again is silent.
    /// </summary>
    public bool IsAdVip
    {
        get => Data.IsVip;
        set
        {
            if (value != Data.IsVip)
            {
                Data.IsVip = value;
                MSG_AD_VIP.Post(value);
            }
        }
    }

    public AdVipType AdVipType => (AdVipType)Data.VipType;

    public long VipEndTime => Data.VipStartTime + Data.VipDurationTime;

    /// <summary>
    /// A permanent membership leaves the saved start and duration untouched, as they are not used
    /// for it.
    /// </summary>
    public void ModifyVipTime(AdVipType vipType, long startSeconds, long durationSeconds)
    {
        Data.VipType = (int)vipType;
        if (vipType == AdVipType.TimeLimited)
        {
            (Data.VipStartTime, Data.VipDurationTime) = (startSeconds, durationSeconds);
        }

        // Written past the property, so that a renewal is announced although the value was already
        // true.
        Data.IsVip = true;
        MSG_AD_VIP.Post(true);
        StartAdVipScheduler();
    }

    public override void OnFinishedAfter() => StartAdVipScheduler();

    private void StartAdVipScheduler()
    {
        // Stops an earlier countdown first, or a renewal would leave two running.
        _countDown.Dispose();
        if (IsAdVip && AdVipType == AdVipType.TimeLimited && Data.VipDurationTime > 0)
        {
            SingletonManager.UserScope.Add(_countDown).EverySecond(CountDown);
            // Runs at once, so a term that ran out in the meantime ends without waiting a second.
            // It comes after the registration because it may dispose the scope.
            CountDown();
        }
    }

    private void CountDown()
    {
        var left = VipEndTime - TimeHelper.GetTimeStamp();
        // Clamped, so listeners see 0 rather than negative seconds: an end at 1600 and a time of
        // 1605 give -5.
        MSG_AD_VIP_TIMER.Post((int)Math.Max(0, left));
        if (left <= 0)
        {
            _countDown.Dispose();
            IsAdVip = false;
        }
    }

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        if (type == GlobalBuffType.DeleteAD && status == GlobalBuffStatusType.AfterAdd)
        {
            var buffs = GlobalBuffProxy.GetInstance();
            var kind = buffs.IsInfinite(type) ? AdVipType.Forever : AdVipType.TimeLimited;
            ModifyVipTime(kind, buffs.GetStartTime(type), buffs.GetDurationTime(type));
        }
    }
}
