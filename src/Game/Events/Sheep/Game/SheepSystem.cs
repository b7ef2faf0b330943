using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>A stay in the tile-matching game. A win is paid with the last move, before anything of it is shown.</summary>
public sealed class SheepSystem : SingletonObject<SheepSystem>, IModeScene
{
    private readonly Scope _stay = new();
    private SheepResources? _res;

    public ISheepEntrance Entrance { get => field ?? SheepEvent.Current; private set; }

    /// <summary>For the screens that the event and the scheduled activity have in common.</summary>
    public static long SharedRun =>
        SheepEvent.Current.CurrentRun is > 0 and var run ? run : SheepLevelSelectProxy.GetInstance().StoredRun;

    /// <summary>Null while there is no level, or its file is still being read.</summary>
    public SheepLevelData? levelData { get; private set; }

    /// <summary>How the level has ended; null while it is being played.</summary>
    public UISheepResultModel? Result { get; private set; }

    private static UIManager Views => UIManager.GetInstance();

    private static GameServer Services => GameServer.GetInstance();

    private static PurchaseEventSheepProxy Event => PurchaseEventSheepProxy.GetInstance();

    [GameStep(GamePhase.Start, 38)]
    public void Register() => GameControl.State<GameSheep>().Scene = this;

    /// <summary>Starts an entrance's current level behind the shutter, from the main level or from within the game.</summary>
    public void Play(ISheepEntrance entrance, Action? onStarted = null)
    {
        Entrance = entrance;
        Views.Open<UICutSceneView>(new UICutSceneModel(() =>
        {
            MSG_SHEEP_LEVEL_SELECT.Post(entrance.CurrentHeap);
            onStarted?.Invoke();
        }));
    }

    void IModeScene.Open(object? parameter)
    {
        UIManagerExtension.LeaveMainScreen();
        Init((int)parameter!);
    }

    void IModeScene.Close()
    {
        Release();
        GameControl.State<GameLevel>().ShowOnArrival(Entrance.Return);
    }

    public void Update() => _res?.Update();

    /// <summary>Ends the level if the last move has decided it.</summary>
    public void EndIfDecided()
    {
        if (levelData?.IsOver() != true || Result != null)
        {
            return;
        }

        var (number, isWon) = (Entrance.CurrentLevel, levelData.IsWin());
        Report(isWon ? BIEventHelper.TreadResult.Won : BIEventHelper.TreadResult.Lost);
        Result = new UISheepResultModel(number, isWon, isWon ? Entrance.Win() : new DropResult());
    }

    /// <summary>Pays for a prop that has been used, and settles the level if that has decided it.</summary>
    public void PayForProp(int prop)
    {
        switch (prop)
        {
            case CURRENCY_TYPE_SHEEP_REVOKE:
                Event.CostCancel++;
                break;
            case CURRENCY_TYPE_SHEEP_HINT:
                Event.CostTip++;
                break;
            case CURRENCY_TYPE_SHEEP_SHUFFLE:
                Event.CostRandom++;
                break;
        }

        CoinProxy.GetInstance().TrySpend(prop, 1, CurrencyObtainPass.zazu_使用道具);
        MSG_PURCHASE_EVENT_SHEEP_USE_PROPERTY.Post(1);
        BIEventHelper.SendSheepUsingProp(levelData!.levelId, prop);
        EndIfDecided();
    }

    // A loss has always been sent as a text, and a level that is left by its number on the ladder, not by that of its heap.
    public void Report(BIEventHelper.TreadResult result) => BIEventHelper.SendTreadEvent(
        "TreadGameEnd", Event.Event, ("Level", result == BIEventHelper.TreadResult.Left ? Event.Event.CurrentLevel : levelData?.levelId),
        ("result", result == BIEventHelper.TreadResult.Lost ? $"{(int)result}" : (int)result),
        ("cost1", Event.CostCancel), ("cost2", Event.CostTip), ("cost3", Event.CostRandom), ("buylife", 0));

    private void Init(int levelId)
    {
        SheepProxy.GetInstance().currentLevelId = levelId;
        _res = new SheepResources(levelId, OnResLoadOver);
        MSG_SHEEP_LEVEL_RESTART.Listen(_stay, Restart);
    }

    private void Release()
    {
        levelData?.Release();
        _stay.Dispose();
        (_res, levelData, Result) = (null, null, null);
    }

    private void OnResLoadOver()
    {
        if (_res?.config is not { } config)
        {
            Log.Error($"The sheep game cannot play level {_res?.id}");
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
            return;
        }

        (Services.sheepConfig, Services.sheepMap) = (config, new SheepMap());
        Show(SheepProxy.GetInstance().CreateLevelData(config));

        // An event that is over by now says so in front of the shutter.
        if (Views.PanelIsOpen<UISheepMainView>())
        {
            Views.Close<UICutSceneView>();
        }
    }

    private void Restart()
    {
        if (levelData is { } level)
        {
            level.Restart();
            Views.Close<UISheepMainView>();
            Show(level);
        }
    }

    private void Show(SheepLevelData level)
    {
        (levelData, Result, Services.sheepMediator) = (level, null, level.Mediator);
        Views.Open<UISheepMainView>(new UISheepMainModel(level));
    }
}
