namespace Game.Events.Sheep;

/// <summary>The heap and the reward of a level; the box, save point and retry price serve only the scheduled activity.</summary>
[Table("sheep_reward")]
public sealed record SheepReward(int ID, int Levelid, int Reward, int SPReward, int SavingPoint, int ContinuePrice);
