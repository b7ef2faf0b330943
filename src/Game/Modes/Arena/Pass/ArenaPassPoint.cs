namespace Game.Modes.Arena;

/// <summary>A level of the arena pass with the points that it takes in all; level -1 repeats past the top.</summary>
[Table("pvp_arena_pass")]
public sealed record ArenaPassPoint(
    int ID, int Level, [Field("Exp")] int LvExp, [Field("FreeReward")] int DropId, [Field("GoldReward")] int VipDropId)
{
    public PassStep Step { get; } = new(Level, LvExp, Level, [PassPrize.OfDrop(DropId), PassPrize.OfDrop(VipDropId)]);
}
