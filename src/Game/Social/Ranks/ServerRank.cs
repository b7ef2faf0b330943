namespace Game.Social;

/// <summary>One player on a leaderboard; each kind of score has a subclass.</summary>
public class ServerRank : HeadInfo
{
    public ServerRank()
    {
    }

    /// <summary>Copies leave out the address of an uploaded picture.</summary>
    public ServerRank(ServerRank row) => FixInfo(row);

    public ServerRank(PvpPlayer row) => Take(row.Uid, row, row.FightPower);

    public ServerRank(PvpPlayerInfoModel player)
    {
        (Uid, NickName, HeadIconId, VipLevel) = (player.Uid, player.NickName, player.HeadIconId, player.VipLevel);
        (HeadFrameId, TitleFrameId, NickNameColorId) = (player.HeadFrameId, player.TitleFrameId, player.NickNameColorId);
        FightPower = player.FightPower;
    }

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

    public void FixInfo(ServerRank row) => Take(row.Uid, row, row.FightPower);

    public PlayerLook Look() => PlayerLook.Of(Uid ?? "", this);

    /// <summary>The server knows the player's own power only as of their last upload, so theirs is the present one.</summary>
    public OperationData ShownPower() => Uid == User.UserID ? Player.GetInstance().GetCurrentFCV() : (OperationData)FightPower;

    /// <summary>The score as it is shown.</summary>
    public virtual string GetInfo() => "";

    private void Take(string? uid, HeadInfo look, FightData? power)
    {
        var picture = HeadIconUrl;
        TakeLook(look);
        (Uid, HeadIconUrl, FightPower) = (uid, picture, power);
    }
}
