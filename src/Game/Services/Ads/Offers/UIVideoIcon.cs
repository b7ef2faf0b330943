namespace Game.Services;

/// <summary>Marks what a video pays for, and for members that none need be watched.</summary>
public sealed class UIVideoIcon : Widget
{
    private UIVideoIconComponents Parts => field ??= UIVideoIconComponents.Bind(this);

    protected override void OnBuilt() => MSG_AD_VIP.Listen(Scope, OnADVipStatusChanged);

    protected override void OnActiveInTreeChanged()
    {
        if (ActiveInTree)
        {
            EnquirADVipStatus();
        }
    }

    private void EnquirADVipStatus() => OnADVipStatusChanged(AdProxy.GetInstance().IsAdVip);

    private void OnADVipStatusChanged(bool isVip)
    {
        Parts.Normal.Active = !isVip;
        Parts.Vip.Active = isVip;
    }
}
