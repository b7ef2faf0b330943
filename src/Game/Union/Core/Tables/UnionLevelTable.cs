namespace Game.Union;

/// <summary>The main level that a union can ask of those who join.</summary>
[Table("union_restrict")]
public sealed record UnionLevelTable(int ID, int MaxLv, string Text);
