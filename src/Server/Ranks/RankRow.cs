namespace Server.Ranks;

/// <summary>One player in a list, as it goes out; each board's subclass adds its score.</summary>
public class RankRow(PvpPlayerInfoModel player)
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

    /// <summary>A big number as a plain one that sorts the same way.</summary>
    public static double Magnitude(FightData value) => value.Power + Math.Log10(Math.Max(0, value.Number));
}
