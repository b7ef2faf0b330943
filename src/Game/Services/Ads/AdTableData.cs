namespace Game.Services;

/// <summary>
/// One place where a video is offered. A daily limit below 0 means none; the effects are read by the offering feature.
/// After a reward the place rests for its own and the public pause, and all places of its play type for the public one.
/// </summary>
[Table("advertisement")]
public sealed record AdTableData(
    int ID,
    [Field("MaxTime")] int MaxTimes,
    [Field("EffectNum1")] float EffectNum_1,
    [Field("EffectNum2")] float EffectNum_2 = 0,
    int CD = 0,
    float PublicCD = 0,
    int PlayType = 1,
    int Switch = 1);
