namespace Game.Events.PurchaseEvents;

/// <summary>
/// The frame that the monster stomp and the sheep event share. It follows the calendar, also while locked, and holds a finished run
/// back until its rank reward has been collected.
/// </summary>
public abstract class PurchaseEvent
{
    public const int None = -1;

    private const int LoginPopUpConfig = 409;
    private const int PopUpOnce = 1;
    private const int PopUpDaily = 2;

    private int _runningId = None;

    protected PurchaseEvent(PurchaseEventTerms terms)
    {
        Terms = terms;
        (RouletteProxy, Offers, Spending, Ranking) = (new(this), new(this), new(this), new(this));
    }

    public PurchaseEventTerms Terms { get; }

    public MonsterStompRoletteProxy RouletteProxy { get; }

    public MonsterStompPackageSubManager Offers { get; }

    public PayStatisticsSubManager Spending { get; }

    public PurchaseEventRanking Ranking { get; }

    public abstract IPurchaseEventRecord Record { get; }

    public abstract EventPassSystem Pass { get; }

    public abstract MonsterStompLevelProgressProxy LevelProgressProxy { get; }

    public ActivityTimeProxy.ActivityTimeData? Window => Record.Id > 0 ? Calendar.GetActivityTimeData(Record.Id) : null;

    public bool IsRunning => Window?.IsInActTime() == true;

    /// <summary>The run that its products are for.</summary>
    public long SalePeriod => IsRunning ? Record.Id : EventRun.Over;

    public long SecondsLeft => Math.Max(0, Window?.GetLastTime() ?? 0);

    public long Points => CoinProxy.GetInstance().GetNumber(Terms.Points);

    public bool HasCoins => CoinProxy.GetInstance().GetNumber(Terms.Coin) > 0;

    /// <summary>Whether this run is dressed up for Christmas.</summary>
    public virtual bool IsSpeAct => false;

    /// <summary>The view file of the land behind the event's screens.</summary>
    public string Ground => IsSpeAct ? $"{Terms.Ground}Snow" : Terms.Ground;

    public bool HasCompletedTask => AllTaskProxy.GetInstance().HasCompleted(Terms.TaskModule);

    private static ActivityTimeProxy Calendar => ActivityTimeProxy.GetInstance();

    public void Init()
    {
        _runningId = None;
        Ranking.Init();
        MSG_PAY_RESULT_PRICE.Listen(SingletonManager.UserScope, Spending.OnRechargeSuccess);
        CheckActivity();
        if (Record.Id > 0)
        {
            ActivateTasks();
        }

        SingletonManager.UserScope.EverySecond(CheckActivity);
    }

    public void CheckActivity()
    {
        var current = Calendar.GetCurrentActivity(Terms.Type)?.id ?? None;
        if (_runningId != None && _runningId != current)
        {
            Terms.Ended.Post(_runningId);
        }

        if (Record.Id != current)
        {
            MoveOn(current);
        }

        _runningId = Record.Id == current ? current : None;
    }

    public void OpenPopup_Login() => PopUpIf(BaseConfig.Int(LoginPopUpConfig) switch
    {
        PopUpOnce => Record.PopUpPackageStamp == None,
        PopUpDaily => WrongClock.IsADayOld(Record.PopUpPackageStamp),
        _ => false,
    });

    /// <summary>For every frame of the main level: a new event shows itself as soon as the player is there.</summary>
    public void OpenPopup_First() => PopUpIf(Record.PopUpPackageStamp == None);

    public virtual void OpenMainView() => UIManager.GetInstance().Open(Terms.Screens.Main);

    /// <summary>Pays for the current level and moves on. A level that is played again after the last pays nothing.</summary>
    public DropResult WinLevel()
    {
        var levels = LevelProgressProxy;
        if (levels.IsMaxLevel())
        {
            return new DropResult();
        }

        var reward = DropSystem.GetInstance().Drop(levels.LevelID2AwardID[levels.CurrentLevelID], Terms.Reason);
        levels.ToNextLevel();
        return reward;
    }

    public DropResult? CollectTask(TaskTableData task) => AllTaskProxy.GetInstance().NotifyCollectAward(Terms.TaskModule, task.taskID)
        ? DropSystem.GetInstance().Drop(task.awardDropID, Terms.Reason)
        : null;

    /// <summary>Replaces the record with a blank one.</summary>
    protected abstract void Renew();

    private void MoveOn(int current)
    {
        if (Record is { Id: > 0, Received: false, GroupID: not "" })
        {
            Ranking.CalcResultRank();
        }
        else if (current > 0)
        {
            StartActivity(current);
        }
        else
        {
            (Record.Id, Record.Received, Record.Rank) = (None, false, None);
        }
    }

    private void StartActivity(int id)
    {
        Renew();
        Record.Id = id;
        Terms.Started.Post(id);
        AllTaskProxy.GetInstance().DeactivateTask(Terms.TaskModule);
        ActivateTasks();
        CoinProxy.GetInstance().ResetValue(Terms.Coin);
        CoinProxy.GetInstance().ResetValue(Terms.Points);
        RankSystem.GetInstance().RequestData(Terms.RankType);
        RTSManager.GetInstance().SaveToServer();
    }

    private void ActivateTasks()
    {
        TaskSystem.GetInstance().ActivateModule(Terms.TaskModule);
        TaskSystem.GetInstance().AddAutoCheckTaskModule(Terms.TaskModule);
    }

    private void PopUpIf(bool isDue)
    {
        if (isDue && UIManagerExtension.MayInterrupt && SystemManagement.IsSystemOpen(SystemIds.PurchaseEvents) && IsRunning)
        {
            Record.PopUpPackageStamp = TimeHelper.GetTimeStamp();
            UIManager.GetInstance().Open<UIMonsterStompPopUpView>(new UIMonsterStompPopUpModel(Terms.Type));
        }
    }
}
