/*
 * Extends a player's rank row with union job and last time, plus shield and damage that an
 * initializer may set.
 */
using Server.Ranks;

namespace Server.Unions;

/// <summary>A member as it goes out.</summary>
public sealed class UnionMemberRow(PvpPlayerInfoModel player, UnionJob job, long lastTime) : RankRow(player)
{
    public UnionJob Job { get; } = job;
    public long LastTime { get; } = lastTime;
    public long Shield { get; init; }
    public FightData? Damage { get; init; }
}
