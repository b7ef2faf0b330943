namespace Game.Modes.Fishing;

/// <summary>Sells the club card alone. Nothing leads to it.</summary>
public sealed class UIFishVipView : UIBaseView<UIFishVipComponents>
{
    protected override void OnOpenFunction() => Ui.Card.Open(FishVipProxy.GetInstance().ProxyClub);
}
