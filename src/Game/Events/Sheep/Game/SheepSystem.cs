using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>A stay in the tile-matching game. A win is paid with the last move, before anything of it is shown.</summary>
public sealed class SheepSystem : SingletonObject<SheepSystem>, IModeScene
{
    private readonly Scope _stay = new();
    private readonly Dictionary<int, int> _propsUsed = [];
    private bool _isReturning;

    public ISheepEntrance Entrance { get => field ?? SheepEvent.Current; private set; }

    public SheepLevelData? Level { get; private set; }

    /// <summary>How the level has ended; null while it is being played.</summary>
    public UISheepResultModel? Result { get; private set; }

    private static UIManager Views => UIManager.GetInstance();

    [GameStep(GamePhase.Start, 38)]
    public void Register() => GameControl.State<GameSheep>().Scene = this;

    /// <summary>Starts an entrance's current level behind the shutter, from the main level or from within the game.</summary>
    public void Play(ISheepEntrance entrance)
    {
        Entrance = entrance;
        Views.Open<UICutSceneView>(new UICutSceneModel(() => MSG_SHEEP_LEVEL_SELECT.Post(entrance.CurrentHeap)));
    }

    public void Open(object? parameter)
    {
        UIManagerExtension.LeaveMainScreen();
        Views.Close<UICutSceneView>();
        if (Rows<SheepLevelConfig>.Find((int)parameter!) is not { } config)
        {
            Log.Error($"The sheep game has no level {parameter}");
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
            return;
        }

        _propsUsed.Clear();
        MSG_SHEEP_LEVEL_RESTART.Listen(_stay, Restart);
        Show(SheepProxy.GetInstance().CreateLevelData(config));
        BIEventHelper.SendTreadEvent("TreadGameJoin", SheepEvent.Current, ("Level", config.ID));
        MSG_PURCHASE_EVENT_SHEEP_PLAY.Post();
    }

    public void Update()
    {
    }

    public void Close()
    {
        if (Level is { IsOver: true })
        {
            SheepProxy.GetInstance().RemoveLevel(Level.Config.ID);
        }

        _stay.Dispose();
        (Level, Result, _isReturning) = (null, null, true);
    }

    /// <summary>Ends the level if the last move has decided it.</summary>
    public void Settle()
    {
        if (Level is not { IsOver: true } || Result != null)
        {
            return;
        }

        Report(Level.IsWin ? BIEventHelper.TreadResult.Won : BIEventHelper.TreadResult.Lost);
        var number = Entrance.CurrentLevel;
        Result = new UISheepResultModel(number, Level.IsWin, Level.IsWin ? Entrance.Win() : new DropResult());
    }

    public void PayForProp(int prop)
    {
        _propsUsed[prop] = _propsUsed.GetValueOrDefault(prop) + 1;
        CoinProxy.GetInstance().TrySpend(prop, 1, CurrencyObtainPass.zazu_使用道具);
        MSG_PURCHASE_EVENT_SHEEP_USE_PROPERTY.Post(1);
        BIEventHelper.SendSheepUsingProp(Level!.Config.ID, prop);
    }

    public void Report(BIEventHelper.TreadResult result) => BIEventHelper.SendTreadEvent(
        "TreadGameEnd", SheepEvent.Current, ("Level", Level?.Config.ID), ("result", (int)result),
        ("cost1", _propsUsed.GetValueOrDefault(CURRENCY_TYPE_SHEEP_REVOKE)),
        ("cost2", _propsUsed.GetValueOrDefault(CURRENCY_TYPE_SHEEP_HINT)),
        ("cost3", _propsUsed.GetValueOrDefault(CURRENCY_TYPE_SHEEP_SHUFFLE)), ("buylife", 0));

    private void Restart()
    {
        Level!.Restart();
        Views.Close<UISheepMainView>();
        Show(Level);
    }

    private void Show(SheepLevelData level)
    {
        (Level, Result) = (level, null);
        Views.Open<UISheepMainView>(new UISheepMainModel(level));
    }

    [GameStep(GamePhase.LevelEntered, 10, 2)]
    private void ReopenScreens()
    {
        if (_isReturning)
        {
            _isReturning = false;
            Entrance.Return();
        }
    }
}
