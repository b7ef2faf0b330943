namespace Game.Meta;

/// <summary>What an activity pays once its points reach a number.</summary>
[Table("activity_bonuspoints")]
public sealed record BonusInfo(
    string Id, string activityId, [Field("ActivityNum")] int number, [Field("ActivityCreditID")] int creditId, int creditNum,
    int[] rewardIds)
{
    public bool IsReached => CoinProxy.GetInstance().GetNumber(creditId) >= creditNum;

    /// <summary>Those of an activity in the order of their slots, of which a later row takes over that of an earlier one.</summary>
    public static List<BonusInfo> Of(string activityId) =>
    [
        .. Rows<BonusInfo>.All.Where(bonus => bonus.activityId == activityId).Reverse().DistinctBy(bonus => bonus.number)
            .OrderBy(bonus => bonus.number),
    ];
}
