namespace Game.Growth;

/// <summary>A page of the mastery tree: its tables, the text of its tab and the currency that it takes.</summary>
public sealed record UIProficiencyViewConfigItem(string TableName, string SubTableName, string ButtonKey, int KeyID);
