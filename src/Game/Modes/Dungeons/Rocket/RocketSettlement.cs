/*
 * Runs the end of a level around a RocketScene that Init creates and Scope disposes of. On success
 * the rocket launches, the win is booked, and the dungeon is left when the flight time is over.
 */
namespace Game.Modes.Dungeons;

/// <summary>A level that is won by sending off a rocket.</summary>
public abstract class RocketSettlement : EpisodeSettlementCommon
{
    private const int PassengerRow = 31;

    private RocketScene _scene = null!;

    public override void Init(Episode episode)
    {
        base.Init(episode);
        _scene = Scope.Add(new RocketScene());
        MSG_LEVEL_STAGE_PREPARE.Listen(Scope, _ => _scene.WaitIn(LevelHelper.GetInstance().AreaData!));
        ShowRunningView();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        var passengerID = BaseConfig.Int(PassengerRow);
        // Without a matching unit this is null, and the rocket flies empty.
        var passenger = GameServer.GetInstance().SpriteHelper?.GetAllSprites().LastOrDefault(unit => unit.TableId == passengerID);
        _scene.Launch(passenger?.SpriteTransform);
        // Booked at lift-off; just the showing waits for the flight.
        var showResult = BookWin();
        AfterShow(RocketScene.FlightMilliseconds, () => LeaveDungeon(showResult));
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        LeaveDungeon();
    }

    /// <summary>Answers what is to be shown once the rocket has gone.</summary>
    protected virtual Action? BookWin() => null;
}
