/*
 * Keeps the membership in Data and ends it when its time is over. ModifyVipTime and SetAdVipStatus
 * store the type and times, then StartAdVipScheduler starts a countdown for a limited membership;
 * OnFinishedAfter starts it again from the stored values. EndWhenOver switches IsAdVip off, and
 * its setter tells the listeners.
 */
namespace Game.Services;

// The members, who are paid at once and watch nothing. Membership follows the global buff that sells it.
public sealed partial class AdProxy
{
    private readonly Scope _countDown = new();

    public AdProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);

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

    public void ModifyVipTime(AdVipType vipType, long startSeconds, long durationSeconds)
    {
        Data.VipType = (int)vipType;
        // A lifelong membership leaves the old times in place, so check AdVipType before relying
        // on VipEndTime.
        if (vipType == AdVipType.TimeLimited)
        {
            (Data.VipStartTime, Data.VipDurationTime) = (startSeconds, durationSeconds);
        }

        // Bypasses the property, which is silent when nothing changes, so that listeners also hear
        // of a renewal.
        Data.IsVip = true;
        MSG_AD_VIP.Post(true);
        StartAdVipScheduler();
    }

    /// <summary>Switches the membership on from now, for ever when the duration is below a second, or off.</summary>
    public void SetAdVipStatus(bool activate, long durationSeconds)
    {
        IsAdVip = activate;
        if (!activate)
        {
            (Data.VipType, Data.VipStartTime, Data.VipDurationTime) = ((int)AdVipType.TimeLimited, 0, 0);
            return;
        }

        (Data.VipStartTime, Data.VipDurationTime) = (TimeHelper.GetTimeStamp(), durationSeconds);
        // A duration of 0 gives Forever, 1 gives TimeLimited.
        Data.VipType = (int)(durationSeconds < 1 ? AdVipType.Forever : AdVipType.TimeLimited);
        StartAdVipScheduler();
    }

    public override void OnFinishedAfter() => StartAdVipScheduler();

    public override void ChangeUser() => Unload();

    private void StartAdVipScheduler()
    {
        if (!IsAdVip)
        {
            return;
        }

        if (AdVipType == AdVipType.Forever)
        {
            // A countdown left from a limited membership would otherwise end this one at the old
            // VipEndTime.
            _countDown.Dispose();
        }
        else if (Data is { VipStartTime: > 0, VipDurationTime: > 0 })
        {
            // Drops the running countdown first, or each renewal would add another tick per
            // second.
            _countDown.Dispose();
            SingletonManager.UserScope.Add(_countDown).EverySecond(CountDown);
            // Checked at once, so a membership that ran out in the meantime does not last until
            // the first tick. With start 1000 and duration 60 it is over at 1060 itself.
            EndWhenOver();
        }
    }

    private void CountDown()
    {
        MSG_AD_VIP_TIMER.Post((int)Math.Max(0, VipEndTime - TimeHelper.GetTimeStamp()));
        EndWhenOver();
    }

    private void EndWhenOver()
    {
        if (VipEndTime <= TimeHelper.GetTimeStamp())
        {
            _countDown.Dispose();
            IsAdVip = false;
        }
    }

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        // BeforeRemove is left out, as the departing buff would otherwise grant the membership
        // again.
        if (type == GlobalBuffType.DeleteAD && status != GlobalBuffStatusType.BeforeRemove)
        {
            var buffs = GlobalBuffProxy.GetInstance();
            var kind = buffs.IsInfinite(type) ? AdVipType.Forever : AdVipType.TimeLimited;
            ModifyVipTime(kind, buffs.GetStartTime(type), buffs.GetDurationTime(type));
        }
    }
}
