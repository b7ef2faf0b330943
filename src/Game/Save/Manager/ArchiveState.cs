namespace Game.Save;

/// <summary>The codes that the archive manager's listeners hear.</summary>
public static class ArchiveState
{
    public const int Closed = 0;
    public const int Loading = 1;
    public const int Error = 2;
    public const int Requested = 10;
    public const int Loaded = 11;
    public const int Failed = 12;
}
