/*
 * Presents a purchase event's points as a pass with one free and two paid tracks. Ladder joins the
 * reward steps, the tracks with their callbacks and the current points; the red dot is read from
 * it. Claims and bought tracks are kept in the PassData of the event's record. A purchase runs
 * from a track's Buy to OnGetVip and, once paid, to OnGetVipSuccess, which marks the track,
 * reports it and posts GotVip.
 */
using static Game.Events.PurchaseEvents.MS_VIP_TYPE;

namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's pass: its experience is the event's points, and its gold and luxury tracks are sold apart.</summary>
public abstract class EventPassSystem(PurchaseEvent owner)
{
    /// <summary>
    /// Both are sent as the buytype of "TreadBuy". ChainOffers sends package ids under the same
    /// key, so a package with either number could not be told apart.
    /// </summary>
    private const int GoldBuy = 999;
    private const int LuxuryBuy = 9999;

    public abstract IReadOnlyList<MonsterStompPassReward> Rewards { get; }

    /// <summary>Posted with the track that has been bought.</summary>
    public abstract Message<MS_VIP_TYPE> GotVip { get; }

    public long CurExp => owner.Points;

    /// <summary>
    /// Built anew on each read: points and ownership are those of that moment, while the claim
    /// callbacks go to the live record. The tracks stand in the same order as the prizes in
    /// MonsterStompPassReward.Step.
    /// </summary>
    public PassLadder Ladder => new(
        [.. Rewards.Select(reward => reward.Step)],
        [TrackOf(FREE_REWORD, "运营活动pass免费奖励"), TrackOf(VIP1_REWORD, "运营活动pass黄金奖励"), TrackOf(VIP2_REWORD, "运营活动pass豪华奖励")],
        CurExp,
        CurrencyObtainPass.打地鼠通行证)
    {
        Icon = StepIcon,
    };

    /// <summary>The row of the base configuration that names the products of both paid tracks.</summary>
    protected abstract int ProductsConfig { get; }

    /// <summary>The icon beside each step's experience.</summary>
    protected virtual string? StepIcon => null;

    private RTSMonsterStompPassData Data => owner.Record.PassData;

    public bool GetPassRedpoint() => Ladder.HasClaimable;

    public bool IsGetReward(MS_VIP_TYPE vipNum, int rewardId) => ClaimsOf(vipNum).GetOrAddDefault(rewardId);

    /// <summary>Marks a reward as claimed.</summary>
    public void GetReward(MS_VIP_TYPE vipNum, int rewardId) => ClaimsOf(vipNum)[rewardId] = true;

    /// <summary>
    /// The free track gives false, since it is not for sale.
    /// </summary>
    public bool IsVipByReward(MS_VIP_TYPE vipNum) => vipNum switch
    {
        VIP1_REWORD => Data.IsVip1,
        VIP2_REWORD => Data.IsVip2,
        _ => false,
    };

    public void OnGetVip(string paymentId, MS_VIP_TYPE vipNum) =>
        PayProxy.GetInstance().PayInReal(paymentId, () => OnGetVipSuccess(paymentId, vipNum));

    public void OnGetVipSuccess(string paymentId, MS_VIP_TYPE vipNum)
    {
        // The paid product decides which track is opened; vipNum only travels on in the message.
        if (paymentId == ProductOf(VIP1_REWORD))
        {
            Data.IsVip1 = true;
            SendToBI_TreadBuy(GoldBuy);
        }
        else if (paymentId == ProductOf(VIP2_REWORD))
        {
            Data.IsVip2 = true;
            SendToBI_TreadBuy(LuxuryBuy);
        }

        GotVip.Post(vipNum);
    }

    private void SendToBI_TreadBuy(int id) =>
        BIEventHelper.SendTreadEvent("TreadBuy", owner, ("buytype", id), ("progress", owner.LevelProgressProxy.CurrentLevelID));

    private PassTrack TrackOf(MS_VIP_TYPE vipNum, string titleKey)
    {
        var track = new PassTrack(titleKey, id => IsGetReward(vipNum, id), id => GetReward(vipNum, id));
        // Only a paid track gets an ownership flag, a product and a way to buy it.
        return vipNum == FREE_REWORD ? track : track with
        {
            IsOwned = IsVipByReward(vipNum),
            Product = ProductOf(vipNum),
            Buy = () => OnGetVip(ProductOf(vipNum), vipNum),
        };
    }

    /// <summary>
    /// The enum's number is the position in the configuration row, 1 for gold and 2 for luxury, so
    /// renumbering the enum would change the products.
    /// </summary>
    private string ProductOf(MS_VIP_TYPE vipNum) => BaseConfig.Text(ProductsConfig, (int)vipNum);

    private KwdDictionary<int, bool> ClaimsOf(MS_VIP_TYPE vipNum) => vipNum switch
    {
        FREE_REWORD => Data.FreeRewards,
        VIP1_REWORD => Data.Vip1Rewards,
        _ => Data.Vip2Rewards,
    };
}
