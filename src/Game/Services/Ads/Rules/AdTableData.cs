namespace Game.Services;

/// <summary>
/// One place where a video is offered. A daily limit below 0 means none; the effects are read by the offering feature.
/// After a reward the place rests for its own and the public cool-down, and all places of its play type for the public one.
/// </summary>
[Table("advertisement")]
public sealed record AdTableData(
    [Field("ID")] int AdID,
    [Field("MaxTime")] int MaxTimes,
    [Field("EffectNum1")] float EffectNum_1,
    [Field("EffectNum2")] float EffectNum_2 = 0,
    int CD = 0,
    float PublicCD = 0,
    ADPlayType PlayType = ADPlayType.INCENTIVE_AD,
    ArgsAffectType AdAffectType = 0,
    int Switch = 1)
{
    /// <summary>What it pays, for a place whose effects are a currency and an amount.</summary>
    public string CurrencyText => $"<sprite name={CurrencyHelper.GetCurrencyIconName((int)EffectNum_1)}> +{(int)EffectNum_2}";
}
