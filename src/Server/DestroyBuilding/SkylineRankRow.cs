using Newtonsoft.Json;
using Server.Ranks;

namespace Server.DestroyBuilding;

/// <summary>A player's best damage to one skyline.</summary>
public sealed class SkylineRankRow(PvpPlayerInfoModel player, FightData damage, long day) : RankRow(player)
{
    public FightData Damage { get; } = damage;

    /// <summary>The player's local day on which it was dealt.</summary>
    [JsonIgnore]
    public long Day { get; } = day;
}
