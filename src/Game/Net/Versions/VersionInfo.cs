/*
 * Keeps three numbers in order of weight and compares versions by the first pair that differs; the
 * stage and the tag date play no part in that.
 */
using static Game.Net.VersionCompareInfo;

namespace Game.Net;

/// <summary>A client version of three numbers.</summary>
public sealed class VersionInfo(int major, int minor, int phase)
{
    /// <summary>
    /// Compare relies on this order: 1.9.7 asked about 1.10.0 gives Greater, since 10 beats 9
    /// before the last numbers are looked at.
    /// </summary>
    private readonly VersionItemInfo[] _items =
        [new(VersionField.Major, major), new(VersionField.Minor, minor), new(VersionField.Phase, phase)];

    /// <summary>
    /// The first three values equal the indexes in _items; Resources has no slot there.
    /// </summary>
    public enum VersionField
    {
        Major = 0,
        Minor = 1,
        Phase = 2,
        Resources = 3,
    }

    public VersionItemInfo Major => _items[0];
    public VersionItemInfo Minor => _items[1];
    public VersionItemInfo Phase => _items[2];
    public int Size => _items.Length;

    /// <summary>The release stage: 0 alpha, 1 beta, 2 release candidate, 3 release.</summary>
    public int PhaseVoucher { get; set; }

    public long TagDate { get; set; }

    /// <summary>
    /// Gives null for an index outside 0 to 2.
    /// </summary>
    public VersionItemInfo? Item(int index) => _items.ElementAtOrDefault(index);

    /// <summary><c>Greater</c> when <paramref name="info"/> is the newer version.</summary>
    public VersionCompareInfo Compare(VersionInfo info) => new(_items
        .Zip(info._items, (mine, theirs) => mine.Compare(theirs))
        .FirstOrDefault(result => result != BaseCompareType.Equal, BaseCompareType.Equal));
}
