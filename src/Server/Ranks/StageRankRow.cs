using Protocol;

namespace Server.Ranks;

/// <summary>One player on the stage leaderboard, as it goes out.</summary>
public sealed class StageRankRow(PvpPlayerInfoModel player, int stageId)
{
    public string Uid { get; } = player.Uid;
    public string NickName { get; } = player.NickName;
    public string HeadIconId { get; } = player.HeadIconId;
    public string HeadIconUrl { get; } = player.HeadIconUrl;
    public string HeadFrameId { get; } = player.HeadFrameId;
    public string TitleFrameId { get; } = player.TitleFrameId;
    public string NickNameColorId { get; } = player.NickNameColorId;
    public int VipLevel { get; } = player.VipLevel;
    public FightData FightPower { get; } = player.FightPower;
    public int StageId { get; } = stageId;
}
