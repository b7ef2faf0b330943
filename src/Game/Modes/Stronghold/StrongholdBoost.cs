namespace Game.Modes.Stronghold;

/// <summary>What a video does for all altars, for a while. The numbers are rows of "baseconfig".</summary>
public sealed record StrongholdBoost(
    int AdRow, int FactorRow, int SecondsRow, string Icon, string TitleKey, string DescriptionKey, string OfferKey,
    Func<TimeBasedAccumulator, TimeBoundAggregator> BoundsOf)
{
    private const string BoundName = "ad";
    private const long TopUpBelowSeconds = 2 * TimeHelper.SecondsPerHour;

    public static StrongholdBoost Expedite { get; } =
        new(54, 50, 52, "icon-speed", "生产加速buff弹窗标题", "生产加速buff描述文字", "加速收益二次确认内容", coin => coin.deltaTime);

    public static StrongholdBoost Capacity { get; } =
        new(55, 51, 53, "icon-chest", "储存上限buff弹窗标题", "储存上限buff描述文字", "储存上限提升二次确认内容", coin => coin.maxValue);

    public int AdID => BaseConfig.Int(AdRow);

    public long SecondsLeft => BoundsOf(StrongholdProxy.GetInstance().Altars[0].Coin)
        .GetLeftTime(BoundName, TimeHelper.GetTimeStamp(true)) / TimeHelper.MillisecondsPerSecond;

    public bool CanTopUp => SecondsLeft < TopUpBelowSeconds;

    public void Apply()
    {
        var now = TimeHelper.GetTimeStamp(true);
        foreach (var altar in StrongholdProxy.GetInstance().Altars)
        {
            BoundsOf(altar.Coin)
                .Prolong(BoundName, now, BaseConfig.Long(SecondsRow) * TimeHelper.MillisecondsPerSecond, BaseConfig.Float(FactorRow));
        }
    }
}
