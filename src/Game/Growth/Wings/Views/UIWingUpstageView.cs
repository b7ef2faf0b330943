namespace Game.Growth;

/// <summary>Takes the wings to their next stage, celebrates it, and closes by itself.</summary>
public sealed class UIWingUpstageView : UIBaseView<UIWingUpstageComponents>
{
    private const int MillisecondsShown = 1300;

    private static WingSystem Wings => SystemsManager.GetInstance().wingSystem;

    protected override void OnLoadedFunction()
    {
        Ui.Upstage.Clicked.Add(Upstage);
        Ui.Upstage.Refused.Add(ShowShortage);
        Ui.Obtain.JumpsTo(SystemIds.Arena);
    }

    protected override void OnOpenFunction()
    {
        Ui.Wings.Figure = Rows<WingAvatarTableData>.Get(WingProxy.GetInstance().AvatarID).assetName;
        Ui.Costs.Show(Wings.Phase.upStageConsume, static (pill, cost) => pill.Root.Show(cost.Currency, cost.Amount));
        Ui.Bonuses.Refresh();
        Ui.Upstage.Interactable = Wings.EnableUpstage() && Wings.EnableUpstage_currency();
    }

    // A second tap during the celebration does not ask for the stage after.
    private static void ShowShortage()
    {
        var missing = Array.Find(Wings.Phase.upStageConsume, cost => !CoinProxy.GetInstance().CanAfford(cost.Currency, cost.Amount));
        if (Wings.EnableUpstage() && missing.Currency > 0)
        {
            UILackView.Show(missing.Currency);
        }
    }

    // One stage for each opening.
    private void Upstage()
    {
        Wings.Upstage();
        Ui.Upstage.Interactable = false;
        Ui.Wings.Bump(1.3f);
        Ui.Feathers.Play();
        Ui.Confetti.Play();
        UIManager.GetInstance().PlayOneShot("promote");
        OpenScope.After(MillisecondsShown, CloseSelf);
    }
}
