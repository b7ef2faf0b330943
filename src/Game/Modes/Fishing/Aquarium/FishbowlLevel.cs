namespace Game.Modes.Fishing;

/// <summary>A level of the aquarium: its places, and the steps and the time that lead to the next.</summary>
[Table("fish_aquarium")]
public sealed record FishbowlLevel(
    int ID, int Strengthen, int StrengthenNumtype, int StrengthenNum, int LevelUpTime,
    int StorageFieldNum1, int StorageFieldNum2, int StorageFieldNum3, int StorageFieldNum4)
{
    public FishbowlLevel? Next => Rows<FishbowlLevel>.Find(ID + 1);

    public int StorageCapicity(FishingGroup group) => group switch
    {
        FishingGroup.SmallFish => StorageFieldNum1,
        FishingGroup.MidFish => StorageFieldNum2,
        FishingGroup.BigFish => StorageFieldNum3,
        FishingGroup.AquaticOrganisms => StorageFieldNum4,
        _ => 0,
    };
}
