using Protocol;
using Server.Ranks;

namespace Server.Unions;

/// <summary>A member or an applicant as it goes out; an application goes by its applicant's id.</summary>
public sealed class UnionMemberRow(PvpPlayerInfoModel player, UnionJob job, long lastTime) : RankRow(player)
{
    public string Id => Uid;
    public UnionJob Job { get; } = job;
    public long LastTime { get; } = lastTime;
    public long Shield { get; init; }
    public FightData? Damage { get; init; }
}
