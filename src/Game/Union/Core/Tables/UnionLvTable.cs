namespace Game.Union;

/// <summary>A union's level: the experience it takes to rise from it, and the members it allows.</summary>
[Table("union_lv")]
public sealed record UnionLvTable(int ID, [Field("ExpNum")] int Exp, int UserNum);
