/*
 * Holds the refusal codes for the integer Result of the lord replies; they are plain constants, so
 * a Result can also carry numbers not named here.
 */
namespace Protocol;

/// <summary>Why the server refuses a lord request.</summary>
public static class LordResult
{
    public const int NoSuchPlayer = 10099;
    /// <summary>
    /// Same number as PvpRankResp.Dropped, so change both together.
    /// </summary>
    public const int Dropped = 10999;
    public const int TargetGone = 70000;
    public const int Protected = 70001;
    public const int AlreadyYours = 70002;
    public const int TooManySlaves = 70003;
    public const int NotYourLord = 70004;
    public const int NotYourSlave = 70005;
    public const int NotTakingPart = 70006;
    public const int AskedAlready = 70007;
    public const int NeedsNoHelp = 70008;
    public const int YourOwnLord = 70009;
}
