/*
 * Offers the way to UIRiReRouletteView while RiReProxy reports seconds left, with a dot when a
 * task is completed.
 */
namespace Game.Events.RiRe;

public sealed class UIRiReEntryView : EntranceEntry
{
    protected override string View => nameof(UIRiReRouletteView);

    protected override bool IsAvailable => SecondsLeft > 0;

    protected override long SecondsLeft => RiReProxy.GetInstance().GetLastTime();

    protected override string CountDownKey => "周期活动结束";

    protected override bool HasRedpoint => RiReProxy.GetInstance().GetRiReRedPoint();
}
