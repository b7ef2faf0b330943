namespace Game.Events.Sprint;

/// <summary>Holds the player's sprints: it starts them as the calendar comes round, ends them, and settles them.</summary>
public sealed class SprintProxy : ArchiveStore<SprintProxy, RTSSprintListData>
{
    private long _nextCheck;

    /// <summary>The sprints that are running, by id; only these count.</summary>
    public Dictionary<int, RTSSprintData> CurrentDataDic { get; } = [];

    public RTSSprintData? GetDataByID(int id) => Data.SprintList.FirstOrDefault(sprint => sprint.Id == id);

    public override void ChangeUser() => CurrentDataDic.Clear();

    [GameStep(GamePhase.StartUp, 31)]
    public void Init()
    {
        _nextCheck = 0;
        MSG_SYSTEM_OPEN.Listen(SingletonManager.UserScope, (_, _) => _nextCheck = 0);
        SprintCounting.Listen(SingletonManager.UserScope);
    }

    // Reading the clock, unlike a timer, also holds through a sleeping computer and a corrected time.
    [GameStep(GamePhase.Logic, 17)]
    public void Update()
    {
        if (TimeHelper.GetTimeStamp_UTC() >= _nextCheck)
        {
            CheckActivity();
        }
    }

    public void CheckActivity()
    {
        _nextCheck = long.MaxValue;
        if (!SystemManagement.IsSystemOpen(SystemIds.Sprint))
        {
            return;
        }

        foreach (var sprint in Data.SprintList.ToList())
        {
            if (sprint.Run is { IsOver: false })
            {
                Resume(sprint);
            }
            else
            {
                Stop(sprint);
            }
        }

        SprintTimeProxy.GetCurrentActivity().FindAll(run => GetDataByID(run.id) == null).ForEach(Start);
        _nextCheck = SprintTimeProxy.Calendar.Select(run => run.IsInTime ? run.endTime : run.startTime).Append(long.MaxValue).Min();
    }

    /// <summary>Notes the rank group that the server has given; the first one stays.</summary>
    public void RefreshGroup(int id, string? group)
    {
        if (!string.IsNullOrEmpty(group) && CurrentDataDic.GetValueOrDefault(id) is { GroupID: "" } sprint)
        {
            sprint.GroupID = group;
            RTSManager.GetInstance().SaveToServer();
        }
    }

    /// <summary>Pays out an ended sprint, after asking for its final rank where that counts.</summary>
    public void ReceiveReward(RTSSprintData sprint)
    {
        if (!sprint.IsRanked || sprint.Rank != RTSSprintData.UnknownRank)
        {
            Settle(sprint);
            return;
        }

        RankSystem.GetInstance().RequestDataForce(RankType.Sprint, board =>
        {
            if (board?.id != sprint.Id)
            {
                UICommonTools.ShowNoAnswer();
                return;
            }

            sprint.Rank = board.selfRank + 1;
            BIEventHelper.SendSprintRank(sprint);
            Settle(sprint);
        }, sprint);
    }

    private void Start(ActivityTimeData run)
    {
        var sprint = new RTSSprintData { Id = run.id, Type = run.activityType };
        if (sprint.Type == SprintType.Level)
        {
            sprint.Task.TaskProgress = LevelHelper.GetInstance().MaxEpisodeIDOfMainType - 1;
        }

        Data.SprintList.Add(sprint);
        Resume(sprint);
        MSG_ACTIVITY_SPRINT_START.Post(run.id);
        RTSManager.GetInstance().SaveToServer();
    }

    // A level sprint may be ranked from its start, and the last upload of an earlier visit may have been lost.
    private void Resume(RTSSprintData sprint)
    {
        if (CurrentDataDic.TryAdd(sprint.Id, sprint))
        {
            SprintRankBoard.Upload(sprint, OperationData.Zero);
        }
    }

    private void Stop(RTSSprintData sprint)
    {
        if (sprint.Run == null || sprint.Received || !(sprint.IsRanked || sprint.EarnedDrops().Count > 0))
        {
            Delete(sprint);
        }

        if (CurrentDataDic.Remove(sprint.Id))
        {
            MSG_ACTIVITY_SPRINT_END.Post(sprint.Id);
        }
    }

    // Granting and forgetting happen in one step, before any screen, so that closing the game neither loses nor repeats the reward.
    private void Settle(RTSSprintData sprint)
    {
        if (sprint.Received || sprint.Run is not { IsOver: true })
        {
            return;
        }

        var prize = sprint.IsRanked ? SprintTables.GetDropByRank(sprint.Type, sprint.Rank) : SprintTables.NoReward;
        var drops = sprint.EarnedDrops().Append(prize).Where(drop => drop > 0);
        var reward = DropSystemHelper.MergeDropResult(DropSystemHelper.DropGroup(drops, CurrencyObtainPass.冲刺活动));
        sprint.Received = true;
        Delete(sprint);
        if (sprint.IsRanked)
        {
            UIManager.GetInstance().Open<UIUniversalAwardView>(
                new UIUniversalAwardModel(sprint.Rank, reward, CurrencyObtainPass.冲刺活动) { IsGranted = true });
        }
        else
        {
            UICommonTools.ShowRewards(reward);
        }
    }

    private void Delete(RTSSprintData sprint)
    {
        Data.SprintList.Remove(sprint);
        MSG_ACTIVITY_SPRINT_REFRESH.Post();
    }
}
