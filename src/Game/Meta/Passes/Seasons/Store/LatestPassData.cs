/*
 * Keeps what a player has bought and claimed in a season with a free track and two paid ones. The
 * season code reaches it through the members of SeasonData, and claims are kept in one row for
 * each level, fetched with EntryOf.
 */
using Newtonsoft.Json;
using static Game.Meta.PassPoint.ItemEnum;

namespace Game.Meta;

/// <summary>The player's record of a season of three tracks.</summary>
public sealed class LatestPassData : SeasonData
{
    [JsonProperty(Order = Purchases)]
    public bool isVip1 { get; set; }

    [JsonProperty(Order = Purchases)]
    public bool isVip2 { get; set; }

    [JsonProperty(Order = Claims)]
    public List<LatestRewardRecord> rewardRecords { get; set; } = [];

    public override void MakeRoom(int levels) => EntryOf(rewardRecords, levels);

    public override bool Owns(PassPoint.ItemEnum track) => track == free || (track == vip1 ? isVip1 : isVip2);

    public override void Unlock(VipEnum product)
    {
        isVip1 = true;
        // Any product but vip1 brings both paid tracks. The |= keeps a second track bought earlier
        // when vip1 is unlocked afterwards.
        isVip2 |= product != VipEnum.vip1;
    }

    public override bool IsClaimed(PassPoint.ItemEnum track, int level)
    {
        var record = EntryOf(rewardRecords, level);
        return track switch
        {
            free => record.freeGet,
            vip1 => record.vip1Get,
            _ => record.vip2Get,
        };
    }

    public override void MarkClaimed(PassPoint.ItemEnum track, int level)
    {
        var record = EntryOf(rewardRecords, level);
        // Only the flag of the given track is raised; |= leaves claims already made in place.
        record.freeGet |= track == free;
        record.vip1Get |= track == vip1;
        record.vip2Get |= track == vip2;
    }
}
