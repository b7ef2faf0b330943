/*
 * Takes the floor's state from AlchemySystem, so it is ready once a make is finished but not yet
 * collected.
 */
namespace Game.Growth;

public sealed class AlchemyFloor() : CastleFloor(UICastleItemType.Alchemy)
{
    public override bool HasRedpoint => AlchemySystem.GetInstance().HasRedPoint;

    public override bool IsReady => AlchemySystem.GetInstance().GetSlimeState() == AlchemySystem.SlimeState.DONE;

    public override void Enter() => UIManager.GetInstance().Open<UIAlchemyView>();
}
