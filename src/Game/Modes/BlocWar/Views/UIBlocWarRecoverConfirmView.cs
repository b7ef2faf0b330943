/*
 * Shows the hero, the price and the BuyHpTimes count from BlocWarProxy, then leaves the decision
 * to the player. Cancel only closes the view; the purchase itself is left to the action that the
 * model carries.
 */
namespace Game.Modes.BlocWar;

/// <summary>Asks before one more fight is bought for a hero.</summary>
public sealed class UIBlocWarRecoverConfirmView : UIBaseView<UIBlocWarRecoverConfirmComponents, UIBlocWarRecoverConfirmModel>
{
    public override UIModel CreateSample() => new UIBlocWarRecoverConfirmModel(RoleProxy.GetInstance().CurrentRoleID, () => { });

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.Confirm.Buys(() =>
        {
            // Closing comes before the action, so whatever the action opens or refreshes does not
            // find this dialog still in front.
            CloseSelf();
            Model.OnClickConfirm();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Sleeper.ShowRole(Model.RoleID);
        Ui.Words.Format("阵营争锋恢复弹窗描述2", BlocWarProxy.RecoverBuyItemCount);
        Ui.Left.Format("阵营争锋恢复弹窗描述3", BlocWarProxy.GetInstance().Data.BuyHpTimes);
        Ui.Confirm.Show(BlocWarProxy.RecoverBuyItemID, BlocWarProxy.RecoverBuyItemCount, $"x{BlocWarProxy.RecoverBuyItemCount}");
    }
}
