/*
 * Shows the first week and lets the player collect its tasks and boxes, while SevenDaysTaskSystem
 * holds the rules and the progress. Loading builds the boxes and tabs and hooks up the taps once;
 * each opening starts the week if need be, picks a day and listens for messages. Refresh redraws
 * everything from the saved state, so each collecting method changes that state first and
 * refreshes afterwards. Only the track moves by itself, frame by frame.
 */
using SevenDaysBox = Game.Meta.SevenDaysTaskProgressAwardTableData;

namespace Game.Meta;

/// <summary>The first week: the boxes along their track, a tab for every day, and that day's tasks.</summary>
public sealed class UI7DaysTaskView : UIBaseView<UI7DaysTaskComponents, UI7DaysTaskModel>
{
    private const float TrackSeconds = 0.38f;

    private bool _isChosen;

    private static SevenDaysTaskSystem Week => SevenDaysTaskSystem.GetInstance();

    private static IReadOnlyList<SevenDaysBox> Boxes => Rows<SevenDaysBox>.All;

    /// <summary>
    /// Tabs count from 0 and days from 1.
    /// </summary>
    private int ChosenDay => Ui.Days.Selected + 1;

    public override UIModel CreateSample() =>
        new UI7DaysTaskModel(TimeHelper.GetTimeStamp() - TimeHelper.SecondsPerDay, TimeHelper.SecondsPerWeek);

    protected override void OnLoadedFunction()
    {
        Ui.Boxes.Show(Boxes, (slot, box) =>
        {
            slot.Card.OpensTips = false;
            slot.Card.Name = $"Box{box.ID}";
            slot.Card.Clicked.Add(() => OnBoxTapped(box, slot.Card));
            slot.Threshold.Text = $"{box.Progress}";
        });
        Ui.Tabs.Show([.. Enumerable.Range(1, SevenDaysTaskSystem.Days)], (tab, day) => tab.Root.Name = $"Day{day}");
        Ui.Days.Collect();
        Ui.Days.Changed.Add(_ =>
        {
            Refresh();
            Ui.List.Present();
        });
        Ui.CollectAll.Clicked.Add(() => Collect(Ready(ChosenDay), Ui.CollectAll.Position));
    }

    protected override void OnOpenFunction()
    {
        // Comes first, because it sets the start that CheckTaskDay needs and activates the tasks
        // that the choice of a day looks at.
        Week.OnSystemOpen(Model.PlayTimestamp);
        Ui.Track.Value = 0;
        ChooseFirstTime();
        MSG_TASK_DAILY_CD_TIMER.Listen(OpenScope, _ => Refresh());
        MSG_TASK_MODULE_REFRESH.Listen(OpenScope, OnModuleRefresh);
        // The listener hears only later messages, so boxes that already wait are reported by hand.
        OnModuleRefresh(TaskModuleEnum.SevenDaysTask);
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    protected override void UpdateFunction(float deltaTime)
    {
        // Each box stands in the middle of its seventh of the track, which ends at the last one.
        var half = Boxes[0].Progress / 2f;
        // With boxes from 10 to 70, half is 5: up to 5 tasks give 0, 40 give 35/65 or about 0.54,
        // and 70 give 1.
        var goal = Math.Max(0, Week.CompletedTaskCount - half) / (Boxes[^1].Progress - half);
        // Filling the whole track takes 0.38 seconds. A goal below the present value is taken at
        // once, as Min picks it.
        Ui.Track.Value = Math.Min(goal, Ui.Track.Value + (deltaTime / TrackSeconds));
    }

    // Analytics hears of the boxes that wait whenever a task is done, not at each second's refresh.
    private static void OnModuleRefresh(TaskModuleEnum module)
    {
        if (module != TaskModuleEnum.SevenDaysTask)
        {
            return;
        }

        foreach (var box in Boxes.Where(Week.CanOpen))
        {
            BIEventHelper.Send7DaysTask(-1, -1, isUnlock: true, box.ID);
        }
    }

    /// <summary>
    /// A finished list rather than a lazy query, since Collect pays the tasks while it walks
    /// through them.
    /// </summary>
    private static List<SevenDaysTaskTableData> Ready(int day) =>
        [.. Week.Tasks.Where(task => task.days == day && AllTaskProxy.GetInstance().EnableCollectAward(task.taskModuleEnum, task.taskID))];

    // Later the chosen day stays, unless the next player has not reached it.
    private void ChooseFirstTime()
    {
        // The week's day may be 0 before the start and runs on past 7, but there are tabs only for
        // 1 to 7.
        var today = Math.Clamp(Week.CheckTaskDay(), 1, SevenDaysTaskSystem.Days);
        if (!_isChosen || ChosenDay > today)
        {
            _isChosen = true;
            // The earliest day with a reward to collect wins, else today. On day 4 with a reward
            // waiting on day 2, tab 1 is selected.
            Ui.Days.Select(Enumerable.Range(1, today).FirstOrDefault(day => Ready(day).Count > 0, today) - 1);
        }
    }

    // Whoever has met the hero elsewhere is paid in pieces.
    private static DropResultItem PrizeOf(SevenDaysBox box) => SevenDaysTaskProxy.GetInstance().GetProgressAwardCollectStatus(box.ID)
        ? box.Contents[0]
        : DropSystem.GetInstance().Output.TurnIfOwned(box.Contents[0]);

    /// <summary>
    /// The last box with a hero supplies the picture. If the hero would turn into pieces, the words
    /// change and give their count.
    /// </summary>
    private void ShowHost()
    {
        if (Boxes.LastOrDefault(box => box.TaskAward == SevenDaysBox.Role) is { } last)
        {
            var prize = PrizeOf(last);
            Ui.Prize.ShowRole(prize.ID);
            Ui.Words.Format(prize.Type == DropContentItemType.Role ? "7日任务说明描述文字" : "seven_days_pieces", prize.Count);
        }
    }

    private void Refresh()
    {
        ShowHost();
        // An activity without end has no time left, so its end is not later than now and the clock
        // stays hidden.
        Ui.Clock.Active = Model.EndTimestamp > TimeHelper.GetTimeStamp();
        Ui.TimeLeft.CountDown(() => Model.EndTimestamp - TimeHelper.GetTimeStamp(), TimeHelper.GeneralTimeFormat_3Parts, "7日任务剩余时间");
        Ui.Progress.Format("7日任务完成进度文字", $"<color=#FCE300>{Week.CompletedTaskCount}</color>", Boxes[^1].Progress);
        Ui.List.Show(Week.Tasks.Where(task => task.days == ChosenDay), row =>
            Collect([(SevenDaysTaskTableData)row.Task], row.Reward.Position));
        Ui.CollectAll.RestsFor(Ready(ChosenDay).Count > 0 ? null : "rest_nothing_yet");
        Ui.Boxes.Show(Boxes, ShowBox);
        foreach (var (index, tab) in Ui.Tabs.Index())
        {
            // On day 3 the tabs 0 to 2 are open; past day 7 all of them are.
            var isOpen = index < Week.CheckTaskDay();
            Ui.Days.Toggles[index].RestsFor(isOpen ? null : "seven_days_not_yet", index + 1);
            tab.Padlock.Active = !isOpen;
            tab.Title.Format("7日任务天数文字", index + 1);
            tab.Dot.ActiveValue = Ready(index + 1).Count > 0;
        }
    }

    private void ShowBox(UI7DaysTaskComponents.Slot slot, SevenDaysBox box)
    {
        if (box.BoxIcon == "")
        {
            // Needs a box with fixed contents, because PrizeOf takes the first item and the
            // contents of a random box are empty.
            slot.Card.Show(PrizeOf(box));
        }
        else
        {
            // The division drops the remainder, so boxes 2 and 3 both pass 4. A count of 0 leaves
            // the text empty.
            slot.Card.Show(new RewardLook("", box.BoxIcon, (box.ID / 2) + 3, box.TaskAwardNum > 0 ? $"{box.TaskAwardNum}" : ""));
        }

        slot.Card.IsClaimed = SevenDaysTaskProxy.GetInstance().GetProgressAwardCollectStatus(box.ID);
        slot.Card.IsChosen = slot.Hand.Active = Week.CanOpen(box);
    }

    private void Collect(List<SevenDaysTaskTableData> tasks, Vector2 from)
    {
        // All the tasks are paid before the single refresh.
        tasks.ForEach(task => TaskSystem.GetInstance().CollectSevenDaysTaskAward(task.taskID, from));
        Refresh();
    }

    private void OnBoxTapped(SevenDaysBox box, ItemCard card)
    {
        if (!Week.CanOpen(box))
        {
            ShowTips(box, card.Position);
            return;
        }

        // This also marks the box as collected, so the refresh after it draws the box as claimed.
        var contents = Week.CollectProgressAward(box.ID);
        Refresh();

        // A new hero makes an entrance of its own.
        if (contents is not [{ Type: DropContentItemType.Role }])
        {
            Ui.Rewards.Display(contents);
        }
    }

    private static void ShowTips(SevenDaysBox box, Vector2 point)
    {
        if (box.TaskAward == SevenDaysBox.Role)
        {
            UICommonTools.ClickDropItem(PrizeOf(box), point);
        }
        else if (box.TaskAward == SevenDaysBox.FixedProps)
        {
            UITipsHelper.DropBag(box.TipsKey1, point, new DropResult(box.Contents));
        }
        else
        {
            // Boxes with neither a hero nor fixed props get a worded hint, with the award's count
            // filled into the second text.
            UIManager.GetInstance().Open<UITipsBubbleView>(
                new UITipsBubbleModel(box.BoxIcon, box.TipsKey1, Localization.Format(box.TipsKey2, box.TaskAwardNum), point));
        }
    }
}
