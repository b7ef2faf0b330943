namespace Game.Modes.Stronghold;

/// <summary>The stronghold's floor of the castle.</summary>
public sealed class StrongholdFloor() : CastleFloor(UICastleItemType.Stronghold)
{
    public override bool HasRedpoint => Runtime.ShowRedPoint();

    public override bool IsReady =>
        Runtime.GetAllEntities().Exists(static altar => altar.IsFull() && altar.GetCoinValue().GreaterThanZero);

    private static StrongholdRuntime Runtime => StrongholdProxy.GetInstance().runtime;

    public override void Enter() => MSG_GAMESTATE_TRANS_2_HUNT.Post(UIStrongholdMainModel.AltarsTab);
}
