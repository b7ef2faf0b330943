/*
 * Shows the weekly activity as one screen with three panels, of which _panel names the current
 * one. TurnTo switches panels, sets titles and visibility and plays the entrances; Refresh fills
 * the current panel from ActivityWeeklySystem and is also run every second and on
 * MSG_ACTIVITY_WEEK_REFRESH. Collecting, claiming and buying go to the system, whose message
 * brings the new state back here. The view itself stores no levels or counts.
 */
using static Game.Events.Activities.ActivityWeeklySystem;

namespace Game.Events.Activities;

/// <summary>The weekly activity: its tasks, and behind two buttons its packages and the awards for its level.</summary>
public sealed class UIActivityWeeklyView : ActivityView<UIActivityWeeklyComponents>
{
    /// <summary>The first packages stand above the ladder of the others.</summary>
    private const int FixedPackages = 2;

    /// <summary>
    /// Decides what Refresh fills and where Dismiss leads. TurnTo is the one place that sets it, so
    /// that it agrees with the visible panel.
    /// </summary>
    private Panel _panel;

    private enum Panel
    {
        Main,
        Shop,
        Reward,
    }

    protected override string SampleActivity => ActivityIds.FestivalWeek;

    private ActivityInfo Week => Bundle.activityInfo;

    /// <summary>Packages and awards lead back to the tasks.</summary>
    public override void Dismiss()
    {
        if (_panel == Panel.Main)
        {
            CloseSelf();
        }
        else
        {
            TurnTo(Panel.Main);
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Shop.Clicked.Add(() => TurnTo(Panel.Shop));
        Ui.Awards.Clicked.Add(() => TurnTo(Panel.Reward));
    }

    protected override void OnOpenFunction()
    {
        // The field keeps its value between openings, so the main panel is chosen again each time.
        TurnTo(Panel.Main);
        MSG_ACTIVITY_WEEK_REFRESH.Listen(OpenScope, Refresh);
        // The regular refresh picks up changes that post no weekly message, such as credits gained
        // elsewhere. Both subscriptions belong to this opening.
        OpenScope.EverySecond(Refresh);
        SendToBI(Week, -1, -1);
    }

    /// <summary>
    /// Goes through TurnTo and not just Refresh, because the titles and the header depend on the
    /// language too.
    /// </summary>
    protected override void RefreshLocalizationFunction() => TurnTo(_panel);

    private void TurnTo(Panel panel)
    {
        _panel = panel;
        var titleKey = panel switch
        {
            Panel.Shop => "活动周商店按钮标题文字",
            Panel.Reward => "活动周等级奖励按钮标题文字",
            _ => Week.nameKey,
        };
        Ui.Header.Show(titleKey, Week.descKey, Week, () => Bundle.LeftTime);
        // Comes after Header.Show, which is also given the remaining time, so that the format with
        // hours is the one set last.
        Ui.Header.TimeLeft.CountDown(() => Bundle.LeftTime, TimeHelper.GetHaveHourTimeFormat, "activity_time_left");
        UIHelper.SetCoinIcon(Ui.Credit, Week.creditId);
        // The two buttons belong to the main panel, so a side panel is left through Dismiss and
        // not by a direct change to the other.
        Ui.Tasks.Active = Ui.Shop.Active = Ui.Awards.Active = panel == Panel.Main;
        Ui.PanelShop.Active = panel == Panel.Shop;
        Ui.PanelReward.Active = panel == Panel.Reward;
        // The rows must be filled before Present and Cascade are called on their containers.
        Refresh();
        Ui.Tasks.Present();
        Ui.ShopContent.Cascade();
        Ui.RewardContent.Cascade();
    }

    /// <summary>
    /// Level and dots are updated on every panel, but rows just for the current one. It runs every
    /// second, so it must stay free of entrances and of handlers that pile up.
    /// </summary>
    private void Refresh()
    {
        Ui.Level.Format("活动周等级文字", LevelIn(Week));
        (Ui.RedShop.ActiveValue, Ui.RedReward.ActiveValue) = (HasRedpointShop(Week), HasRedPointReward(Week));
        if (_panel == Panel.Main)
        {
            Ui.Tasks.Show(GetTasks(Week), row => Collect((ActivityWeekTaskTableData)row.Task));
        }
        else if (_panel == Panel.Reward)
        {
            Ui.RewardContent.Show<UIActivityWeeklyComponents.RewardStep, ActivityWeeklyTableReward>([.. GetRewards(Week)], (step, reward) =>
                step.Step.Show(reward.level, LevelIn(Week) >= reward.level, OfferOf(reward)));
        }
        else
        {
            // The split follows the order of the table: of five packages the first two become
            // cards and the other three steps of the ladder. With two or fewer the ladder is
            // empty.
            var packages = GetShops(Week).ToList();
            Ui.Packs.Show([.. packages.Take(FixedPackages)], ShowPack);
            Ui.ShopContent.Show<UIActivityWeeklyComponents.ShopStep, ActivityWeeklyTableShop>(
                [.. packages.Skip(FixedPackages)],
                (step, package) => step.Step.Show(package.level, LevelIn(Week) >= package.level, OfferOf(package)));
        }
    }

    private void ShowPack(UIActivityWeeklyComponents.Pack card, ActivityWeeklyTableShop package)
    {
        var isSoldOut = IsSoldOut(package);
        card.Root.Name = $"Package{package.packageId}";
        card.Goods.ShowDrop(package.dropId);
        card.Note.Text = QuotaOf(package);
        card.Dot.ActiveValue = package.IsFree && !isSoldOut;
        // Set and not Add: this runs at every refresh, and added handlers would make one click buy
        // several times.
        card.Buy.Clicked.Set(() => Buy(Week, package));
        // Sold out is tested before free, so a free package that has been taken no longer offers
        // itself.
        if (isSoldOut)
        {
            card.Buy.ShowUnavailable(Offer.SoldOut);
        }
        else if (package.IsFree)
        {
            card.Buy.ShowFree();
        }
        else
        {
            card.Buy.ShowProduct(package.priceId);
        }

        // CanBuy fails for two reasons. Once sold out is excluded, the level is too low, and the
        // button gives the goal as its reason.
        card.Buy.RestsFor(CanBuy(Week, package) ? null : isSoldOut ? "shop_sold_out" : "rest_goal");
    }

    /// <summary>
    /// The level is tested first, so a failed CanClaim after it can mean just one thing. For an
    /// award of level 5, level 3 gives not yet; level 5 gives an open offer, or claimed if it was
    /// taken before.
    /// </summary>
    private Offer OfferOf(ActivityWeeklyTableReward reward) =>
        new($"Award{reward.rewardId}", Localization.Format("活动周等级标识文字", reward.level), reward.dropId, () => Claim(Week, reward))
        {
            Unavailable = LevelIn(Week) < reward.level ? Offer.NotYet : CanClaim(Week, reward) ? null : Offer.Claimed,
        };

    /// <summary>
    /// Sold out and locked are passed separately, so a package can be both. A daily package carries
    /// no level in its title, though its level still counts for IsLocked.
    /// </summary>
    private Offer OfferOf(ActivityWeeklyTableShop package) => new($"Package{package.packageId}",
        package.IsDaily ? "" : Localization.Format("活动周等级标识文字", package.level), package.dropId, () => Buy(Week, package))
    {
        Note = QuotaOf(package),
        Product = package.priceId,
        TakeKey = "按钮免费",
        Unavailable = IsSoldOut(package) ? Offer.SoldOut : null,
        IsLocked = LevelIn(Week) < package.level,
    };

    /// <summary>
    /// Shows purchases made against the limit, so a package bought once with a limit of 3 passes 1
    /// and 3 to the text.
    /// </summary>
    private static string QuotaOf(ActivityWeeklyTableShop package) =>
        Localization.Format("限购次数文字", ActivityWeeklyProxy.GetInstance().GetShopTimes(package.packageId), package.limitNum);
}
