/*
 * Opens the gem view on entry and shows a red dot while any socket gem can be upgraded.
 */
namespace Game.Growth;

/// <summary>The jeweller's floor of the castle.</summary>
public sealed class SocketGemFloor() : CastleFloor(UICastleItemType.SocketGem)
{
    public override bool HasRedpoint => SystemsManager.GetInstance().socketGemSystem.HasRedpoint;

    public override void Enter() => UIManager.GetInstance().Open<UISocketGemView>();
}
