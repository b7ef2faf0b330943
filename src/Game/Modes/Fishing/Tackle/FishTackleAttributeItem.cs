namespace Game.Modes.Fishing;

/// <summary>What a tier of tackle gives at one level.</summary>
[Table("fish_tackle_attribute")]
public sealed record FishTackleAttributeItem(
    int ID, TackleType FishingGearType, int Quality, int Level,
    int Attribute01_type, float Attribute01_num, int Attribute02_type, float Attribute02_num);
