namespace Game.Meta;

/// <summary>What an activity pays once its points reach a number.</summary>
[Table("activity_bonuspoints")]
public sealed record BonusInfo(
    string Id, string activityId, [Field("ActivityNum")] int number, [Field("ActivityCreditID")] int creditId, int creditNum,
    int[] rewardIds)
{
    public bool IsReached => CoinProxy.GetInstance().GetNumber(creditId) >= creditNum;

    public static List<BonusInfo> Of(string activityId) =>
        [.. Rows<BonusInfo>.All.Where(bonus => bonus.activityId == activityId).OrderBy(bonus => bonus.number)];
}
