namespace Game.Events.Activities;

/// <summary>What a weekly activity pays from a level on.</summary>
[Table("activityweek_award")]
public sealed record ActivityWeeklyTableReward([Field("ID")] int rewardId, string activityId, [Field("Lv")] int level, int dropId);
