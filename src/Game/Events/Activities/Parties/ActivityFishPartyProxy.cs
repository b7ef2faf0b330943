using Game.Modes.Fishing;

namespace Game.Events.Activities;

/// <summary>The fish party: a bonus to fishing while it runs, and rewards for catching fish of one group.</summary>
public sealed class ActivityFishPartyProxy() : PartyProxy<ActivityFishPartyProxy, RTSActivityFishPartyData>(ActivityType.FISH_PARTY)
{
    private List<(int Key, float Value)> _bonuses = [];

    /// <summary>The fishing attributes that the party raises, with their bonuses.</summary>
    public IReadOnlyList<(int Key, float Value)> AttributeList => IsPlaying() ? _bonuses : [];

    /// <summary>The group whose fish count; 0 while no party runs.</summary>
    public int UpFishType { get; private set; }

    /// <summary>The run's ladder.</summary>
    public IEnumerable<ActivityRewardData> DropList =>
        Rows<ActivityRewardData>.All.Where(reward => reward.GroupID == Data.Groupid).OrderBy(reward => reward.NeedCount);

    public bool HasRedpoint => IsPlaying() && DropList.Any(CanReceive);

    /// <summary>How far the count has come along the ladder, whose steps have equal shares.</summary>
    public float Progress
    {
        get
        {
            var (from, value, steps) = (0, 0f, DropList.ToList());
            foreach (var step in steps)
            {
                value += Math.Clamp((float)(Data.Count - from) / (step.NeedCount - from), 0, 1) / steps.Count;
                from = step.NeedCount;
            }

            return value;
        }
    }

    [GameStep(GamePhase.StartUp, 14, 4)]
    public void Init() => ListenToCalendar();

    public void AddFish(int type)
    {
        if (IsPlaying() && type == UpFishType)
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

    public override void ClearAll()
    {
        base.ClearAll();
        (Data.Count, UpFishType) = (0, 0);
        Data.ReceiveDic.Clear();
    }

    protected override void ActivityStart(ActivityInfo info)
    {
        base.ActivityStart(info);
        Data.Groupid = FishPondProxy.GetInstance().UnlockedMaxFishPond.ID;
    }

    protected override void InitActConfig(ActivityInfo info)
    {
        _bonuses = [];
        if (Pair(info.Parameter1, info.Parameter2) is { } bonuses)
        {
            _bonuses = [.. bonuses.Select(bonus => (bonus.Key, bonus.Value))];
            UpFishType = info.Parameter3.FirstOrDefault();
        }
    }
}
