/*
 * Keeps the ponds sorted by ID; the list is empty until LoadData replaces it whole.
 */
namespace Game.Modes.Fishing;

/// <summary>Holds the ponds of "fish_level.bytes".</summary>
[BinaryTable("fish_level.bytes")]
public sealed class FishingLevelsConfig : IDataCenterLoader
{
    public SortedList<int, FishingLevelConfig> Data { get; private set; } = [];

    public void LoadData(byte[] loadByteData) => Data = FishingLevelsConfigReader.ReadConfig(loadByteData);
}
