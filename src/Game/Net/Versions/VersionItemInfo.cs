using static Game.Net.VersionCompareInfo;

namespace Game.Net;

/// <summary>One number of a version.</summary>
public sealed record VersionItemInfo(VersionInfo.VersionField FieldType, int Value)
{
    public string Tag => FieldType.ToString();

    /// <summary><c>Greater</c> when <paramref name="value"/> is the larger one.</summary>
    public BaseCompareType Compare(int value) =>
        value == Value ? BaseCompareType.Equal : value > Value ? BaseCompareType.Greater : BaseCompareType.Less;

    public BaseCompareType Compare(VersionItemInfo item) => Compare(item.Value);
}
