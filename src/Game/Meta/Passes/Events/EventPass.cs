/*
 * Joins an event's reward rows, its experience currency and the player's saved pass data into a
 * ladder of one free and two paid tracks. The two factory methods choose the rows, currency and
 * product config for their event. Buying a track pays for its product, and OnGetVipSuccess then
 * marks it as owned in Data.
 */
namespace Game.Meta;

/// <summary>An event's pass: its experience is a currency, and its gold and luxury tracks are sold apart.</summary>
public sealed record EventPass(IReadOnlyList<EventPassReward> Rewards, int ExpCurrency, int ProductsConfig, RTSEventPassData Data)
{
    private const int StompProductsConfig = 401;
    private const int SheepProductsConfig = 453;
    private const int StompExp = 1063;
    private const int SheepExp = 1088;

    public long CurExp => CoinProxy.GetInstance().GetNumber(ExpCurrency);

    /// <summary>
    /// Built anew at each read, so a ladder taken earlier does not show later purchases or
    /// experience. The tracks must keep the order of the prizes in EventPassReward.Step.
    /// </summary>
    public PassLadder Ladder => new(
        [.. Rewards.Select(reward => reward.Step)],
        [
            PassTrack.Over("pass_track_free", Data.FreeRewards),
            Paid("运营活动pass黄金奖励", Data.Vip1Rewards, Data.IsVip1, GoldProduct),
            Paid("运营活动pass豪华奖励", Data.Vip2Rewards, Data.IsVip2, LuxuryProduct),
        ],
        CurExp,
        CurrencyObtainPass.打地鼠通行证);

    private string GoldProduct => BaseConfig.Text(ProductsConfig, 1);

    private string LuxuryProduct => BaseConfig.Text(ProductsConfig, 2);

    public static EventPass OfMonsterStomp(RTSEventPassData data) =>
        new(Rows<EventPassReward.MonsterStomp>.All, StompExp, StompProductsConfig, data);

    public static EventPass OfSheep(RTSEventPassData data) => new(Rows<EventPassReward.Sheep>.All, SheepExp, SheepProductsConfig, data);

    public void OnGetVipSuccess(string paymentId)
    {
        // The flags are only ever raised here: a payment for one track leaves the other as it was,
        // and an unknown product changes nothing.
        Data.IsVip1 |= paymentId == GoldProduct;
        Data.IsVip2 |= paymentId == LuxuryProduct;
    }

    private PassTrack Paid(
        string titleKey, KwdDictionary<int, bool> claims, bool isOwned, string product) => PassTrack.Over(titleKey, claims) with
        {
            IsOwned = isOwned,
            Product = product,
            Buy = () => PayProxy.GetInstance().PayInReal(product, () => OnGetVipSuccess(product)),
        };
}
