namespace Game.Meta;

/// <summary>A run of milestones, from reward row <c>Id1</c> to <c>Id2</c>, whose paid track is one product.</summary>
public abstract record MilestoneGroup(int Id, int OpenFloor, int Id1, int Id2, string ProductId, string BookmarkKey)
{
    [Table("tower_group")]
    public sealed record Tower(int Id, int OpenFloor, int Id1, int Id2, string ProductId, string BookmarkKey)
        : MilestoneGroup(Id, OpenFloor, Id1, Id2, ProductId, BookmarkKey);

    [Table("zombie_dungeon_group")]
    public sealed record Endless(int Id, int OpenFloor, int Id1, int Id2, string ProductId, string BookmarkKey)
        : MilestoneGroup(Id, OpenFloor, Id1, Id2, ProductId, BookmarkKey);
}
