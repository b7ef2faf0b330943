namespace Game.Events.Stomp;

/// <summary>A stay in the stomp game, of one level or several in a row. A game that is left is not kept.</summary>
public sealed class MonsterStompGame : SingletonObject<MonsterStompGame>, IModeScene
{
    public MonsterStompServiceLogic? Logic { get; private set; }

    private static UIManager Views => UIManager.GetInstance();

    [GameStep(GamePhase.Start, 37)]
    public void Register() => GameControl.State<GamePurchaseEventMonsterStomp>().Scene = this;

    public void Open(object? parameter)
    {
        UIManagerExtension.LeaveMainScreen();
        SoundManager.GetInstance().PlayMusic("minigame");
        NewGame((int)parameter!);
    }

    public void Update() => Logic?.Update(Time.UnscaledDelta);

    public void Close()
    {
        QuitGame();
        Views.Close<UIMonsterStompGameMainView>();
    }

    public void NewGame(int level)
    {
        QuitGame();
        Views.Close<UICutSceneView>();
        if (Rows<MonsterStompConfig.LevelItem>.Find(level) is not { } row)
        {
            Log.Error($"The stomp game has no level {level}");
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
            return;
        }

        Logic = new MonsterStompServiceLogic(row, PurchaseEventMonsterStompProxy.GetInstance().Shelter);
        BIEventHelper.SendTreadEvent("TreadGameJoin", MonsterStompEvent.Current, ("Level", level));
        MSG_MONSTER_STOMP_PLAY.Post();
        Views.Close<UIMonsterStompGameMainView>();
        Views.Open<UIMonsterStompGameMainView>(new UIMonsterStompGameMainUIModel(Logic));
    }

    private void QuitGame()
    {
        if (Logic is not { } game)
        {
            return;
        }

        Logic = null;
        var result = game.Win ? BIEventHelper.TreadResult.Won : game.Lose ? BIEventHelper.TreadResult.Lost : BIEventHelper.TreadResult.Left;
        BIEventHelper.SendTreadEvent("TreadGameEnd", MonsterStompEvent.Current, ("Level", game.LevelID), ("result", (int)result),
            ("cost1", game.Player.TowersUsed), ("cost2", game.Player.BangsUsed), ("buylife", game.RescueCount));
    }
}
