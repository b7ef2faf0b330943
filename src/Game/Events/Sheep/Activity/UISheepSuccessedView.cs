namespace Game.Events.Sheep;

/// <summary>A win in the scheduled activity; a first win offers its reward once more for a video.</summary>
public sealed class UISheepSuccessedView() : SheepResultView(isWon: true)
{
    private const int DoubleAdConfig = 366;

    protected override ISheepEntrance Entrance => SheepLevelSelectProxy.GetInstance();

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        ReportResult();
        OfferVideo(BaseConfig.Int(DoubleAdConfig), "Dravelo胜利双倍奖励", () =>
        {
            Ui.Video.Active = false;
            var dropID = SheepLevelSelectProxy.GetInstance().RowOf(Model.Level).Reward;
            UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(dropID, SheepLevelSelectProxy.Reason));
        });
        Ui.Video.Active &= Model.Reward.Items.Count > 0;
    }
}
