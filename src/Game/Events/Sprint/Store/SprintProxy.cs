using static Game.Events.Sprint.SprintTimeProxy;
using ActivityType = Game.Events.Sprint.SprintTimeProxy.ActivityType;

namespace Game.Events.Sprint;

/// <summary>Holds the player's sprints: it starts them as the calendar comes round, and ends them.</summary>
public sealed partial class SprintProxy : ArchiveStore<SprintProxy, RTSSprintListData>
{
    private long _nextCheck;

    /// <summary>The sprints that are running, by id; only these count.</summary>
    public Dictionary<int, RTSSprintData> CurrentDataDic { get; } = [];

    /// <summary>What the player sees of them. One that a wrong clock has begun ahead of time waits for its date.</summary>
    public IEnumerable<RTSSprintData> Begun =>
        Data.SprintList.Where(sprint => IsActivityInTime(sprint.Id) || IsActivityOverTime(sprint.Id));

    public RTSSprintData? GetDataByID(int id) => Data.SprintList.FirstOrDefault(sprint => sprint.Id == id);

    /// <summary>The newest of a type, because an older one may only be waiting for its settlement.</summary>
    public RTSSprintData? GetDataByType(ActivityType type) => Data.SprintList.LastOrDefault(sprint => sprint.Type == type);

    public bool ContainsSprintData(int id) => GetDataByID(id) != null;

    public override void ChangeUser() => CurrentDataDic.Clear();

    [GameStep(GamePhase.StartUp, 31)]
    public void Init()
    {
        _nextCheck = 0;
        MSG_SYSTEM_OPEN.Listen(SingletonManager.UserScope, (_, _) => _nextCheck = 0);

        // A clock that was far ahead has noted a date that nobody should wait for.
        MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ => _nextCheck = 0);
        SprintTaskSubManager.Init();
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
            if (IsActivityInTime(sprint.Id))
            {
                StartOldActivity(sprint);
            }
            else
            {
                StopActivity(sprint);
            }
        }

        AskForFinalRanks();
        var current = GetCurrentActivity();
        current.ForEach(StartActivity);
        _nextCheck = current.Select(run => run.endTime).Append(GetNextActivityData()?.startTime ?? long.MaxValue).Min();
    }

    /// <summary>Whether the player has nothing to gain in a type of sprint: its feature is closed, or they have reached its top.</summary>
    public bool CanOpenActivity(ActivityType type)
    {
        var systems = SystemsManager.GetInstance();
        return type switch
        {
            ActivityType.Equipment => systems.PropGrowthSystem.HasAllPropAndMaxLevel(GameConstants.PROP_TYPE_EQUIPMENT),
            ActivityType.Partner => systems.PropGrowthSystem.HasAllPropAndMaxLevel(GameConstants.PROP_TYPE_PARTNER),
            ActivityType.Skill => systems.PropGrowthSystem.HasAllPropAndMaxLevel(GameConstants.PROP_TYPE_SKILL),
            ActivityType.Remmant => systems.Remain.HasAllAndMaxLevel(),
            ActivityType.Purchase => TraitProxy.GetInstance().HasAllAndMaxLevel(),
            ActivityType.Level =>
                LevelHelper.GetInstance().CurrentEpisodeIDOfMainType >= SprintTaskData.Instance.GetMaxLevel(),
            ActivityType.Gem => systems.socketGemSystem.HasAllAndMaxLevel(),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such type of sprint."),
        };
    }

    private void StartActivity(ActivityTimeData run)
    {
        if (ContainsSprintData(run.id) || !run.Row.IsUnlocked || CanOpenActivity(run.activityType))
        {
            return;
        }

        var sprint = new RTSSprintData { Id = run.id, Type = run.activityType };
        if (sprint.Type == ActivityType.Level)
        {
            sprint.Task.TaskProgress = LevelHelper.GetInstance().MaxEpisodeIDOfMainType - 1;
        }

        Data.SprintList.Add(sprint);
        StartOldActivity(sprint);
        MSG_ACTIVITY_SPRINT_START.Post(run.id);
        RTSManager.GetInstance().SaveToServer();
    }

    // A level sprint may be ranked from its start, and the last upload of an earlier visit may have been lost.
    private void StartOldActivity(RTSSprintData sprint)
    {
        if (CurrentDataDic.TryAdd(sprint.Id, sprint))
        {
            RefreshServerScore(sprint, OperationData.Zero);
        }
    }

    private void StopActivity(RTSSprintData sprint)
    {
        if (!HasReceiveReward(sprint))
        {
            DeleteActivity(sprint);
        }

        if (CurrentDataDic.Remove(sprint.Id))
        {
            MSG_ACTIVITY_SPRINT_END.Post(sprint.Id);
        }
    }

    private void DeleteActivity(RTSSprintData sprint)
    {
        Data.SprintList.Remove(sprint);
        MSG_ACTIVITY_SPRINT_REFRESH.Post();
    }
}
