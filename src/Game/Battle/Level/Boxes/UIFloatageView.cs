/*
 * Runs a loop on one timer: ScheduleNext waits an interval, LetIn brings a box in and waits its
 * floating time, and SendAway sends it out and schedules the next. Once the daily count is used up
 * the loop stops, until a new day or a hide message starts it again. A tap offers the box through
 * a video popup, and Collect pays out only if the video was watched.
 */
using Game.Modes.Dungeons;
using Scheduler;

namespace Game.Battle;

/// <summary>Lets a reward box float over the street now and then, and offers it when it is tapped.</summary>
public sealed class UIFloatageView : UIBaseView<UIFloatageComponents>
{
    private readonly Scope _timer = new();
    private FloatageEntity? _box;

    private static FloatageSystem Boxes => FloatageSystem.GetInstance();

    protected override void OnLoadedFunction() => Ui.Box.Clicked.Add(Offer);

    protected override void OnOpenFunction()
    {
        Ui.Box.Reset();
        OpenScope.Add(_timer);
        MSG_PAST_DAYS.Listen(OpenScope, OnNewDay);
        MSG_HIDE_FLOATAGE.Listen(OpenScope, SendAway);
        SystemManagement.WhenOpen(SystemIds.FloatingBoxes, OpenScope, ScheduleNext);
    }

    protected override void OnCloseFunction() => Ui.Box.Reset();

    private void OnNewDay(int days)
    {
        // A box on screen schedules the next one when it leaves. Scheduling here as well would
        // replace the wait that sends it away.
        if (!Ui.Box.IsPresent)
        {
            ScheduleNext();
        }
    }

    private void ScheduleNext()
    {
        if (SystemManagement.IsSystemOpen(SystemIds.FloatingBoxes))
        {
            Wait(Boxes.GetInterval(), LetIn);
        }
    }

    private void LetIn()
    {
        if (UIManager.GetInstance().PanelIsOpen<UIAssaultDungeonChooseTagView>())
        {
            ScheduleNext();
        }
        else if (Boxes.HaveCount())
        {
            _box = Boxes.CreateBox();
            Ui.Cargo.Show(_box.res);
            Ui.Box.Enter();
            Wait(Boxes.FloatingTime, SendAway);
        }
    }

    private void SendAway()
    {
        Ui.Box.Exit();
        ScheduleNext();
    }

    private void Wait(int milliseconds, Action then)
    {
        // Dropping the pending wait first keeps at most one step of the loop scheduled.
        _timer.Dispose();
        _timer.After(milliseconds, then, TimeType.UpdateTimeIngorePause);
    }

    private void Offer()
    {
        // A box already on its way out no longer counts as present, so a second tap does nothing.
        if (!Ui.Box.IsPresent || _box is not { } box)
        {
            return;
        }

        var place = Ui.Cargo.WorldRect.Center;
        SendAway();
        MSG_VIDEO_OPEN_POPUP_VIEW.Post(new UIVideoPopupModel(box.adverId, box.desc, (isWatched, _) => Collect(isWatched, box, place))
        {
            content = UIVideoPopupModel.ContentType.Floatage,
            Icon = box.res,
            Title = box.title,
            smallIcon = box.icon,
            smallDesc = box.DescribeAmount() ?? "",
        });
    }

    private static void Collect(bool isWatched, FloatageEntity box, Vector2 place)
    {
        // Claim runs only after a watched video, and it uses up the daily count even when the box
        // holds nothing.
        if (isWatched && Boxes.Claim(box) is { Items.Count: > 0 } rewards)
        {
            DropPerformer.PlayCurrencyPerformance(rewards.Items, place);
            UICommonTools.ShowRewards(rewards);
        }
    }
}
