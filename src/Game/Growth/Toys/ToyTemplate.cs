namespace Game.Growth;

/// <summary>A kind of toy, with the skill that it gives to one hero only.</summary>
[Table("toy_template")]
public sealed record ToyTemplate(
    int ID, string ToyName, string ToyIcon, [Field("ExclusiveAttribute_Lead")] int Lead, [Field("ExclusiveAttribute_SkillID")] int SkillId);
