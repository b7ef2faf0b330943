namespace Game.Events.PurchaseEvents;

/// <summary>The prize of a final rank in a group of prizes; rank 0 thanks those who scored too little to be listed.</summary>
[Table("purchase_event_rank")]
public sealed record PurchaseEventRankRow(int ID, int GroupID, int Rank, int Reward);
