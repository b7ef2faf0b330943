namespace Game.Net;

/// <summary>How another version relates to the one that was asked.</summary>
public sealed record VersionCompareInfo(VersionCompareInfo.BaseCompareType CompareResult)
{
    public enum BaseCompareType
    {
        Less = 0,
        Equal = 1,
        Greater = 2,
    }
}
