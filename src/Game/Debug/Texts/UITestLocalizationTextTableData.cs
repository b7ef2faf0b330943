namespace Game.Debug;

/// <summary>One text in one language.</summary>
public sealed record UITestLocalizationTextTableData(int id, string key, string value);
