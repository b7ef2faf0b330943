namespace Game.Events.PurchaseEvents;

/// <summary>The hub of a purchase event, from which its game, roulette, pass, offers, tasks and leaderboard are reached.</summary>
public abstract class PurchaseEventMainView : PurchaseEventView<PurchaseEventMainComponents>
{
    protected override void OnLoadedFunction()
    {
        var terms = Event.Terms;
        Ui.Scene.Show(Event);
        Ui.Title.Key = terms.TitleKey;
        Ui.Play.Clicked.Add(() => Event.Open("SelectView"));
        AddDoor("Roulette", "icon-wheel", terms.RouletteKey, () => Event.Open("RouletteView"), () => Event.HasCoins);
        AddDoor("DailyTask", "icon-quest", "每日任务标题文字101", () => Event.Open("DailyTaskView"), () => Event.HasCompletedTask);
        AddDoor("Pass", "icon-pass", terms.PassKey, () => Event.Open("PassView"), () => Event.Pass.GetPassRedpoint());
        AddDoor("Ranking", "icon-ft-ranks", "排行榜文字key03", OpenRanking);
        AddDoor("Offers", "icon-gift", "运营活动链式礼包tit", () => Event.Open("PackageView"));
        if (PayStatistics.IsOffered)
        {
            AddDoor("Spending", "icon-cur-piggy", "累计充值标题", OpenSpending, Event.Spending.OnShowRed);
        }
    }

    protected override void OnOpenFunction()
    {
        BIEventHelper.SendTreadEvent("TreadJoin", Event);
        Event.Ranking.CheckRefreshScore();
        Event.LeaveAtEnd(this, OpenScope, UIManagerExtension.CloseAllViewsWithoutDefaultMainViews);
        Ui.Doors.Parent.Cascade();
        ShowTimeLeft(Ui.Timer);
        KeepShowing(() => Ui.Level.Format("event_level_of", Event.Levels.CurrentLevelID, Event.Levels.MaxLevel));
    }

    private void AddDoor(string name, string icon, string key, Action open, Func<bool>? hasNews = null)
    {
        var door = Ui.Doors.Add();
        (door.Root.Name, door.Root.Active, door.Words.Key) = (name, true, key);
        door.Icon.Show(icon);
        door.Root.Clicked.Add(open);
        door.Dot.Watch(hasNews ?? (() => false));
    }

    private void OpenSpending() => UIManager.GetInstance().Open<UIPayRewardView>(new UIPurchaseEventModel(Event));

    private void OpenRanking()
    {
        if (PurchaseEventRanking.CheckOpenRank(Event.Points))
        {
            UIManager.GetInstance().Open<UICommonPvpRankView>(new UIRankModel(Event.Terms.RankType));
        }
        else
        {
            UICommonTools.ShowTips(Event.Terms.RankClosedKey, PurchaseEventRanking.Threshold);
        }
    }
}
