namespace Protocol;

/// <summary>A member's job; as an appointment, <see cref="Quit"/> sends them away.</summary>
public enum UnionJob
{
    Leader = 0,
    SecLeader = 1,
    Member = 2,
    Quit = 3,
}
