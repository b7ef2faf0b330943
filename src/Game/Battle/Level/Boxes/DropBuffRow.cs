namespace Game.Battle;

/// <summary>A bonus that a reward grants for a while.</summary>
[Table("buff_fly")]
public sealed record DropBuffRow(
    int ID,
    [Field("Parameters1")] string Attribute,
    [Field("Parameters2")] float Value,
    [Field("Parameters3")] int Seconds,
    string Icon,
    string NameKey);
