using static Game.Battle.SpriteStateConstants;

namespace Game.Battle;

/// <summary>A defender, flyer, boss or civilian: a unit that a spawner sends in and that drops gold when it is beaten.</summary>
public sealed class MonsterSprite(int sprID, SpriteRow row) : BiologySprite(sprID, row)
{
    private const float ShortestDeathShow = 0.3f;
    private const float FlightDistance = 14;
    private const float PassengerHop = 1.6f;

    // Where passengers land, seen from the vehicle's feet; further ones take the places again.
    private static readonly Vector2[] Doorsteps = [new(-2.8f, -0.2f), new(-1.2f, -0.7f), new(0.6f, -0.5f)];

    private readonly SpritePlayingState _playing = new();
    private bool _isUnloaded;
    private bool _keepsPost;

    public bool IsBoss => Row.Tag == GameConstants.SPRITE_TAG_BOSS;

    /// <summary>Where the spawner put it.</summary>
    public Vector2 Begin { get; private set; }

    /// <summary>Where the spawner sent it.</summary>
    public Vector2 End { get; private set; }

    public override bool IsSteadfast => base.IsSteadfast || IsBoss;

    protected override string TreeName => Row.AI;

    public override void OnCreated(Vector2 begin, Vector2 end)
    {
        // A civilian who is put down without a way out runs off ahead of the giant.
        var lacksWayOut = SpriteType == GameConstants.SPRITE_TYPE_BIOLOGY_CIVILIAN && begin == end;
        (Begin, End) = (begin, lacksWayOut ? end + new Vector2(FlightDistance, 0) : end);
        go.Position = begin;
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

    /// <summary>Lets the row's passengers out as defenders of their own, once.</summary>
    public void Unload()
    {
        if (_isUnloaded)
        {
            return;
        }

        _isUnloaded = true;
        var feet = go.Position - new Vector2(0, Displacement.Lift);
        for (var i = 0; i < Row.Passengers.Length; i++)
        {
            var place = feet + Doorsteps[i % Doorsteps.Length];
            Battlefield.Level?.Reinforce(Row.Passengers[i], place)?.graphic.Motion?.Hop(PassengerHop);
            EffectManager.GetInstance().AddToWorld(UnitEffects.Puff, place);
        }
    }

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
        entering.AddTransition(StateID_Playing, () => entering.HasArrived && (!_keepsPost || IsDying));
        _playing.AddTransition(StateID_Dying, () => IsDying);
        _playing.AddTransition(StateID_Suspending, () => _playing.IsSuspend);
        suspending.AddTransition(StateID_Dying, () => IsDying);
    }

    protected override void OnDying()
    {
        Unload();
        DyingData.CreateEffect(Row.DeadRes, go.Position);
        CollectLoot(go.Position);
        DyingData.CraeteTimeWaitting(ShortestDeathShow);
    }
}
