namespace Game.Meta;

/// <summary>The head of one part of a pass, in shade while that part is still ahead.</summary>
public sealed record PassChapter(string TitleKey, string Picture, bool IsAhead);
