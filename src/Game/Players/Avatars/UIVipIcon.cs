namespace Game.Players;

/// <summary>The badge of a VIP level of one or two digits; a negative level hides it.</summary>
public sealed class UIVipIcon : Image
{
    private const int HighestShown = 99;

    private UIVipIconComponents Parts => field ??= UIVipIconComponents.Bind(this);

    public void SetVip(int vipLevel)
    {
        Active = vipLevel >= 0;
        var shown = Math.Clamp(vipLevel, 0, HighestShown);
        Parts.VipIcon1.Active = shown > 9;
        Parts.VipIcon1.Show($"vip_{shown / 10}");
        Parts.VipIcon2.Show($"vip_{shown % 10}");
    }
}
