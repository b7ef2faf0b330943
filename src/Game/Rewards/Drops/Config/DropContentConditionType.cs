namespace Game.Rewards;

/// <summary>What must hold for a content to take part in a roll.</summary>
public enum DropContentConditionType
{
    None = 0,
    Activity = 1,
    HasRole = 2,
}
