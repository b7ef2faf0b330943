/// <summary>One place where a video is offered. A daily limit below 0 means none; the effect is read by the offering feature.</summary>
[Table("advertisement")]
public sealed record AdTableData(int ID, [Field("MaxTime")] int MaxTimes, [Field("EffectNum1")] float EffectNum_1, float EffectNum_2 = 0);
