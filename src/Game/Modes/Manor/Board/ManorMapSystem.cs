using System.Collections;
using static Game.Meta.TaskModuleEnum;

namespace Game.Modes.Manor;

using Cell = (int X, int Y);

/// <summary>A stay on the board, and its turns: the roll, the walk, the square. The screen follows through the signals.</summary>
public sealed class ManorMapSystem : SingletonObject<ManorMapSystem>, IModeScene
{
    public const float RollSeconds = 2;
    public const float HopSeconds = 0.26f;
    private const int NoSquare = -1;

    private readonly Scope _turn = new();
    private readonly Scope _visit = new();
    private bool _hasPaid;

    /// <summary>From a roll until its square has had its say.</summary>
    public bool IsBusy { get; private set; }

    public bool IsMoving { get; private set; }

    /// <summary>The piece sets off for the next cell.</summary>
    public Signal<Cell> Hopping { get; } = new();

    /// <summary>A square has paid or, with a count below 0, fined.</summary>
    public Signal<(Cell Cell, DropResultItem Change)> Paid { get; } = new();

    /// <summary>A multiplier sets off from its square to a building.</summary>
    public Signal<(RTSManorItem From, RTSManorItem To)> Doubling { get; } = new();

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>The steps from the piece to the next square of a kind, within bounds; 0 if there is none.</summary>
    public static int GetNextTargetItemOffset(ManorItemLogicType kind, int max, int min) =>
        1 + ManorPathFinder.GetPath(Period.GetRolePos(), max).ToList().FindIndex(min - 1, cell => Period.ItemAt(cell)?.Kind() == kind);

    public void Open(object? parameter)
    {
        var visit = (GameManorParameter)parameter!;
        ManorSystem.GetInstance().EnterManorStatus();
        if (visit.activityID != Period.ActivityID)
        {
            // There is no board any more; the notice hangs in front of the shutter.
            MSG_MANOR_ACTIVITY_CLOSE.Post(visit.activityID);
            return;
        }

        Views.Close<UICutSceneView>();
        CheckStorage();
        ManorTaskSystem.ActiveTask();
        TaskSystem.GetInstance().AddAutoCheckTaskModule(ManorTask);
        TaskSystem.GetInstance().AddAutoCheckTaskModule(ManorDailyTask);
        ManorSystem.GetInstance().CheckChallengeTargetData();
        RobotManager.GetInstance().RequestLooks();
        MSG_MANOR_ITEM_HANDLE_TRIGGER_DONE.Listen(_visit, _ => ManorWelfareLotteryGPController.OnTriggerDone());
        SoundManager.GetInstance().PlayMusic("minigame");
        ManorSystem.GetInstance().ODDS = Period.ThrownPoints > 0 ? Period.ThrownOdds : ManorSystem.GetInstance().ODDS;
        Views.Open<UIManorMainView>();
        Start(Resume(visit.args));
    }

    public void Close()
    {
        // The pop-ups that close now must not end the turn.
        Stop();
        _visit.Dispose();
        TaskSystem.GetInstance().RemoveAutoCheckTaskModule(ManorTask);
        TaskSystem.GetInstance().RemoveAutoCheckTaskModule(ManorDailyTask);
        ManorSystem.GetInstance().ExitManorStatus();
    }

    /// <summary>Plays the rolls that are posted until the scope or the period ends.</summary>
    public void Attend(Scope scope)
    {
        MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Listen(scope, points =>
        {
            (Period.ThrownPoints, Period.ThrownOdds) = (points, ManorSystem.GetInstance().ODDS);
            Start(Turn(points));
        });
        MSG_MANOR_ACTIVITY_CLOSE.Listen(scope, _ => Stop());
        scope.Defer(Stop);
    }

    /// <summary>Leaves the turn open while its fight is replayed; <see cref="OnTriggerDone"/> follows on the way back.</summary>
    public void HoldTurn() => _turn.Dispose();

    public void OnTriggerDone(int squareID)
    {
        IsBusy = false;
        MSG_MANOR_ITEM_HANDLE_TRIGGER_DONE.Post(Period.GetItem(squareID) == null ? NoSquare : squareID);
    }

    public void Leave()
    {
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        UIManagerExtension.ReturnTo(MainTab.BigMap);
    }

    /// <summary>Lays out the board of a new period, with the piece on the start.</summary>
    internal static void CheckStorage()
    {
        if (Period.HasInit())
        {
            return;
        }

        var road = Rows<ManorCellConfig>.All;
        foreach (var square in road)
        {
            var kind = Rows<ManorBuildingType>.Get(square.ConfigID).BuildingType;
            Period.AddItem(square.ID, square.Cell, square.ConfigID, kind, square.CollectionID, square.Direction);
            Period.SaveItemParameters(square.ID, square.Parameters);
        }

        foreach (var square in Period.ItemsOf(ManorItemLogicType.SuperDoubling))
        {
            square.SuperDoubling = ManorSuperDoublingGPController.GetRandomMagnification();
        }

        Period.SetRolePos(road[0].Cell);
        Period.SetReceiveOutputStamp(TimeHelper.GetTimeStamp());
        Period.InitDone();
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
        (IsMoving, _hasPaid) = (true, false);
        yield return Wait.Seconds(RollSeconds);
        var path = ManorPathFinder.GetPath(Period.GetRolePos(), points).ToList();
        foreach (var cell in path)
        {
            Hopping.Raise(cell);
            yield return Wait.Seconds(HopSeconds);
            if (Period.ItemAt(cell) is { } passed && passed.Kind() == ManorItemLogicType.StartingPoint)
            {
                // The piece is saved here, or a game closed in mid-walk would earn the bonus again.
                SaveMove(cell);
                ManorItemLogic.OnPassOver(passed);
            }
        }

        SaveMove(path[^1]);
        IsMoving = false;
        Period.ClearAction();
        MSG_MANOR_ROLE_MOVE_OVER.Post();
        if (Period.ItemAt(path[^1]) is not { } square)
        {
            OnTriggerDone(NoSquare);
            yield break;
        }

        MSG_MANOR_ITEM_START_HANDLE_TRIGGER.Post(square.StorageID);
        var trigger = Routine.Start(ManorItemLogic.OnTrigger(square), _turn);
        BIEventHelper.SendManorEvent(square, points);
        yield return trigger;
        OnTriggerDone(square.StorageID);
    }

    // The dice go with the first step that is kept, so that no walk is free.
    private void SaveMove(Cell cell)
    {
        Period.SetRolePos(cell);
        if (!_hasPaid)
        {
            _hasPaid = true;
            ManorSystem.GetInstance().PayForMove();
            Period.ThrownPoints = 0;
        }
    }

    // Back from a fight, or from a game that was closed before an outcome had been shown.
    private IEnumerator Resume(object? outcome)
    {
        yield return Wait.Seconds(HopSeconds);
        var fight = outcome as ManorChallenge_PostBattleData;
        ManorPurse.PayOwed().ForEach(change => Paid.Raise((fight?.manorItemCoord ?? Period.GetRolePos(), change)));
        if (outcome is ManorContexts { Spoils: { } spoils })
        {
            UICommonTools.ShowRewards(spoils);
        }

        IsBusy = false;
        fight?.callback?.Invoke();

        // Whoever left a throw that did not suit them finds it again.
        if (Period.ThrownPoints > 0)
        {
            MSG_MANOR_MAINVIEW_ROLL_DICE_RESULT.Post(Period.ThrownPoints);
        }
    }

    [GameStep(GamePhase.Start, 31)]
    private void Register() => GameControl.State<GameManor>().Scene = this;
}
