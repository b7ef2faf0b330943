namespace Game.Growth;

/// <summary>The text keys with which a kind of gear words the page of its skins.</summary>
/// <param name="Format">How the percentages of the bonus are written.</param>
public sealed record GearSkinTexts(string Bonus, string Skill, string Unlock, string Raise, string Format);
