namespace Game.Events.PurchaseEvents;

/// <summary>A step of the spending ladder, in whole dollars.</summary>
[Table("purchase_event_addUpRechange")]
public sealed record PayReward(int ID, [Field("Rechange_num")] int Count, [Field("Reward")] int DropID);
