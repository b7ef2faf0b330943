/// <summary>Explains how heroes grow, and leads to the mine.</summary>
public sealed class UIRoleHelperView : UIBaseView<UIRoleHelperComponents>
{
    protected override void OnLoadedFunction() => Ui.Jump.Clicked.Add(GoMining);

    private static void GoMining()
    {
        if (SystemManagement.IsSystemOpen(SystemIds.Mining))
        {
            MSG_GAMESTATE_TRANS_2_MINING.Post();
        }
        else
        {
            UICommonTools.ShowUnlockTips(SystemIds.Mining);
        }
    }
}
