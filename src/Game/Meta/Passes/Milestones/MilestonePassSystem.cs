namespace Game.Meta;

/// <summary>A pass that pays for the floors reached in a climbing mode. Its paid track is bought group by group.</summary>
public abstract class MilestonePassSystem<TSelf, TData, TGroup, TReward>(CurrencyObtainPass reason)
    : ArchiveStore<TSelf, TData>, IMilestonePass
    where TSelf : MilestonePassSystem<TSelf, TData, TGroup, TReward>, new()
    where TData : ArchivesModelBase, IArchiveRoot<TData>, IMilestoneData
    where TGroup : MilestoneGroup
    where TReward : MilestoneReward
{
    private const int None = -1;

    public IReadOnlyList<MilestoneGroup> Groups => Rows<TGroup>.All;

    public abstract int CurLayer { get; }

    /// <summary>The floor of the next milestone, or the current one when none is left.</summary>
    public int NextLayer { get; private set; }

    public bool HasRedpoint { get; protected set; }

    public HashSet<int> RedPointGroup { get; } = [];

    public abstract string TextPrefix { get; }

    public abstract Message GotVip { get; }

    public abstract Message<HashSet<int>> RedPoints { get; }

    /// <summary>The text around a floor's number.</summary>
    protected abstract string FloorKey { get; }

    public void SetVip(int group) => Data.Vips[group] = true;

    public bool IsVipByGroup(int group) => Data.Vips.GetOrAddDefault(group);

    /// <summary>Whether the paid track of the first group that the reward belongs to is open.</summary>
    public bool IsVipByReward(int rewardId) =>
        Groups.FirstOrDefault(group => group.Id1 <= rewardId && rewardId <= group.Id2) is { } group && IsVipByGroup(group.Id);

    public bool IsGetReward(bool isVip, int rewardId) => ClaimsOf(isVip).GetOrAddDefault(rewardId);

    /// <summary>Marks a reward as claimed.</summary>
    public void GetReward(bool isVip, int rewardId) => ClaimsOf(isVip)[rewardId] = true;

    /// <summary>The first milestone of the group with a reward to claim; -1 when there is none.</summary>
    public int GetEnableRewardId(MilestoneGroup group)
    {
        var (layer, isVip) = (CurLayer, IsVipByGroup(group.Id));
        for (var id = group.Id1; id <= group.Id2; id++)
        {
            if (Rows<TReward>.Find(id)?.Floor <= layer && (!IsGetReward(false, id) || (isVip && !IsGetReward(true, id))))
            {
                return id;
            }
        }

        return None;
    }

    public PassLadder LadderOf(MilestoneGroup group) => new(
        [.. RewardsOf(group).Select(reward =>
            new PassStep(reward.Id, reward.Floor, reward.Floor, [PassPrize.OfDrop(reward.Drop1), PassPrize.OfDrop(reward.Drop2)]))],
        [
            TrackOf($"{TextPrefix}奖励列表标题文字2", isVip: false),
            TrackOf($"{TextPrefix}奖励列表标题文字1", isVip: true) with { IsOwned = IsVipByGroup(group.Id), OwnsStep = IsVipByReward },
        ],
        CurLayer,
        reason)
    {
        NumberKey = FloorKey,
    };

    public void OnGetVip(string paymentId) => PayProxy.GetInstance().PayInReal(paymentId, () =>
    {
        OnGetVipSuccess(paymentId);
        GotVip.Post();
    });

    /// <summary>Opens the paid track of every group that the product is for.</summary>
    public void OnGetVipSuccess(string paymentId)
    {
        foreach (var group in Groups.Where(group => group.ProductId == paymentId))
        {
            SetVip(group.Id);
        }
    }

    protected void Start()
    {
        UpdateTime();
        SingletonManager.UserScope.EverySecond(UpdateTime);
    }

    // Runs every second, so it allocates nothing.
    protected virtual void UpdateTime()
    {
        NextLayer = FindNextLayer(CurLayer);
        RedPointGroup.Clear();
        for (var i = 0; i < Groups.Count; i++)
        {
            if (GetEnableRewardId(Groups[i]) != None)
            {
                RedPointGroup.Add(Groups[i].Id);
            }
        }

        HasRedpoint = RedPointGroup.Count > 0;
        RedPoints.Post(RedPointGroup);
    }

    private int FindNextLayer(int layer)
    {
        for (var i = 0; i < Groups.Count; i++)
        {
            for (var id = Groups[i].Id1; id <= Groups[i].Id2; id++)
            {
                if (Rows<TReward>.Find(id)?.Floor is { } floor && floor > layer)
                {
                    return floor;
                }
            }
        }

        return layer;
    }

    private static IEnumerable<TReward> RewardsOf(MilestoneGroup group) =>
        Enumerable.Range(group.Id1, group.Id2 - group.Id1 + 1).Select(id => Rows<TReward>.Find(id)).OfType<TReward>();

    private PassTrack TrackOf(string titleKey, bool isVip) =>
        new(titleKey, id => IsGetReward(isVip, id), id => GetReward(isVip, id));

    private KwdDictionary<int, bool> ClaimsOf(bool isVip) => isVip ? Data.VipRewards : Data.FreeRewards;
}
