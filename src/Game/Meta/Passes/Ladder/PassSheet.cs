namespace Game.Meta;

/// <summary>The tab of one part of a pass, and what a tap says while it is locked.</summary>
public sealed record PassSheet(string TitleKey, bool HasRedpoint, bool IsOpen = true, string UnlockKey = "");
