namespace Game.Meta;

/// <summary>A paid order, with the period that it was begun for; a test purchase is one that earned no money.</summary>
public sealed record StorePurchase(string OrderID, string ProductID, bool IsTest, long Period = 0);
