namespace Game.Modes.BlocWar;

/// <summary>A faction.</summary>
[Table("factionclash_faction")]
public sealed record GroupTable(int ID, [Field("FactionName")] string Name, string Icon, string Colour);
