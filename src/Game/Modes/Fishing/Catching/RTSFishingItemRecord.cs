namespace Game.Modes.Fishing;

/// <summary>The longest catch of each item with its tag, in the whole game or in one pond.</summary>
public sealed partial class RTSFishingItemRecord : ArchivesModelBase
{
    public partial KwdDictionary<int, int> ItemsRecord { get; set; }
    public partial KwdDictionary<int, int> ItemsTagRecord { get; set; }

    public bool TryNewRecord(int id, int length, int tag)
    {
        if (ItemsRecord.TryGetValue(id, out var best) && best >= length)
        {
            return false;
        }

        (ItemsRecord[id], ItemsTagRecord[id]) = (length, tag);
        return length > 0;
    }

    public CaughtFish? GetRecord(int id) => ItemsRecord.TryGetValue(id, out var length)
        ? new(id, length / FishingConstant.UnitsPerCentimetre, ItemsTagRecord.GetValueOrDefault(id)) : null;
}
