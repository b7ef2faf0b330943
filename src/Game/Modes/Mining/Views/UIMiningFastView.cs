namespace Game.Modes.Mining;

/// <summary>Explains auto mining and starts it.</summary>
public sealed class UIMiningFastView : UIBaseView<UIMiningFastComponents>
{
    protected override void OnLoadedFunction() => Ui.Start.Clicked.Add(() =>
    {
        CloseSelf();
        if (!CheckCard())
        {
            return;
        }

        if (MiningRoot.GetInstance().region.CanAutoMining())
        {
            MSG_MINING_Fast.Post(true);
            return;
        }

        UICommonTools.ShowTips("挖矿系统tips04");
    });

    /// <summary>True for holders of the card that auto mining needs; anyone else is offered it.</summary>
    public static bool CheckCard()
    {
        if (GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.Vip28Days))
        {
            return true;
        }

        UIManager.GetInstance().Open<UIVipView>();
        UIVipViewHelper.SendVipBIEvent(VipBiEventType.ClickVipButtonInMiningView);
        return false;
    }
}
