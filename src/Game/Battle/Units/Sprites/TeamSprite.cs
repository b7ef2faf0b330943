using static Game.Battle.SpriteStateConstants;

namespace Game.Battle;

/// <summary>A unit of the player's side: it walks to its place before each fight and waits there for the fight to begin.</summary>
public abstract class TeamSprite(int sprID, SpriteRow row) : BiologySprite(sprID, row)
{
    protected RolePreparingState Preparing { get; } = new();

    protected SpritePlayingState Playing { get; } = new();

    protected bool IsPreparing => StateMachine.CurrentState is null or RolePreparingState;

    protected override string TreeName => "Partner";

    /// <summary>Sends the unit to its place, unless it is in a fight.</summary>
    /// <param name="position">The place.</param>
    /// <param name="millisecondsTime">The time for the way, of which whole seconds count.</param>
    /// <param name="standStill">The unit may not walk during the fight.</param>
    public void OnAppear(Vector2 position, long millisecondsTime, bool standStill)
    {
        AIBlackBoard.AddCanMoveFlag(!standStill);
        if (IsPreparing)
        {
            WalkTo(position, millisecondsTime);
        }
    }

    public override void OnBattleBegin()
    {
        if (IsPreparing)
        {
            Preparing.OnBattleBegan();
        }
    }

    public override void OnBattleEnd() => Playing.IsBatteEnd = true;

    protected void WalkTo(Vector2 position, long millisecondsTime) =>
        Preparing.OnAppeared(position, seconds: millisecondsTime / 1000);

    // The team cheers for as long as a boss takes to fall.
    protected override void OnInit() => MSG_SPRITE_ENTER_DYING_1.Listen(go.Scope, graphic.Cheer);

    protected override void OnRegisterState()
    {
        StateMachine.RegisterState(Preparing);
        StateMachine.RegisterState(Playing);
        StateMachine.RegisterState(new SpriteDyingState());
        Preparing.AddTransition(StateID_Playing, () => Preparing.HasBattleBegan);
        Playing.AddTransition(StateID_Preparing, () => Playing.IsBatteEnd);
        Playing.AddTransition(StateID_Dying, () => IsDying);
    }
}
