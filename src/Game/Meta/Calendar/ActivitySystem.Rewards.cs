namespace Game.Meta;

/// <summary>What an activity pays for its points.</summary>
public sealed partial class ActivitySystem
{
    /// <summary>Grants a points reward, which flies in from a point of the canvas. Whether it is due is up to the caller.</summary>
    public void OnGetReward(ActivityBundle bundle, int index, Vector2 position)
    {
        if (BonusInfo.Of(bundle.activityInfo.Id).Find(bonus => bonus.number == index) is not { } bonus)
        {
            return;
        }

        // Counted first, so that a reward that fails on the way is not paid again.
        bundle.activityData.buyBonusCount[index]++;
        Data.SetDirty();
        foreach (var dropId in bonus.rewardIds)
        {
            var result = DropSystem.GetInstance().Drop(dropId, LevelReason);
            DropPerformer.PlayCurrencyPerformance(result.Items, position);
            DropPerformer.PlayItemPerformance(result.Items, position);
            UICommonTools.ShowRewards(result);
        }

        SendToBI(("activity_points", $"{Wallet.GetNumber(bonus.creditId)}"));
    }
}
