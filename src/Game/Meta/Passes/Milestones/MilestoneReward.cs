namespace Game.Meta;

/// <summary>The free and the paid drop for reaching a floor.</summary>
public abstract record MilestoneReward(int Id, int Floor, int Drop1, int Drop2)
{
    public PassStep Step => field ??= new PassStep(Id, Floor, Floor, [PassPrize.OfDrop(Drop1), PassPrize.OfDrop(Drop2)]);

    [Table("tower_battlepassaward")]
    public sealed record Tower(int Id, int Floor, int Drop1, int Drop2) : MilestoneReward(Id, Floor, Drop1, Drop2);

    [Table("zombie_dungeon_battlepassaward")]
    public sealed record Endless(int Id, int Floor, int Drop1, int Drop2) : MilestoneReward(Id, Floor, Drop1, Drop2);
}
