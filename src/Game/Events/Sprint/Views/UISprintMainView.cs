/*
 * Lists the sprints as cards, which Refresh refills on opening, at each timer message, when the
 * sprints change and when the language does. Fill gives a card one of three states: without a held
 * sprint it is a preview, past its end it offers the reward, and otherwise it opens
 * UISprintTabView. StartSamples serves the samples of this view and of the tab view, and it
 * changes the player's sprint data to do so.
 */
namespace Game.Events.Sprint;

/// <summary>A card for every sprint that the player holds, then one for each that is announced.</summary>
public sealed class UISprintMainView : UIBaseView<UISprintMainComponents>
{
    private static SprintProxy Sprints => SprintProxy.GetInstance();

    /// <summary>Opens the sprints for a preview, with a score in each, and answers one that has every tab.</summary>
    public static RTSSprintData StartSamples()
    {
        // A calendar row is unlocked through its system, so these are opened before CheckActivity
        // runs.
        Array.ForEach([SystemIds.Sprint, SystemIds.SprintFirstKind, SystemIds.SprintSecondKind],
            SystemManagement.GetInstance().ActiveOpenSystem);
        Sprints.CheckActivity();

        // A player who owns everything takes part in none.
        var run = SprintTimeProxy.GetCurrentActivity().First(run => run.activityType <= SprintTimeProxy.ActivityType.Skill);
        if (!Sprints.CurrentDataDic.TryGetValue(run.id, out var sample))
        {
            sample = new RTSSprintData { Id = run.id, Type = run.activityType };
            // The record goes into the list and the dictionary alike; UISprintTabView takes a
            // sprint that is missing from the dictionary as over.
            Sprints.Data.SprintList.Add(sample);
            Sprints.CurrentDataDic.Add(run.id, sample);
        }

        // Five past the target of the leaderboard's task: a target of 100 gives 105. Earlier
        // progress is overwritten.
        sample.Task.TaskProgress = SprintTaskData.Instance.GetRankTask(sample.Type).Task + 5;
        return sample;
    }

    public override UIModel? CreateSample()
    {
        StartSamples();
        return null;
    }

    [Jump(SystemIds.Sprint)]
    internal static void Jump(object? args) => UIManagerExtension.GoTo<UISprintMainView>();

    protected override void OnLoadedFunction() => Ui.Shop.Clicked.Add(() => UIManager.GetInstance().Open<UISprintShopView>());

    protected override void OnOpenFunction()
    {
        Refresh();
        // Refresh has to come first, as the list scrolls and cascades the cards that it puts
        // there.
        Ui.List.GotoItem(0, hasAni: false);
        Ui.List.Cascade();
        MSG_TASK_DAILY_CD_TIMER.Listen(OpenScope, _ => Refresh());
        MSG_ACTIVITY_SPRINT_REFRESH.Listen(OpenScope, Refresh);
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private static void Fill(UISprintMainComponents.Gate card, ActivityTimeData run)
    {
        // Null for a sprint that is only announced; the lines below read that as the preview
        // state.
        var sprint = Sprints.GetDataByID(run.id);
        var isOver = SprintTimeProxy.IsActivityOverTime(run.id);
        var startsIn = TimeHelper.GeneralTimeFormat_2Parts(SprintTimeProxy.GetPreviewLeftTime(run.id));
        var window = sprint == null ? "" : SprintBanner.Line("冲刺本地化key01", SprintTimeProxy.GetStart_EndTime(run.id));
        var state = sprint == null ? Localization.Format("冲刺预告时间", startsIn)
            : isOver ? ""
            : SprintBanner.Line("冲刺本地化key02", TimeHelper.GeneralTimeFormat_3Parts(SprintTimeProxy.GetLeftTime(run.id)));
        card.Root.Name = $"Sprint{run.id}";
        card.Banner.Show(run, window, state);
        card.Veil.Active = sprint == null || isOver;
        card.Waiting.Active = sprint == null;
        card.Action.Active = sprint != null;
        card.ActionText.Key = isOver ? "冲刺本地化key05" : "task_go";
        card.Redpoint.ActiveValue = sprint?.ShowRed() == true;
        card.Face.Clicked.Set(OnTap);
        card.Action.Clicked.Set(OnTap);

        // A tap acts on the state found at the last Refresh, not at the moment of the tap.
        void OnTap()
        {
            if (sprint == null)
            {
                UICommonTools.ShowCommonTips(Localization.Format("冲刺预告飘字", startsIn));
            }
            else if (isOver)
            {
                Sprints.ReceiveReward(sprint);
            }
            else
            {
                UIManager.GetInstance().Open<UISprintTabView>(new UISprintTabModel(sprint));
            }
        }
    }

    private void Refresh()
    {
        // Held sprints come before previews; OfType drops a held sprint that has no calendar
        // entry.
        List<ActivityTimeData> runs =
        [
            .. Sprints.Begun.Select(sprint => SprintTimeProxy.GetActivityTimeData(sprint.Id)).OfType<ActivityTimeData>(),
            .. SprintTimeProxy.GetPreviewActivity(),
        ];
        Ui.Nothing.Active = runs.Count == 0;
        Ui.List.Show<UISprintMainComponents.Gate, ActivityTimeData>(runs, Fill);
    }
}
