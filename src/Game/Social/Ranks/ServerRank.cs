namespace Game.Social;

/// <summary>One player on a leaderboard; each kind of score has a subclass.</summary>
public class ServerRank : HeadInfo
{
    public string? Uid { get; set; }
    public FightData? FightPower { get; set; }

    public static ServerRank GetMyInfo() => GetMyInfo<ServerRank>();

    /// <summary>A new row of any kind with the player's own look and power.</summary>
    public static TRow GetMyInfo<TRow>()
        where TRow : ServerRank, new()
    {
        var me = PlayerInfoProxy.GetInstance();
        return new TRow
        {
            Uid = User.UserID,
            NickName = me.NickName,
            HeadIconId = me.HeadIconId,
            HeadIconUrl = me.HeadIconUrl,
            HeadFrameId = me.HeadFrameID,
            TitleFrameId = me.TitleFrameID,
            NickNameColorId = me.NickNameColorID,
            VipLevel = me.Vip,
            FightPower = Player.GetInstance().GetCurrentFCV(),
        };
    }

    public PlayerLook Look() => PlayerLook.Of(Uid ?? "", this);

    /// <summary>The server knows the player's own power only as of their last upload, so theirs is the present one.</summary>
    public OperationData ShownPower() => Uid == User.UserID ? Player.GetInstance().GetCurrentFCV() : (OperationData)FightPower;

    /// <summary>The score as it is shown.</summary>
    public virtual string GetInfo() => "";
}
