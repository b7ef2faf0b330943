namespace Game.Battle;

/// <summary>A battle of the manor's ladder, with the period to return to and what the battle has paid.</summary>
public sealed class ManorContexts : BattleContexts
{
    public int activityID { get; init; }

    public DropResult? Spoils { get; set; }
}
