/*
 * Plays the death show on entry and counts its length down, until IsOver opens the transition that
 * AddEndState has registered. Leaving the state hides the figure and reports the unit as dead.
 */
namespace Game.Battle;

/// <summary>Plays the death show that the unit has collected and waits for its end.</summary>
public sealed class SpriteDyingState() : State<BaseSprite>(SpriteStateConstants.StateID_Dying)
{
    private float _blockTime;

    public bool IsOver => _blockTime <= 0;

    public override void Entry(BaseSprite owner, object? parameter)
    {
        // Runs before Play, so that what it adds to DyingData is part of the show.
        var bossShowSeconds = DyingActHelper.TryCreateDyingAct(owner, owner.DyingData);
        _blockTime = DeathShow.Play(owner);
        if (bossShowSeconds > 0)
        {
            MSG_SPRITE_ENTER_DYING_1.Post(bossShowSeconds);
        }

        MSG_SPRITE_ENTER_DYING.Post(owner.SpriteID);
    }

    public override void Update(BaseSprite owner) => _blockTime -= Time.Delta;

    public override void Exit(BaseSprite owner, object? parameter)
    {
        _blockTime = 0;
        owner.graphic.Vanish();
        MSG_SPRITE_DEAD.Post(owner.SpriteID);
    }
}
