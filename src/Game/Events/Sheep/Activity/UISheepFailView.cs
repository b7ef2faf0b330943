namespace Game.Events.Sheep;

/// <summary>A loss in the scheduled activity: try again for a video or for diamonds, or fall back to the last save point.</summary>
public sealed class UISheepFailView() : SheepResultView(isWon: false)
{
    private const int RetryAdConfig = 365;

    protected override ISheepEntrance Entrance => Store;

    private static SheepLevelSelectProxy Store => SheepLevelSelectProxy.GetInstance();

    public override void Dismiss()
    {
        Store.GiveUp();
        base.Dismiss();
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        ReportResult();
        OfferVideo(BaseConfig.Int(RetryAdConfig), "Dravelo复活重新挑战Ad", ResetLevel);
        var price = Store.RowOf(Model.Level).ContinuePrice;
        Ui.Retry.Active = true;
        Ui.Retry.Show(GameConstants.CURRENCY_TYPE_DIAMOND, price);
        Ui.Retry.Buys(() =>
        {
            if (CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_DIAMOND, price, SheepLevelSelectProxy.Reason))
            {
                ResetLevel();
            }
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        base.RefreshLocalizationFunction();
        Ui.Words.Format("Dravelo复活说明", Store.GetPreSaveLevel(Model.Level));
        Ui.Continue.Key = "Dravelo复活丢失进度";
    }

    private void ResetLevel()
    {
        CloseSelf();
        MSG_SHEEP_LEVEL_RESTART.Post();
    }
}
