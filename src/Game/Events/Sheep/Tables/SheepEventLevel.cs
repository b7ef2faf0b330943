namespace Game.Events.Sheep;

/// <summary>A level of the sheep event, which opens so many seconds after the event.</summary>
[Table("purchase_event_sheep_level")]
public sealed record SheepEventLevel(int ID, int RewardID, int OpenTime);
