namespace Game.Modes.Fishing;

/// <summary>A level of the aquarium: its places for each kind of fish, and the steps and the time that lead to the next.</summary>
[Table("fish_aquarium")]
public sealed record FishbowlLevel(
    int ID, int Strengthen, int StrengthenNumtype, int StrengthenNum, int LevelUpTime,
    FishingGroup StorageFieldType1, int StorageFieldNum1, FishingGroup StorageFieldType2, int StorageFieldNum2,
    FishingGroup StorageFieldType3, int StorageFieldNum3, FishingGroup StorageFieldType4, int StorageFieldNum4)
{
    public FishbowlLevel? Next => Rows<FishbowlLevel>.Find(ID + 1);

    private (FishingGroup Type, int Count)[] Fields => field ??=
    [
        (StorageFieldType1, StorageFieldNum1), (StorageFieldType2, StorageFieldNum2),
        (StorageFieldType3, StorageFieldNum3), (StorageFieldType4, StorageFieldNum4),
    ];

    public int StorageCapicity(FishingGroup group) => Array.Find(Fields, place => place.Type == group).Count;
}
