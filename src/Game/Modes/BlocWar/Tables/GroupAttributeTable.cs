namespace Game.Modes.BlocWar;

/// <summary>One level of a faction's attribute, which lasts until the energy donated reaches its requirement.</summary>
[Table("factionclash_develop")]
public sealed record GroupAttributeTable(
    int ID, FactionclashAttributeType Type, int Level, int Require, string AttributeParameters, float AttributeGrowth)
{
    public int Start => Levels(Type).LastOrDefault(level => level.Level < Level)?.Require ?? 0;

    public bool IsMax => Levels(Type).Last() == this;

    public static GroupAttributeTable GetCurrentLevelConfig(FactionclashAttributeType type, int exp) =>
        Levels(type).FirstOrDefault(level => level.Require > exp) ?? Levels(type).Last();

    private static IEnumerable<GroupAttributeTable> Levels(FactionclashAttributeType type) =>
        Rows<GroupAttributeTable>.All.Where(level => level.Type == type);
}
