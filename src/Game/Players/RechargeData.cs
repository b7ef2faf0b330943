namespace Game.Players;

/// <summary>One completed purchase; <paramref name="Time"/> is server time in UTC seconds.</summary>
public sealed record RechargeData(string OrderID, string StoreID, int UsdPriceCent, long Time);
