using Game.Modes.Fishing;

namespace Game.Events.Activities;

/// <summary>The fish party: a bonus to fishing while it runs, and rewards for catching fish of one group.</summary>
public sealed class ActivityFishPartyProxy : ArchiveStore<ActivityFishPartyProxy, RTSActivityFishPartyData>
{
    /// <summary>The fishing attributes that the party raises, with their bonuses.</summary>
    public IEnumerable<(int Key, float Value)> AttributeList =>
        Bundle?.activityInfo is { } info ? info.Parameter1.Zip(info.Parameter2) : [];

    /// <summary>The run's ladder; a pond without one of its own has that of the nearest pond below, or the first.</summary>
    public IEnumerable<ActivityRewardData> DropList => Rows<ActivityRewardData>.All.GroupBy(reward => reward.GroupID)
        .OrderBy(ladder => ladder.Key).Aggregate((chosen, ladder) => ladder.Key <= Data.Groupid ? ladder : chosen)
        .OrderBy(reward => reward.NeedCount);

    public bool HasRedpoint => IsPlaying() && DropList.Any(CanReceive);

    private static ActivityBundle? Bundle => ActivitySystem.GetInstance().GetPlayingActivityBundle(ActivityType.FISH_PARTY);

    public bool IsPlaying() => Bundle != null;

    [GameStep(GamePhase.StartUp, 14, 4)]
    public void Init() => MSG_ACTIVITY_CLEAR_DATA.Listen(SingletonManager.UserScope, info =>
    {
        if (info.activityType == ActivityType.FISH_PARTY)
        {
            (Data.Count, Data.Groupid) = (0, FishPondProxy.GetInstance().UnlockedMaxFishPond.ID);
            Data.ReceiveDic.Clear();
        }
    });

    public void AddFish(int group)
    {
        if (Bundle?.activityInfo.Parameter3.Contains(group) == true)
        {
            Data.Count++;
        }
    }

    public bool CanReceive(ActivityRewardData reward) => Data.Count >= reward.NeedCount && !Data.ReceiveDic.ContainsKey(reward.ID);

    public bool ReceiveReward(int id)
    {
        if (Bundle is not { } party || DropList.FirstOrDefault(reward => reward.ID == id) is not { } reward || !CanReceive(reward))
        {
            return false;
        }

        Data.ReceiveDic[id] = true;
        BIEventHelper.SendFishPartyReward(party, reward);
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(reward.DropID, CurrencyObtainPass.钓鱼活动));
        MSG_FISH_PARTY_REFRESH_REDPOINT.Post();
        return true;
    }
}
