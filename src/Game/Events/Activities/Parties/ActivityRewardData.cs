namespace Game.Events.Activities;

/// <summary>A reward of the fish party for so many fish.</summary>
[Table("activity_reward")]
public sealed record ActivityRewardData(int ID, int GroupID, int DropID, [Field("Condition")] int NeedCount);
