/*
 * Turns reward rows, groups and saved claims into one PassLadder per group, with a free and a paid
 * track. The paid track's purchase ends in OnGetVipSuccess, which marks the group in Data.Vips;
 * the static HasClaimable reads the same saved data without a ladder.
 */
namespace Game.Meta;

/// <summary>A pass that pays for the floors reached in a climbing mode. Its paid track is bought group by group.</summary>
public sealed record MilestonePass(
    IReadOnlyList<MilestoneGroup> Groups, IReadOnlyList<MilestoneReward> Rewards, IMilestoneData Data, int CurLayer,
    CurrencyObtainPass Reason)
{
    /// <summary>
    /// Relies on Rewards being sorted by floor; past the last floor it stays at CurLayer.
    /// </summary>
    public int NextLayer => Rewards.FirstOrDefault(reward => reward.Floor > CurLayer)?.Floor ?? CurLayer;

    // Asked every frame by red points, so it builds no ladder.
    public static bool HasClaimable(
        IReadOnlyList<MilestoneGroup> groups, IReadOnlyList<MilestoneReward> rewards, IMilestoneData data, int layer)
    {
        var group = 0;
        for (var i = 0; i < rewards.Count && rewards[i].Floor <= layer; i++)
        {
            var id = rewards[i].Id;
            // Rewards and groups are walked together in ascending order: with groups 1 to 10 and
            // 11 to 20, row 11 moves on to the second. Rows beyond the last group count to it.
            while (id > groups[group].Id2 && group < groups.Count - 1)
            {
                group++;
            }

            if (!data.FreeRewards.GetValueOrDefault(id)
                || (data.Vips.GetValueOrDefault(groups[group].Id) && !data.VipRewards.GetValueOrDefault(id)))
            {
                return true;
            }
        }

        return false;
    }

    public PassLadder LadderOf(MilestoneGroup group) => new(
        [.. Rewards.Where(reward => reward.Id >= group.Id1 && reward.Id <= group.Id2).Select(reward => reward.Step)],
        [
            PassTrack.Over("pass_track_free", Data.FreeRewards),
            PassTrack.Over("pass_track_gold", Data.VipRewards) with
            {
                IsOwned = Data.Vips.GetValueOrDefault(group.Id),
                Product = group.ProductId,
                Buy = () => PayProxy.GetInstance().PayInReal(group.ProductId, () => OnGetVipSuccess(group.ProductId)),
            },
        ],
        CurLayer,
        Reason);

    public void OnGetVipSuccess(string paymentId)
    {
        // Groups that share a product are all unlocked; an unknown id changes nothing.
        foreach (var group in Groups.Where(group => group.ProductId == paymentId))
        {
            Data.Vips[group.Id] = true;
        }
    }
}
