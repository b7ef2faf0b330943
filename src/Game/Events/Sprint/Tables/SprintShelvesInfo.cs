namespace Game.Events.Sprint;

/// <summary>A shelf of the sprint shop: a ladder of wares that are each sold once, or one ware without limit.</summary>
/// <param name="ShowCondition">The main level from which it is shown.</param>
[Table("sprint_shopshelves")]
public sealed record SprintShelvesInfo(int ID, int ShelvesNum, int ShowCondition, int[] WareIDs, int Type)
{
    public const int Ladder = 1;
    public const int Endless = 2;
}
