namespace Game.Meta;

/// <summary>An activity. The parameters belong to its kind; one that needs a locked or missing feature is passed over.</summary>
[Table("activity_info")]
public sealed record ActivityInfo(
    string Id,
    [Field("ActivityNameKey")] string nameKey,
    [Field("ActivityDescribeKey")] string descKey,
    ActivityType activityType,
    string listBg,
    string openBg,
    [Field("OpenInterface")] string openPrefab,
    string Tint,
    int Mascot,
    int[] Parameter1,
    float[] Parameter2,
    int[] Parameter3,
    int[] Parameter4,
    [Field("List")] int sortValue,
    [Field("ActivityCreditID")] int creditId = 0,
    int correspondId = 0,
    [Field("GameplayInterface")] string gameplayPrefab = "",
    int PopUps = 0,
    [Field("PopUpsRes")] string tipPrefab = "",
    [Field("PopUpsKey")] string textKey = "",
    string Needs = "",
    int Parameter5 = 0,
    int Parameter6 = 0)
{
    public bool isPopup => PopUps == 1;

    /// <summary>Whether there is a level to enter with tickets.</summary>
    public bool HasLevel => correspondId > 0;

    public bool IsParty => activityType is ActivityType.CRAZY_PARTY or ActivityType.COPY_PARTY or ActivityType.FISH_PARTY;

    public bool IsPermanent => activityType is ActivityType.BATTLE or ActivityType.TOTER;
}
