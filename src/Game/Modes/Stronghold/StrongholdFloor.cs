namespace Game.Modes.Stronghold;

/// <summary>The stronghold's floor of the castle.</summary>
public sealed class StrongholdFloor() : CastleFloor(UICastleItemType.Stronghold)
{
    public override bool HasRedpoint => Runtime.ShowRedPoint();

    public override bool IsReady =>
        Runtime.GetAllEntities().Exists(static altar => altar.IsFull() && altar.GetCoinValue().GreaterThanZero);

    /// <summary>To the altars, where the stars are collected; the jump to the stronghold itself leads to the sacrifices.</summary>
    private const string ToAltars = "altars";

    private static StrongholdRuntime Runtime => StrongholdProxy.GetInstance().runtime;

    public override void Enter() => JumpToAltars(null);

    [Jump(ToAltars)]
    internal static void JumpToAltars(object? args) => MSG_GAMESTATE_TRANS_2_HUNT.Post(UIStrongholdMainModel.AltarsTab);
}
