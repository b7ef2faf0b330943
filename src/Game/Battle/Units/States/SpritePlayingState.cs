/*
 * Ticks the unit's tree until the battle end is flagged; the units' own transitions read the two
 * flags to leave this state.
 */
namespace Game.Battle;

/// <summary>The unit fights: its tree is ticked.</summary>
public sealed class SpritePlayingState() : State<BaseSprite>(SpriteStateConstants.StateID_Playing)
{
    public bool IsBatteEnd { get; set; }

    public bool IsSuspend { get; set; }

    public override void Entry(BaseSprite owner, object? parameter)
    {
        // Drops an end reported while the unit was not fighting, which would otherwise close this
        // fight at once.
        IsBatteEnd = false;
        MSG_SPRITE_ENTER_PLAYING.Post(owner.SpriteID);
    }

    public override void Update(BaseSprite owner)
    {
        if (!IsBatteEnd)
        {
            owner.BtBase?.Update();
        }
    }

    public override void Exit(BaseSprite owner, object? parameter)
    {
        IsBatteEnd = false;
        owner.StunShow.End();
    }
}
