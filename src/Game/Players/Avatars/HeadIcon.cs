namespace Game.Players;

/// <summary>A player's portrait in its frame, with the VIP badge. Its size is that of the portrait; the frame reaches beyond it.</summary>
public sealed class HeadIcon : PictureButton
{
    private const float PortraitOfPlainBadge = 170;
    private const float SmallestBadge = 0.62f;
    private const float LargestBadge = 1.2f;

    private PlayerLook? _shown;

    private HeadIconComponents Parts => field ??= HeadIconComponents.Bind(this);

    protected override void ArrangeChildren(Rect area)
    {
        base.ArrangeChildren(area);
        Parts.Vip.SetScale(Math.Clamp(area.Width / PortraitOfPlainBadge, SmallestBadge, LargestBadge));
    }

    public void Show(PlayerLook player, bool withVipBadge = true)
    {
        player = _shown = player.Current;
        UICommonTools.LoadHeadIcon(Parts.Portrait, player.HeadIconId);
        UICommonTools.LoadHeadFrame(Parts.Frame, player.HeadFrameId);
        Parts.Vip.SetVip(withVipBadge && SystemManagement.IsSystemOpen(SystemIds.Privileges) ? player.VipLevel : -1);
        AvatarPictures.GetInstance().WhenReady(player, picture =>
        {
            // A recycling list may have given this widget to another player meanwhile.
            if (_shown == player && !IsDestroyed)
            {
                Parts.Portrait.GetBelow<FigureView>()?.Figure = "";
                Parts.Portrait.Sprite = picture;
            }
        });
    }
}
