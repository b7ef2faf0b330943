namespace Game.Players;

/// <summary>The badge of a VIP level; a negative level hides it.</summary>
public sealed class UIVipIcon : Image
{
    private const int HighestShown = 99;

    public void SetVip(int vipLevel)
    {
        Active = vipLevel >= 0;
        GetBelow<Label>(includeInactive: true)!.Text = $"V{Math.Clamp(vipLevel, 0, HighestShown)}";
    }
}
