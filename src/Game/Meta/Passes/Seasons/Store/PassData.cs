/*
 * Keeps what a player has bought and claimed in a season with a free track and a single paid one,
 * so every track but free shares one purchase flag and one claim flag for each level.
 */
using Newtonsoft.Json;
using static Game.Meta.PassPoint.ItemEnum;

namespace Game.Meta;

/// <summary>The player's record of a season of two tracks.</summary>
public sealed class PassData : SeasonData
{
    [JsonProperty(Order = Purchases)]
    public bool isVip { get; set; }

    [JsonProperty(Order = Claims)]
    public List<RewardRecord> rewardRecords { get; set; } = [];

    public override void MakeRoom(int levels) => EntryOf(rewardRecords, levels);

    public override bool Owns(PassPoint.ItemEnum track) => track == free || isVip;

    /// <summary>
    /// Which product was bought makes no difference here, as there is just one paid track.
    /// </summary>
    public override void Unlock(VipEnum product) => isVip = true;

    public override bool IsClaimed(PassPoint.ItemEnum track, int level)
    {
        var record = EntryOf(rewardRecords, level);
        return track == free ? record.freeGet : record.vipGet;
    }

    public override void MarkClaimed(PassPoint.ItemEnum track, int level)
    {
        var record = EntryOf(rewardRecords, level);
        record.freeGet |= track == free;
        record.vipGet |= track != free;
    }
}
