namespace Game.Services;

/// <summary>One level of the film fan: the videos needed to leave it (below 0 for the last) and its bonuses.</summary>
[Table("advertisement_vip")]
public sealed record AdvertisementVipTableData(
    [Field("ID")] int level,
    [Field("Exp")] int expOfUpgrade,
    string AttributeParameters1,
    [Field("Value1")] float value_0,
    string AttributeParameters2,
    [Field("Value2")] float value_1,
    string HideParameters,
    [Field("HideValue")] float value_2);
