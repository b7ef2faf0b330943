namespace Game.Events.Sheep;

/// <summary>A bag of props in the shop of the scheduled activity.</summary>
[Table("sheep_package")]
public sealed record SheepPackageTableData(int ID, int GoodIDs, string PriceID, string Discount);
