namespace Game.Config;

/// <summary>Decides when each feature unlocks, remembers it in the archive and announces it.</summary>
public sealed class SystemManagement : ArchiveStore<SystemManagement, RTSSystemData>
{
    private const int Locked = 0;
    private const int Open = 1;
    private const int GachaSwitchRow = 436;
    private const int ChargeDaySwitchRow = 12802;

    private readonly Dictionary<SystemConditionType, Func<int, bool>> _progress = [];
    private Scope _listeners = new();
    private SystemCsv[] _rules = [];

    public bool IsOpenGacha { get; private set; }
    public bool IsOpenChargeDay { get; private set; }

    /// <summary>The rewards for unlocking features.</summary>
    public static IReadOnlyList<SystemOpenTask> Tasks => Rows<SystemOpenTask>.All;

    public static bool IsSystemOpen(string? systemId) => GetInstance().IsOpen(systemId);

    /// <summary>Runs an action as soon as a system is open: at once, or when it unlocks while the owner lives.</summary>
    public static void WhenOpen(string systemId, Scope owner, Action action)
    {
        if (IsSystemOpen(systemId))
        {
            action();
            return;
        }

        var waiting = owner.Add(new Scope());
        MSG_SYSTEM_OPEN.Listen(waiting, (opened, _) =>
        {
            if (opened == systemId && IsSystemOpen(systemId))
            {
                waiting.Dispose();
                action();
            }
        });
    }

    /// <summary>Tells the unlock rules that something happened: a task was finished, a count went up.</summary>
    public static void Report(SystemConditionType type, int value) => MSG_SYSTEM_EVENT.Post(type, new SMValue(value));

    /// <summary>Lets a feature answer for its type of condition whether an id or a count has been reached already.</summary>
    public void SetProgressSource(SystemConditionType type, Func<int, bool> hasReached) => _progress[type] = hasReached;

    /// <summary>Reads the rules and starts listening; it runs again after every login.</summary>
    [GameStep(GamePhase.Ceremony, 5)]
    public void Init()
    {
        IsOpenGacha = IsSwitchedOn(GachaSwitchRow, parameter: 1);
        IsOpenChargeDay = IsSwitchedOn(ChargeDaySwitchRow, parameter: 3);
        _rules = [.. TableDatas.GetRows(SystemCsv.TableName).Select(SystemCsv.Create)];

        _listeners.Dispose();
        _listeners = new Scope();
        MSG_SYSTEM_EVENT.Listen(_listeners, OnSystemEvent);
        MSG_EPISODE_JUDGE.Listen(_listeners, OnEpisodeJudge);
        MSG_PAST_DAYS.Listen(_listeners, _ => Report(SystemConditionType.BIRTHDAY, TimeProxy.GetInstance().GetPlayedDays()));
    }

    /// <summary>Opens every locked system whose rule now holds, and announces every open one again.</summary>
    [GameStep(GamePhase.LevelEntered, 12)]
    public void Check()
    {
        foreach (var rule in _rules)
        {
            if (StateOf(rule.systemId) == Open)
            {
                MSG_SYSTEM_OPEN.Post(rule.systemId, 0);
            }
            else if (StateOf(rule.systemId) == Locked && rule.Check(HasReached))
            {
                ActiveOpenSystem(rule.systemId);
            }
        }
    }

    /// <summary>Opens a locked system, whatever its rule says.</summary>
    public void ActiveOpenSystem(string systemId)
    {
        if (StateOf(systemId) != Locked)
        {
            return;
        }

        Data.SystemDatas[systemId] = Open;
        MSG_SYSTEM_OPEN.Post(systemId, 0);
        BIEventHelper.SendSystemOpened(systemId);
        if (CellParser.TryParse(systemId, out int number))
        {
            MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.SYSTEM_OPEN, number, 0);
        }
    }

    /// <summary>Opens one system, or all of them for an empty id.</summary>
    public void OpenSystemByGM(string? systemId = null)
    {
        foreach (var id in string.IsNullOrEmpty(systemId) ? _rules.Select(rule => rule.systemId) : [systemId])
        {
            ActiveOpenSystem(id);
        }
    }

    public bool IsSystemRewardGet(string systemId) => Data.SystemReward.GetValueOrDefault(systemId) > 0;

    public void SetSystemRewardGet(string systemId) => Data.SystemReward[systemId] = 1;

    /// <summary>Whether every unlock reward has been earned and taken.</summary>
    public bool HasComplete() =>
        !Tasks.Exists(this, static (task, self) => !self.IsOpen(task.SystemId) || !self.IsSystemRewardGet(task.SystemId));

    /// <summary>Whether an unlock reward waits to be taken.</summary>
    public bool HasSystemRewardGet() =>
        Tasks.Exists(this, static (task, self) => self.IsOpen(task.SystemId) && !self.IsSystemRewardGet(task.SystemId));

    public override void OnFinished()
    {
        foreach (var rule in _rules.Where(rule => !Data.SystemDatas.ContainsKey(rule.systemId)))
        {
            Data.SystemDatas.Add(rule.systemId, Locked);
        }
    }

    public override void ChangeUser() => _listeners.Dispose();

    private static bool IsSwitchedOn(int row, int parameter) => TableDatas.HasID_BaseConfig(row) && BaseConfig.Int(row, parameter) == 1;

    private static void OnEpisodeJudge(int levelId, int judge)
    {
        BIEventHelper.SendLevelJudged(levelId);
        if (judge == GameConstants.LEVEL_ARE_JUDGE_SUCCESS)
        {
            Report(SystemConditionType.LEVEL_COMPLETE, levelId);
        }
    }

    private int? StateOf(string systemId) => Data.SystemDatas.TryGetValue(systemId, out var state) ? state : null;

    private bool IsOpen(string? systemId) => systemId != null && StateOf(systemId) == Open && systemId switch
    {
        SystemIds.RoleCardGacha => IsOpenGacha,
        SystemIds.DailyRecharge => IsOpenChargeDay,
        _ => true,
    };

    private bool HasReached(SystemConditionType type, int target) => type == SystemConditionType.BIRTHDAY
        ? TimeProxy.GetInstance().GetPlayedDays() >= target
        : _progress.GetValueOrDefault(type)?.Invoke(target) == true;

    private void OnSystemEvent(SystemConditionType type, SMValue value)
    {
        foreach (var rule in _rules)
        {
            if (StateOf(rule.systemId) == Locked && rule.OnMsg(type, value))
            {
                ActiveOpenSystem(rule.systemId);
            }
        }
    }
}
