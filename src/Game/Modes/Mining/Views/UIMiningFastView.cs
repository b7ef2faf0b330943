namespace Game.Modes.Mining;

/// <summary>Explains auto mining and starts it.</summary>
public sealed class UIMiningFastView : UIBaseView<UIMiningFastComponents>
{
    protected override void OnLoadedFunction() => Ui.Start.Clicked.Add(() =>
    {
        CloseSelf();
        if (MiningRoot.GetInstance().region.CanAutoMining())
        {
            MSG_MINING_Fast.Post(true);
            return;
        }

        UICommonTools.ShowTips("挖矿系统tips04");
    });
}
