namespace Game.Players;

/// <summary>What is drawn of a player in lists and on cards. Everything in it may come from a stranger.</summary>
/// <param name="VipLevel">Negative for no badge.</param>
public sealed record PlayerLook(
    string Uid, string? NickName, string? HeadIconId, string? HeadIconUrl = "",
    string? HeadFrameId = "", string? NickNameColorId = "", int VipLevel = -1)
{
    private const int ShownUidLength = 8;

    public static PlayerLook Own
    {
        get
        {
            var me = PlayerInfoProxy.GetInstance();
            return new PlayerLook(User.UserID, me.NickName, me.HeadIconId, me.HeadIconUrl, me.HeadFrameID, me.NickNameColorID, me.Vip);
        }
    }

    public static PlayerLook Of(string uid, HeadInfo info) =>
        new(uid, info.NickName, info.HeadIconId, info.HeadIconUrl, info.HeadFrameId, info.NickNameColorId, info.VipLevel);

    /// <summary>Marks a look that the player only tries on, which is drawn as it is.</summary>
    public bool IsPreview { get; init; }

    /// <summary>The nickname, or the start of the user id of a player without one.</summary>
    public string DisplayName =>
        !string.IsNullOrEmpty(NickName) ? NickName : Uid.Length == 0 ? "" : Uid[..Math.Min(Uid.Length, ShownUidLength)] + "...";

    /// <summary>Whether the portrait is the uploaded picture instead of a row of table "avatar".</summary>
    public bool ShowsOwnPicture => HeadIconId is PlayerInfoProxy.PlatformHeadIcon or "-1";

    /// <summary>The server's copy of the player's own look may be old, so the present one takes its place.</summary>
    public PlayerLook Current => !IsPreview && Uid.Length > 0 && Uid == User.UserID ? Own : this;
}
