namespace Game.Union;

/// <summary>Which officers may do what a row of <see cref="UnionActionType"/> names; 1 allows it.</summary>
[Table("union_permissions")]
public sealed record UnionPermissionsTable(int ID, int Leader, int ViceLeader);
