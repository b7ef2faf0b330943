namespace Game.Modes.Fishing;

/// <summary>A fish that is kept in the hold, the restaurant or the aquarium.</summary>
public sealed partial class RTSFishData : ArchivesModelBase
{
    public partial int Id { get; set; }
    public partial int InstanceId { get; set; }
    public partial float Length { get; set; }
    public partial int Tag { get; set; }

    public static RTSFishData Of(CaughtFish fish, int instanceId = 0) =>
        new() { Id = fish.Id, InstanceId = instanceId, Length = fish.Length, Tag = fish.Tag };

    /// <summary>Those whose kind still exists; the others stay in the save, unseen.</summary>
    public static IEnumerable<RTSFishData> Known(IEnumerable<RTSFishData> fishes) =>
        fishes.Where(fish => Rows<FishingItemTableData>.Find(fish.Id) != null);

    public static void RepairLengths(IEnumerable<RTSFishData> fishes)
    {
        foreach (var fish in Known(fishes).Where(fish => fish.Length < 0 || fish.Length > fish.Read().Item.Longest))
        {
            fish.Length = fish.Read().Item.Shortest;
        }
    }

    public CaughtFish Read() => new(Id, Length, Tag);
}
