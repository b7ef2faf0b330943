/*
 * Switches between the tasks, the leaderboard and the gift bags of the sprint in its model.
 * Refresh decides which pages are visible, from the selected tab and _hasNoRanks, and runs at each
 * timer message as well as after a change of tab. OnTab asks for the leaderboard, whose content
 * arrives through MSG_RANK_REFRESH in RefreshRanking, while OnAnswer deals only with a failed
 * request.
 */
namespace Game.Events.Sprint;

/// <summary>One running sprint: its tasks, its leaderboard once that is earned, and its gift bags.</summary>
public sealed class UISprintTabView : UIBaseView<UISprintTabComponents, UISprintTabModel>
{
    private const int TaskTab = 0;
    private const int RankTab = 1;
    private const int GiftTab = 2;

    /// <summary>
    /// True once a board without the player's own row has come while the rank tab is selected;
    /// OnTab clears it.
    /// </summary>
    private bool _hasNoRanks;

    /// <summary>
    /// A sprint that has left CurrentDataDic is reported as over.
    /// </summary>
    protected override long CurrentRun => SprintProxy.GetInstance().CurrentDataDic.ContainsKey(Sprint.Id) ? Sprint.Id : EventRun.Over;

    private RTSSprintData Sprint => Model.RtsData;

    public override UIModel CreateSample() => new UISprintTabModel(UISprintMainView.StartSamples());

    protected override void OnLoadedFunction() => Ui.Tabs.Changed.Add(OnTab);

    protected override void OnOpenFunction()
    {
        // Ranks that open in the meantime are there at the next visit.
        Ui.RankTab.Active = Sprint.IsDoneAward();
        Ui.GiftTab.Active = Sprint.Type != SprintTimeProxy.ActivityType.Level;
        Ui.Tabs.Select(TaskTab);
        Ui.Tasks.MoveToItem();
        MSG_TASK_DAILY_CD_TIMER.Listen(OpenScope, _ =>
        {
            Refresh();
            Ui.Panel.TitleKey = SprintTimeProxy.GetActivityTimeData(Sprint.Id)!.Row.NameKey;
        });
        MSG_RANK_REFRESH.Listen(OpenScope, RefreshRanking);
    }

    /// <summary>The sign welcomes to the sprints, until the first second puts up the name of this one.</summary>
    protected override void RefreshLocalizationFunction()
    {
        Refresh();
        Ui.Panel.TitleKey = "冲刺本地化key22";
    }

    private void Refresh()
    {
        var (run, tab) = (SprintTimeProxy.GetActivityTimeData(Sprint.Id)!, Ui.Tabs.Selected);
        // Held at 0, so a sprint past its end shows no negative time.
        var secondsLeft = Math.Max(0, SprintTimeProxy.GetLeftTime(Sprint.Id));
        var timeLeft = SprintBanner.Line("冲刺本地化key01", TimeHelper.GeneralTimeFormat_2Parts(secondsLeft));
        Ui.Banner.Show(run, SprintBanner.Line(run.Row.TaskNameKey, Sprint.Write(Sprint.Score)), timeLeft);
        Ui.Timer.Text = timeLeft;
        Ui.TaskDot.ActiveValue = Sprint.ShowRed();
        Ui.NoRanks.Active = tab == RankTab && _hasNoRanks;
        // The podium replaces the banner on the gift tab too, if the rank tab is open to the
        // player. Ui.NoRanks has to be set before this line reads it.
        Ui.TopThree.Active = tab != TaskTab && Ui.RankTab.Active && !Ui.NoRanks.Active;
        Ui.Banner.Active = !Ui.TopThree.Active;
        (Ui.Tasks.Active, Ui.Gifts.Active) = (tab == TaskTab, tab == GiftTab);
        Ui.Ranks.Active = tab == RankTab && !_hasNoRanks;
        Ui.Tasks.Show(Sprint);
        Ui.Gifts.Show(Sprint);
    }

    private void OnTab(int tab)
    {
        // Cleared before Refresh; otherwise a return to the rank tab would keep the podium hidden
        // and send no new request.
        _hasNoRanks = false;
        Refresh();
        if (Ui.TopThree.Active)
        {
            Ui.Podium.Show(null);
            Ui.Ranks.Clear(isLoading: true);
            RankSystem.GetInstance().RequestData(RankType.Sprint, OnAnswer, Sprint);
        }

        if (tab == GiftTab)
        {
            Ui.Gifts.MoveToItem(Sprint);
        }
        else if (tab == TaskTab)
        {
            Ui.Tasks.MoveToItem();
        }
    }

    // What has come is shown by the message; the page of an answer that failed stays blank.
    private void OnAnswer(ServerRankData? board)
    {
        // The answer can come after the view has closed, hence the look at IsOpen.
        if (board == null && IsOpen)
        {
            Ui.Ranks.Clear(isLoading: false);
        }
    }

    private void RefreshRanking(RankType type, ServerRankData board)
    {
        // Drops other rank types, and a board that is not the one cached for this sprint, such as
        // an answer for another sprint.
        if (type != RankType.Sprint || board != RankSystem.GetInstance().GetCached(type, Sprint))
        {
            return;
        }

        Ui.Podium.Show(board);
        if (board.Self is { } own)
        {
            Ui.Ranks.Show(Sprint, board, own);
        }
        else if (Ui.Tabs.Selected == RankTab)
        {
            if (board.rankData.Count == 0)
            {
                DebugLog.Error("没有从服务器拿到排行榜数据");
            }

            // Refresh then shows the notice and puts the banner back in place of the podium and
            // the list.
            _hasNoRanks = true;
            Refresh();
        }
    }
}
