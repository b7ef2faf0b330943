namespace Game.Meta;

/// <summary>One of the nine slots of an activity's shop.</summary>
[Table("activity_shopshelves")]
public sealed record ShelvesInfo(
    string Id,
    string activityId,
    [Field("ShelvesNum")] int number,
    string[] wareIds,
    int[] wareWeights,
    [Field("FreshType")] PVPShelvesInfo.RefreshType refreshType)
{
    public bool IsSequence => refreshType == PVPShelvesInfo.RefreshType.Sequence;

    /// <summary>Those of an activity in the order of their slots, of which a later row takes over that of an earlier one.</summary>
    public static List<ShelvesInfo> Of(string activityId) =>
    [
        .. Rows<ShelvesInfo>.All.Where(shelf => shelf.activityId == activityId).Reverse().DistinctBy(shelf => shelf.number)
            .OrderBy(shelf => shelf.number),
    ];
}
