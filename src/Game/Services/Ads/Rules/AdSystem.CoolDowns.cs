/*
 * Keeps one restartable timer for each offer and one for each play type, made when first needed
 * and reused afterwards. IsCoolingDown asks both, so an offer rests while either runs. When a
 * timer ends, a routine passes the offers concerned to AnnounceReady. The offer's own timer also
 * posts MSG_AD_COUNTDOWN as its whole seconds change, which UIVideoButton follows.
 */
using System.Collections;
using Scheduler;

namespace Game.Services;

// After a reward the offer rests, and for a shorter time every offer of its play type. A restart of the game ends both.
public sealed partial class AdSystem
{
    private readonly Dictionary<int, ModuleScheduler> _ownCoolDowns = [];
    private readonly Dictionary<ADPlayType, ModuleScheduler> _publicCoolDowns = [];

    /// <summary>The whole seconds last reported for an offer's own cool-down; -1 when it has never had one.</summary>
    public int GetModuleSchedulerCountdown(int adID) => _ownCoolDowns.TryGetValue(adID, out var own) ? own.Countdown : -1;

    /// <summary>
    /// A timer that was never made counts as not running.
    /// </summary>
    private bool IsCoolingDown(AdTableData row) =>
        _publicCoolDowns.GetValueOrDefault(row.PlayType) is { IsCDing: true }
        || _ownCoolDowns.GetValueOrDefault(row.AdID) is { IsCDing: true };

    private void StartPublicScheduler(ADPlayType playType)
    {
        if (!_publicCoolDowns.TryGetValue(playType, out var coolDown))
        {
            coolDown = _publicCoolDowns[playType] = new ModuleScheduler(() => Routine.Start(AdPublicCDEnd_logic(playType)), null);
        }

        // The pause is in seconds and the timer takes milliseconds; the cast comes after the
        // multiplication, so 2.5 seconds stay 2500.
        coolDown.Start((int)(Offers.GetPublicCDTime(playType) * TimeHelper.MillisecondsPerSecond));
    }

    private void StartModuleScheduler(AdTableData row)
    {
        if (!_ownCoolDowns.TryGetValue(row.AdID, out var coolDown))
        {
            coolDown = _ownCoolDowns[row.AdID] = new ModuleScheduler(
                () => Routine.Start(AdModuleCDEnd_logic(row.AdID)), seconds => MSG_AD_COUNTDOWN.Post(row.AdID, seconds));
        }

        // The public pause is added to the offer's own: a CD of 30 and a PublicCD of 5 give 35000
        // ms. A CD below 1 means no own pause, and Start(0) then ends at once.
        coolDown.Start(row.CD < 1 ? 0 : (int)((row.CD + row.PublicCD) * TimeHelper.MillisecondsPerSecond));
    }

    private IEnumerator AdModuleCDEnd_logic(int adID)
    {
        // Puts the announcement off until the routine resumes, so it does not run inside Start or
        // the timer's callback.
        yield return null;
        AnnounceReady([adID]);
    }

    private IEnumerator AdPublicCDEnd_logic(ADPlayType playType)
    {
        yield return null;
        AnnounceReady(Offers.GetAdIdsByPlayType(playType));
    }

    /// <summary>One cool-down, which can start again before it has ended.</summary>
    private sealed class ModuleScheduler(Action onEnd, Action<int>? onSecond)
    {
        private Entry? _timer;

        public bool IsCDing { get; private set; }

        public int Countdown { get; private set; }

        public void Start(int milliseconds)
        {
            // Drops the earlier timer, so a restart leaves one running and the old one cannot end
            // the new pause.
            _timer?.Dispose();
            IsCDing = milliseconds > 0;
            if (!IsCDing)
            {
                onEnd();
                return;
            }

            _timer = Scheduler.Scheduler.GetInstance().Add(
                0, 1, milliseconds, ScheduleCallback, null, TimeType.LocalTimeIngorePause, nameof(ScheduleCallback), null);
            _timer.SkipsWhenLate = true;
        }

        private void ScheduleCallback(object? userdata, int millisecondsLeft)
        {
            if (millisecondsLeft < 1)
            {
                // Cleared before onEnd, so whatever that sets off already finds the cool-down
                // over.
                IsCDing = false;
                onEnd();
            }

            // Rounds down, so 4999 ms count as 4, and a second is reported once however often the
            // timer calls. During the last second Countdown is 0 while IsCDing is still true.
            var seconds = millisecondsLeft / (int)TimeHelper.MillisecondsPerSecond;
            if (seconds != Countdown)
            {
                Countdown = seconds;
                onSecond?.Invoke(seconds);
            }
        }
    }
}
