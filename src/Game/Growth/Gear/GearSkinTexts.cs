namespace Game.Growth;

/// <summary>The text keys with which a kind of gear words the page of its skins.</summary>
public sealed record GearSkinTexts(string Bonus, string Skill, string Unlock, string Raise);
