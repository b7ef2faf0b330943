namespace Protocol;

/// <summary>Whether a player's application to a union is waiting.</summary>
public enum UnionAddState
{
    None = 0,
    Apply = 1,
}
