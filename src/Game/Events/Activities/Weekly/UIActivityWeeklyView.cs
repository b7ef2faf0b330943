using static Game.Events.Activities.ActivityWeeklySystem;

namespace Game.Events.Activities;

/// <summary>The weekly activity: its tasks, its level awards and its packages.</summary>
public sealed class UIActivityWeeklyView : ActivityView<UIActivityWeeklyComponents>
{
    private const int TasksTab = 0;
    private const int AwardsTab = 1;

    protected override string SampleActivity => ActivityIds.FestivalWeek;

    private ActivityInfo Week => Bundle.activityInfo;

    protected override void OnLoadedFunction()
    {
        Ui.Grounds.Clicked.Add(() => UIManager.GetInstance().Open<UIActivityPlayView>(new UIActivityModel(Bundle)));
        Ui.Tabs.Changed.Add(_ =>
        {
            Refresh();
            Ui.Tasks.Present();
            Ui.List.Present();
        });
    }

    protected override void OnActivityOpen()
    {
        Ui.Tabs.Select(TasksTab);
        MSG_ACTIVITY_WEEK_REFRESH.Listen(OpenScope, Refresh);
        OpenScope.EverySecond(Refresh);
        SendToBI(Week, -1, -1);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Header.Show(Bundle);
        UIHelper.SetImage(Ui.Credit, CurrencyHelper.GetCurrencyIconName(Week.creditId));
        Refresh();
    }

    private void Refresh()
    {
        var bonuses = BonusInfo.Of(Week.Id);
        Ui.Level.Format("活动周等级文字", LevelIn(Week));
        Ui.Grounds.Active = bonuses.Count > 0;
        Ui.GroundsDot.ActiveValue = bonuses.Any(bonus => bonus.IsReached && !new ActivityLevel(Bundle).IsClaimed(bonus));
        Ui.TasksDot.ActiveValue = HasRedpointTask();
        Ui.AwardsDot.ActiveValue = HasRedPointReward(Week);
        Ui.ShopDot.ActiveValue = HasRedpointShop(Week);
        Ui.Tasks.Active = Ui.Tabs.Selected <= TasksTab;
        Ui.List.Active = !Ui.Tasks.Active;
        Ui.Tasks.Show(GetTasks(Week), row => Collect((ActivityWeekTaskTableData)row.Task));
        Ui.List.Show(Ui.Tabs.Selected == AwardsTab ? GetRewards(Week).Select(OfferOf) : GetShops(Week).Select(OfferOf));
    }

    private Offer OfferOf(ActivityWeeklyTableReward reward) =>
        new($"Award{reward.rewardId}", Localization.Format("活动周等级标识文字", reward.level), reward.dropId, () => Claim(Week, reward))
        {
            Unavailable = LevelIn(Week) < reward.level ? Offer.NotYet : CanClaim(Week, reward) ? null : Offer.Claimed,
        };

    private Offer OfferOf(ActivityWeeklyTableShop package) => new($"Package{package.packageId}",
        Localization.Format(package.IsDaily ? "activity_pack_daily" : "活动周等级标识文字", package.level), package.dropId, () => Buy(Week, package))
    {
        Note = Localization.Format("限购次数文字", ActivityWeeklyProxy.GetInstance().GetShopTimes(package.packageId), package.limitNum),
        Product = package.priceId,
        Unavailable = LevelIn(Week) < package.level ? Offer.NotYet : CanBuy(Week, package) ? null : Offer.SoldOut,
    };
}
