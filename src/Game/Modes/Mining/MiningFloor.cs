/*
 * Entering this castle floor posts the message that asks for the change to the mining state.
 */
namespace Game.Modes.Mining;

public sealed class MiningFloor() : CastleFloor(UICastleItemType.Mining)
{
    public override void Enter() => MSG_GAMESTATE_TRANS_2_MINING.Post();
}
