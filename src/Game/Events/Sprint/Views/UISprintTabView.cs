namespace Game.Events.Sprint;

/// <summary>One running sprint: its tasks, its leaderboard once that is earned, and its gift bags.</summary>
public sealed class UISprintTabView : UIBaseView<UISprintTabComponents, UISprintTabModel>
{
    private const int TaskTab = 0;
    private const int RankTab = 1;
    private const int GiftTab = 2;

    private RTSSprintData Sprint => Model.RtsData;

    public override UIModel CreateSample() => new UISprintTabModel(UISprintMainView.StartSamples());

    protected override void OnLoadedFunction() => Ui.Tabs.Changed.Add(_ =>
    {
        Refresh();
        AskForRanks();
    });

    protected override void OnOpenFunction()
    {
        Ui.Ranks.Clear();
        Ui.Podium.Show(null);
        Ui.Tabs.Select(TaskTab);
        MSG_TASK_DAILY_CD_TIMER.Listen(OpenScope, _ => OnSecond());
        MSG_RANK_REFRESH.Listen(OpenScope, OnRanks);
        MSG_ACTIVITY_SPRINT_END.Listen(OpenScope, id =>
        {
            if (id == Sprint.Id)
            {
                CloseSelf();
            }
        });
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh()
    {
        var (run, tab) = (Sprint.Run!, Ui.Tabs.Selected);
        var timeLeft = SprintBanner.Line("冲刺本地化key02", TimeHelper.GeneralTimeFormat_2Parts(Math.Max(0, run.LeftTime)));
        Ui.Panel.TitleKey = run.Row.NameKey;
        Ui.Banner.Show(run, SprintBanner.Line(run.Row.TaskNameKey, Sprint.Write(Sprint.Score)), timeLeft);
        Ui.RankTab.Active = Sprint.IsRanked;
        Ui.GiftTab.Active = Sprint.Type != SprintType.Level;
        Ui.TaskDot.ActiveValue = Sprint.ShowRed;
        Ui.Podium.Active = tab != TaskTab && Sprint.IsRanked;
        Ui.Banner.Active = !Ui.Podium.Active;
        (Ui.Tasks.Active, Ui.Ranks.Active, Ui.Gifts.Active) = (tab == TaskTab, tab == RankTab, tab == GiftTab);
        Ui.Tasks.Show(Sprint);
        Ui.Gifts.Show(Sprint);
    }

    // The board is not asked while another request runs, and a failure is silent, so an empty page keeps asking.
    private void OnSecond()
    {
        Refresh();
        if (Ui.Ranks.IsEmpty)
        {
            AskForRanks();
        }
    }

    // The leaderboard's cache holds one answer for all sprints, which may be another's.
    private void AskForRanks()
    {
        if (Ui.Podium.Active)
        {
            RankSystem.GetInstance().RequestDataForce(RankType.Sprint, data: Sprint);
        }
    }

    private void OnRanks(RankType type, ServerRankData board)
    {
        if (type == RankType.Sprint && board.id == Sprint.Id)
        {
            Ui.Podium.Show(board);
            Ui.Ranks.Show(Sprint, board);
        }
    }
}
