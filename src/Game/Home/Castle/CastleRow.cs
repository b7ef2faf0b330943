namespace Game.Home;

/// <summary>One floor of the castle. A currency of 0 is not shown; the walkers are figures, and "WorkX" is where they work.</summary>
[Table("castle")]
public sealed record CastleRow(
    int ID, int Order, string SystemID, string Background, string Icon, int CurrencyID, string NameKey, string Key,
    string[] Walkers, float WorkX);
