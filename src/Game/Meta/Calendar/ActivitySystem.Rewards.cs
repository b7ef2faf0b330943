namespace Game.Meta;

/// <summary>What an activity pays for its points.</summary>
public sealed partial class ActivitySystem
{
    /// <summary>Grants a points reward, which flies in from a point of the canvas. The caller knows that it is due, and shows it.</summary>
    public DropResult OnGetReward(ActivityBundle bundle, int index, Vector2 position)
    {
        if (BonusInfo.Of(bundle.activityInfo.Id).Find(bonus => bonus.number == index) is not { } bonus)
        {
            return new DropResult();
        }

        // Counted first, so that a reward that fails on the way is not paid again.
        bundle.activityData.buyBonusCount[index]++;
        Data.SetDirty();
        var result = DropSystemHelper.DropGroup(bonus.rewardIds, LevelReason);
        DropPerformer.PlayCurrencyPerformance(result.Items, position);
        DropPerformer.PlayItemPerformance(result.Items, position);
        SendToBI(("activity_points", $"{Wallet.GetNumber(bonus.creditId)}"));
        return result;
    }
}
