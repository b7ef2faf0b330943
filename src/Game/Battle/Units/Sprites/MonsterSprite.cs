using static Game.Battle.SpriteStateConstants;

namespace Game.Battle;

/// <summary>A defender, flyer, boss or civilian: a unit that a spawner sends in and that drops gold when it is beaten.</summary>
public sealed class MonsterSprite(int sprID, SpriteRow row) : BiologySprite(sprID, row)
{
    private const float ShortestDeathShow = 0.3f;
    private const float FlightDistance = 14;
    private const float ArrivalSeconds = 0.6f;

    private readonly SpritePlayingState _playing = new();
    private bool _keepsPost;

    public bool IsBoss => Row.IsBoss;

    /// <summary>Where the spawner put it.</summary>
    public Vector2 Begin { get; private set; }

    /// <summary>Where the spawner sent it.</summary>
    public Vector2 End { get; private set; }

    protected override string TreeName => Row.AI;

    public override void OnCreated(Vector2 begin, Vector2 end)
    {
        // A civilian who is put down without a way out runs off ahead of the giant.
        var lacksWayOut = SpriteType == GameConstants.SPRITE_TYPE_BIOLOGY_CIVILIAN && begin == end;
        (Begin, End) = (begin, lacksWayOut ? end + new Vector2(FlightDistance, 0) : end);
        go.Position = begin;
        if (IsBoss)
        {
            graphic.WalkInto(Battlefield.View, ArrivalSeconds);
        }
    }

    public override void ResetDir()
    {
        var fleesRight = SpriteType == GameConstants.SPRITE_TYPE_BIOLOGY_CIVILIAN && Begin.X < End.X;
        graphic.SetDir(fleesRight ? GraphicManager.DIR.RIGHT : GraphicManager.DIR.LEFT);
    }

    /// <summary>Has a unit that is put down early stand idle until the fight begins.</summary>
    public void KeepPost() => _keepsPost = true;

    public override void OnBattleBegin() => _keepsPost = false;

    /// <summary>Stops the unit's tree for good.</summary>
    public void Suspend() => _playing.IsSuspend = true;

    public override void OnSkillDamaged(int skillID) => AddEffect(Row.HitEffects, Vector2.Zero);

    protected override void OnRegisterState()
    {
        var entering = new MonsterEnterScreenState();
        var suspending = new State<BaseSprite>(StateID_Suspending);
        StateMachine.RegisterState(entering);
        StateMachine.RegisterState(_playing);
        StateMachine.RegisterState(suspending);
        StateMachine.RegisterState(new SpriteDyingState());
        StateMachine.AddEndState();
        entering.AddTransition(StateID_Playing, () => IsDying || (entering.HasArrived && !_keepsPost));
        _playing.AddTransition(StateID_Dying, () => IsDying);
        _playing.AddTransition(StateID_Suspending, () => _playing.IsSuspend);
        suspending.AddTransition(StateID_Dying, () => IsDying);
    }

    protected override void OnDying()
    {
        DyingData.CreateEffect(Row.DeadRes, go.Position);
        CollectLoot(go.Position);
        DyingData.CraeteTimeWaitting(ShortestDeathShow);
    }
}
