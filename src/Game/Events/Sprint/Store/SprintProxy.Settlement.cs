namespace Game.Events.Sprint;

// What an ended sprint pays.
public sealed partial class SprintProxy
{
    /// <summary>Whether an ended sprint still has something to hand out.</summary>
    public bool HasReceiveReward(RTSSprintData sprint) => SprintTimeProxy.GetActivityTimeData(sprint.Id) != null
        && !sprint.Received && (sprint.IsDoneAward() || sprint.EarnedDrops().Count > 0);

    /// <summary>Pays out an ended sprint, after asking for its final rank where that counts and is not known yet.</summary>
    public void ReceiveReward(RTSSprintData sprint)
    {
        if (!AwaitsRank(sprint))
        {
            RealReceiveReward(sprint);
            return;
        }

        CalcResultRank(sprint, isKnown =>
        {
            if (isKnown)
            {
                RealReceiveReward(sprint);
            }
            else
            {
                UICommonTools.ShowNoAnswer();
            }
        });
    }

    // Granting and forgetting happen in one step, before any screen, so that closing the game neither loses nor repeats the reward.
    private void RealReceiveReward(RTSSprintData sprint)
    {
        if (sprint.Received || !SprintTimeProxy.IsActivityOverTime(sprint.Id))
        {
            return;
        }

        var isRanked = sprint.IsDoneAward();
        var prize = isRanked ? GetDropByRank(sprint, sprint.Rank) : NoReward;
        var drops = sprint.EarnedDrops().Append(prize).Where(drop => drop > 0);
        var reward = DropSystemHelper.MergeDropResult(DropSystemHelper.DropGroup(drops, CurrencyObtainPass.冲刺活动));
        sprint.Received = true;
        DeleteActivity(sprint);
        if (isRanked)
        {
            UIManager.GetInstance().Open<UIUniversalAwardView>(
                new UIUniversalAwardModel(sprint.Rank, reward, CurrencyObtainPass.冲刺活动) { IsGranted = true });
        }
        else
        {
            UICommonTools.ShowRewards(reward);
        }
    }
}
