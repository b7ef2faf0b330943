namespace Game.Meta;

/// <summary>A paid order; a test purchase is one that earned no money.</summary>
public sealed record StorePurchase(string OrderID, string ProductID, bool IsTest);
