/*
 * Supplies the shared milestone pass with what is particular to the endless dungeon: the floor
 * reached, the text keys and the messages to post.
 */
namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's milestone pass.</summary>
public sealed class EndlessPassSystem()
    : MilestonePassSystem<EndlessPassSystem, RTSEndlessPassData, EndlessPassGroup, EndlessPassReward>(CurrencyObtainPass.地牢通行证)
{
    /// <summary>
    /// The completed layer is -1 before the first clear, which counts as floor 0 here.
    /// </summary>
    public override int CurLayer => Math.Max(0, EndlessDungeonProxy.GetInstance().GetCompletedLayer());

    public override string TextPrefix => "僵尸通行证";

    public override Message GotVip => MSG_ENDLESS_PASS_GET_VIP;

    public override Message<HashSet<int>> RedPoints => MSG_ENDLESS_PASS_RED_POINT;

    protected override string FloorKey => "僵尸目标楼层文字";

    [GameStep(GamePhase.StartUp, 18, 5)]
    public void Init() => Start();

    [Grants(Acquisition.EndlessPass)]
    private static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);
}
