/*
 * Reports the won level on opening and offers a video if the win paid anything and the advert is
 * still within its daily limit. The video's reward is a new drop from the level's row, not a copy
 * of Model.Reward.
 */
namespace Game.Events.Sheep;

/// <summary>A win in the scheduled activity; a first win offers its reward once more for a video.</summary>
public sealed class UISheepSuccessedView() : SheepResultView(isWon: true)
{
    private const int DoubleAdConfig = 366;

    private static int Advert => BaseConfig.Int(DoubleAdConfig);

    protected override ISheepEntrance Entrance => SheepLevelSelectProxy.GetInstance();

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        BIEventHelper.SendSheepResult(Model.Level, isSuccessed: true);
        Ui.Video.Active = Model.Reward.Items.Count > 0 && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(Advert);
        Ui.Video.Show(Advert, Localization.Format("Dravelo胜利双倍奖励"));
        Ui.Video.Clicked.Set(() => UIVideoPopupModel.Offer(Advert, Localization.Format("Dravelo胜利Ad二次确认Key"), () =>
        {
            // Hidden before the drop, so that the offer is gone while its reward is shown.
            Ui.Video.Active = false;
            var dropID = UISheepHelper.RowOf(Model.Level).Reward;
            UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(dropID, SheepLevelSelectProxy.Reason));
        }));
    }
}
