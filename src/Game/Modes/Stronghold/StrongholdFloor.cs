namespace Game.Modes.Stronghold;

/// <summary>The stronghold's floor of the castle.</summary>
public sealed class StrongholdFloor() : CastleFloor(UICastleItemType.Stronghold)
{
    public override bool HasRedpoint => StrongholdProxy.GetInstance().ShowRedPoint();

    public override bool IsReady =>
        StrongholdProxy.GetInstance().Altars.Exists(static altar => altar.IsFull && altar.Stored.GreaterThanZero);

    public override void Enter() => MSG_GAMESTATE_TRANS_2_HUNT.Post(StrongholdLevel.AltarsTab);
}
