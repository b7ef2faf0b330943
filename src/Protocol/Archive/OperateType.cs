namespace com.archive.pb;

/// <summary>What a row or a reply of the archive service is about.</summary>
public enum OperateType
{
    NIL = 0,
    SAVE = 1,
    READ = 2,
    DELETE = 3,
    CLOSE = 4,

    /// <summary>The user has been taken over by another device; the connection ends.</summary>
    OUT = 5,
    PUSH = 6,
}
