namespace Protocol;

/// <summary>The reply of "todaypay": what the player has paid since midnight, in US cents.</summary>
public sealed record RechargeAmountModel_Today(long TodayPay);
