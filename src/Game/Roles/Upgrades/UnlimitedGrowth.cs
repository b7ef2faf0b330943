namespace Game.Roles;

/// <summary>How an attribute goes on beyond its table: the k-th level past the end costs BasePrice x Ratio^k.</summary>
public readonly record struct UnlimitedGrowth(float GrowthPerLevel, OperationData BasePrice, float Ratio)
{
    public static UnlimitedGrowth Read(int configID) => new(
        BaseConfig.Float(configID),
        OperationData.Create(BaseConfig.Float(configID, 2), BaseConfig.Int(configID, 3)),
        BaseConfig.Float(configID, 4));

    private OperationData RatioLessOne => Ratio - 1;

    public OperationData Price(int k) => BasePrice * OperationData.CreateByPow(Ratio, k);

    /// <summary>The sum of <paramref name="count"/> prices, from the k-th on.</summary>
    public OperationData Cost(int k, int count) => Price(k) * (OperationData.CreateByPow(Ratio, count) - OperationData.One) / RatioLessOne;

    /// <summary>How many levels the funds pay for, counted from the first past the end.</summary>
    public double LevelsFor(OperationData funds) => (OperationData.One + funds * RatioLessOne / Price(1)).Log / Math.Log10(Ratio);
}
