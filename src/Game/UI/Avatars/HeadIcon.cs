/// <summary>A player's portrait in its frame, with the VIP badge. Its size is that of the portrait; the frame reaches beyond it.</summary>
public sealed class HeadIcon : Button
{
    private PlayerLook? _shown;

    private HeadIconComponents Parts => field ??= HeadIconComponents.Bind(this);

    public void Show(PlayerLook player, bool withVipBadge = true)
    {
        player = _shown = player.Current;
        var hasOwnPicture = player.HeadIconId is PlayerInfoProxy.PlatformHeadIcon or "-1";
        UICommonTools.LoadHeadIcon(Parts.Portrait, player.HeadIconId);
        UICommonTools.LoadHeadFrame(Parts.Frame, player.HeadFrameId);
        Parts.Vip.SetVip(withVipBadge && SystemManagement.IsSystemOpen(SystemIds.Privileges) ? player.VipLevel : -1);
        if (!hasOwnPicture)
        {
            return;
        }

        if (AvatarPictures.GetInstance().Find(player.Uid) is { } cached)
        {
            Parts.Portrait.Sprite = cached;
            return;
        }

        AvatarPictures.GetInstance().RequestImage(player.Uid, player.HeadIconUrl, picture =>
        {
            // A recycling list may have given this widget to another player meanwhile.
            if (picture != null && _shown == player && !IsDestroyed)
            {
                Parts.Portrait.Sprite = picture;
            }
        });
    }
}
