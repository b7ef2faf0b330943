namespace Game.Events.Holy;

/// <summary>One outcome of the summon: so many pieces of one of these spirits.</summary>
[Table("holyrealm_magicelfdrawc")]
public sealed record HolyBundleRow(int ID, int[] MagicElfPiecesIDs, int Number, int Weight);
