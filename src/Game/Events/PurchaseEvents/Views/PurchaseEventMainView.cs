/*
 * Builds the doors to the event's other screens once the view is loaded, taking names and titles
 * from the event's terms so that both events share this code. Each opening then shows the scene,
 * refreshes the rank score and starts the timer and level text. Doors with a news check pass it on
 * to their red dot, and the leaderboard door alone is guarded by a points check.
 */
using Game.Events.Stomp;

namespace Game.Events.PurchaseEvents;

/// <summary>The hub of a purchase event, from which its game, roulette, pass, offers, tasks and leaderboard are reached.</summary>
public abstract class PurchaseEventMainView : PurchaseEventView<PurchaseEventMainComponents>
{
    /// <summary>
    /// The doors belong here and not in OnOpenFunction: AddDoor appends one on each call, so the
    /// row would grow with every opening.
    /// </summary>
    protected override void OnLoadedFunction()
    {
        var (views, terms, screens) = (UIManager.GetInstance(), Event.Terms, Event.Terms.Screens);
        Ui.Title.Key = terms.TitleKey;
        Ui.Play.Clicked.Add(() => views.Open(screens.Select));
        AddDoor("Roulette", "icon-wheel", terms.RouletteKey, () => views.Open(screens.Roulette), () => Event.HasCoins);
        AddDoor("DailyTask", "icon-quest", "每日任务标题文字101", () => views.Open(screens.DailyTask), () => Event.HasCompletedTask);
        AddDoor("Pass", "icon-pass", terms.PassKey, () => views.Open(screens.Pass), () => Event.Pass.GetPassRedpoint());
        AddDoor("Ranking", "icon-ft-ranks", "排行榜文字key03", OpenRanking);
        AddDoor("Offers", "icon-gift", "运营活动链式礼包tit", () => views.Open(screens.Package));
    }

    protected override void OnOpenFunction()
    {
        Ui.Scene.Show(Event);
        Event.Ranking.CheckRefreshStompScore();
        Ui.Doors.Parent.Cascade();
        ShowTimeLeft(Ui.Timer);
        // CurrentLevelID never leaves the ladder, so after the last win this reads as the last
        // level of the last.
        KeepShowing(() =>
            Ui.Level.Format("event_level_of", Event.LevelProgressProxy.CurrentLevelID, Event.LevelProgressProxy.GetMaxLevel()));
    }

    /// <summary>
    /// Closes the event's other screens too, since they may lie open above the hub with nothing
    /// left to show.
    /// </summary>
    protected override void OnRunEnded() => LeaveAfterNotice(UIManagerExtension.CloseAllViewsWithoutDefaultMainViews);

    protected void AddDoor(string name, string icon, string key, Action open, Func<bool>? hasNews = null)
    {
        var door = Ui.Doors.Add();
        (door.Root.Name, door.Root.Active, door.Words.Key) = (name, true, key);
        door.Icon.Show(icon);
        door.Root.Clicked.Add(open);
        // A door without a news check gets one that is always false, so its dot stays dark.
        door.Dot.Watch(hasNews ?? (() => false));
    }

    private void OpenRanking()
    {
        // Too few points bring a tip that names the threshold instead of the leaderboard.
        if (MonsterStompUtils.CheckOpenRank(Event.Points))
        {
            UIManager.GetInstance().Open<UICommonPvpRankView>(new UIRankModel(Event.Terms.RankType));
        }
        else
        {
            UICommonTools.ShowTips(Event.Terms.RankClosedKey, PurchaseEventRanking.Threshold);
        }
    }
}
