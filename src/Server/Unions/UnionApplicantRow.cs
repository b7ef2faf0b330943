using Server.Ranks;

namespace Server.Unions;

/// <summary>Somebody who has applied, as it goes out; the application goes by its applicant's id.</summary>
public sealed class UnionApplicantRow(PvpPlayerInfoModel player, int stageId, long lastTime) : RankRow(player)
{
    public string Id => Uid;
    public int StageId { get; } = stageId;
    public long LastTime { get; } = lastTime;
}
