/*
 * Keeps the chapters of the book, sorted by ID. The list is empty until LoadData runs, and each
 * load replaces it as a whole.
 */
namespace Game.Modes.Fishing;

/// <summary>Holds the book of "fish_illustration_group.bytes".</summary>
[BinaryTable("fish_illustration_group.bytes")]
public sealed class FishingIllustrationsConfig : IDataCenterLoader
{
    public SortedList<int, FishingIllustrationGroupConfig> IllustrationGroups { get; private set; } = [];

    /// <summary>The pages of all chapters.</summary>
    public IEnumerable<FishingIllustrationConfig> Illustrations =>
        IllustrationGroups.Values.SelectMany(group => group.Illustrations.Values);

    /// <summary>
    /// Assigned only after reading has succeeded, so a failed load leaves the former chapters in
    /// place.
    /// </summary>
    public void LoadData(byte[] loadByteData) => IllustrationGroups = FishingIllustrationsConfigReader.ReadConfig(loadByteData);
}
