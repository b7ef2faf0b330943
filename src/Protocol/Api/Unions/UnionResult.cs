namespace Protocol;

/// <summary>Why a union request was refused. The game has a text for each number.</summary>
public enum UnionResult
{
    NoUnion = 90001,
    AlreadyInUnion = 90002,
    Full = 90003,
    NameTaken = 90004,
    BadValue = 90005,
    NotAllowed = 90006,
    NotFound = 90007,
    LevelTooLow = 90008,
    NotNow = 90009,
}
