namespace Game.Union;

/// <summary>A flag that a union can fly.</summary>
/// <param name="Name">Its picture; a flag without one is not offered.</param>
[Table("union_flag")]
public sealed record UnionIconTable(int ID, [Field("Flag")] string Name);
