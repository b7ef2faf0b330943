namespace Game.Events.Activities;

/// <summary>What is paid for buying something on so many different days.</summary>
[Table("activity_accrualrecharge")]
public sealed record ActivityAccrualRechargeTableData([Field("ID")] int rechargeDaysID, int dropID);
