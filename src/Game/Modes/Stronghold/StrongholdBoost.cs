/*
 * Describes two boosts, capacity and speed, in one shape. Rows of the config give the factor and
 * the length, and the two delegates tie a boost to the matching bound of an altar. Apply starts or
 * lengthens it on all altars, and CanTopUp says whether little enough is left for another.
 */
namespace Game.Modes.Stronghold;

/// <summary>What a video does for all altars, for a while. The numbers are rows of "baseconfig".</summary>
public sealed record StrongholdBoost(
    int AdRow, int FactorRow, int SecondsRow, string Icon, string TitleKey, string DescriptionKey, string OfferKey,
    Func<StrongholdEntity, long, long> LeftTime, Action<StrongholdEntity, long> Start)
{
    private const long TopUpBelowSeconds = 2 * TimeHelper.SecondsPerHour;

    public static StrongholdBoost Capacity { get; } =
        new(55, 51, 53, "icon-chest", "储存上限buff弹窗标题", "储存上限buff描述文字", "储存上限提升二次确认内容",
            (altar, now) => altar.GetExpandCapacityLeftTime(now), (altar, now) => altar.ExpandCapacityAd(now));

    public static StrongholdBoost Expedite { get; } =
        new(54, 50, 52, "icon-speed", "生产加速buff弹窗标题", "生产加速buff描述文字", "加速收益二次确认内容",
            (altar, now) => altar.GetExpediteLeftTime(now), (altar, now) => altar.ExpediteAd(now));

    public int AdID => BaseConfig.Int(AdRow);

    public float Factor => BaseConfig.Float(FactorRow);

    public long Seconds => BaseConfig.Long(SecondsRow);

    /// <summary>All altars are boosted together, so the first one speaks for them.</summary>
    public long SecondsLeft =>
        Math.Max(0, LeftTime(Runtime.GetFirstEntity(), TimeHelper.GetTimeStamp(true))) / TimeHelper.MillisecondsPerSecond;

    /// <summary>
    /// Two hours are 7200 seconds: with 7199 left this is true, with 7200 it is not.
    /// </summary>
    public bool CanTopUp => SecondsLeft < TopUpBelowSeconds;

    private static StrongholdRuntime Runtime => StrongholdProxy.GetInstance().runtime;

    public void Apply()
    {
        // One moment for all altars keeps their ends equal, which SecondsLeft relies on.
        var now = TimeHelper.GetTimeStamp(true);
        Runtime.GetAllEntities().ForEach(altar => Start(altar, now));
    }
}
