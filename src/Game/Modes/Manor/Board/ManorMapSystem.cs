using System.Collections;
using static Game.Meta.TaskModuleEnum;

namespace Game.Modes.Manor;

using Cell = (int X, int Y);

/// <summary>A stay on the board, and its turns: the roll, the walk, the square. The screen follows through the signals.</summary>
public sealed class ManorMapSystem : SingletonObject<ManorMapSystem>, IModeScene, IChangeUser
{
    public const float RollSeconds = 1.5f;
    public const float HopSeconds = 0.26f;

    private readonly Scope _turn = new();
    private bool _returnsToMap;

    /// <summary>From a roll until its square has had its say.</summary>
    public bool IsBusy { get; private set; }

    public bool IsMoving { get; private set; }

    /// <summary>The piece sets off for the next cell.</summary>
    public Signal<Cell> Hopping { get; } = new();

    /// <summary>A square has paid or, with a count below 0, fined.</summary>
    public Signal<(Cell Cell, DropResultItem Change)> Paid { get; } = new();

    /// <summary>A multiplier sets off from its square to a building.</summary>
    public Signal<(RTSManorItem From, RTSManorItem To)> Doubling { get; } = new();

    private static RTSManor Period => ManorProxy.Period;

    private static UIManager Views => UIManager.GetInstance();

    public void Open(object? parameter)
    {
        var visit = (GameManorParameter)parameter!;
        ManorSystem.GetInstance().CheckActivityState();
        Views.Close<UICutSceneView>();
        if (visit.activityID != Period.ActivityID)
        {
            MSG_MANOR_ACTIVITY_CLOSE.Post(visit.activityID);
            return;
        }

        if (!Period.IsValid)
        {
            (Period.IsValid, Period.ReceiveRewardStamp) = (true, TimeHelper.GetTimeStamp());
        }

        ManorTaskSystem.ActiveTask();
        TaskSystem.GetInstance().AddAutoCheckTaskModule(ManorTask);
        TaskSystem.GetInstance().AddAutoCheckTaskModule(ManorDailyTask);
        ManorChallenges.CheckChallengeTargetData();
        ManorRobots.GetInstance().RequestLooks();
        SoundManager.GetInstance().PlayMusic("minigame");
        Views.Open<UIManorMainView>();
        _returnsToMap = false;
        Start(Resume(visit.args));
    }

    public void Update()
    {
    }

    public void Close()
    {
        TaskSystem.GetInstance().RemoveAutoCheckTaskModule(ManorTask);
        TaskSystem.GetInstance().RemoveAutoCheckTaskModule(ManorDailyTask);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    public void ChangeUser() => _returnsToMap = false;

    /// <summary>Plays the rolls that are posted until the scope or the period ends.</summary>
    public void Attend(Scope scope)
    {
        MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Listen(scope, points => Start(Turn(points)));
        MSG_MANOR_ACTIVITY_CLOSE.Listen(scope, _ =>
        {
            Stop();
            Views.CloseAllWithoutSome([nameof(UIManorMainView), nameof(UICommonPopupTipsView), nameof(UITopBarView)]);
        });
        scope.Defer(Stop);
    }

    public void Leave()
    {
        _returnsToMap = true;
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
    }

    private static IEnumerator EndTurn()
    {
        if (ManorLottery.CountTurn() is { } draw)
        {
            yield return ManorSquares.Visit<UIManorWelfareLotteryDrawingView>(draw);
            ManorPurse.Settle();
        }
    }

    private void Start(IEnumerator steps)
    {
        Stop();
        IsBusy = true;
        Routine.Start(steps, _turn);
    }

    private void Stop()
    {
        _turn.Dispose();
        IsBusy = IsMoving = false;
    }

    private IEnumerator Turn(int points)
    {
        IsMoving = true;
        yield return Wait.Seconds(RollSeconds);
        var path = ManorCellConfig.GetPath(Period.GetRolePos(), points).ToList();
        foreach (var cell in path)
        {
            Hopping.Raise(cell);
            yield return Wait.Seconds(HopSeconds);
            ManorSquares.PassOver(cell);
        }

        Arrive(path[^1]);
        if (Period.ItemAt(path[^1]) is { } square)
        {
            BIEventHelper.SendManorEvent(square, points);
            yield return ManorSquares.Trigger(square);
        }

        yield return EndTurn();
        IsBusy = false;
        if (ManorDice.Held < 1 && AdSystem.GetInstance().AdIsReachUpperLimit(ManorDice.AdID_Dice))
        {
            ManorSystem.PopupPackage();
        }
    }

    private void Arrive(Cell cell)
    {
        var odds = ManorDice.GetInstance().PaidOdds = ManorDice.GetInstance().ODDS;
        (IsMoving, Period.IsAction) = (false, false);
        Period.SetRolePos(cell);
        ManorPurse.Pay(GameConstants.CURRENCY_TYPE_MANOR_DICE, -odds);
        MSG_MANOR_CONSUME_DICE_COUNT.Post(odds);
        BIEventHelper.SendManorRollDiceEvent();
    }

    // Back from a fight, or from a game that was closed before an outcome had been shown.
    private IEnumerator Resume(object? fight)
    {
        yield return Wait.Seconds(HopSeconds);
        ManorPurse.Settle().ForEach(change => Paid.Raise((Period.GetRolePos(), change)));
        if (fight is ManorContexts { Spoils: { } spoils })
        {
            UICommonTools.ShowRewards(spoils);
        }
        else if (fight is ManorChallenge_PostBattleData)
        {
            yield return EndTurn();
        }

        IsBusy = false;
    }

    [GameStep(GamePhase.Start, 31)]
    private void Register() => GameControl.State<GameManor>().Scene = this;

    [GameStep(GamePhase.LevelEntered, 31)]
    private void ReturnToMap()
    {
        if (_returnsToMap)
        {
            _returnsToMap = false;
            MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        }
    }
}
