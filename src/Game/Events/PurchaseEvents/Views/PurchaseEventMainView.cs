using Game.Events.Stomp;

namespace Game.Events.PurchaseEvents;

/// <summary>The hub of a purchase event, from which its game, roulette, pass, offers, tasks and leaderboard are reached.</summary>
public abstract class PurchaseEventMainView : PurchaseEventView<PurchaseEventMainComponents>
{
    protected override void OnLoadedFunction()
    {
        var terms = Event.Terms;
        Ui.Title.Key = terms.TitleKey;
        Ui.Play.Clicked.Add(() => Event.Open("SelectView"));
        AddDoor("Roulette", "icon-wheel", terms.RouletteKey, () => Event.Open("RouletteView"), () => Event.HasCoins);
        AddDoor("DailyTask", "icon-quest", "每日任务标题文字101", () => Event.Open("DailyTaskView"), () => Event.HasCompletedTask);
        AddDoor("Pass", "icon-pass", terms.PassKey, () => Event.Open("PassView"), () => Event.Pass.GetPassRedpoint());
        AddDoor("Ranking", "icon-ft-ranks", "排行榜文字key03", OpenRanking);
        AddDoor("Offers", "icon-gift", "运营活动链式礼包tit", () => Event.Open("PackageView"));
    }

    protected override void OnOpenFunction()
    {
        Ui.Scene.Show(Event);
        Event.Ranking.CheckRefreshStompScore();
        Ui.Doors.Parent.Cascade();
        ShowTimeLeft(Ui.Timer);
        KeepShowing(() =>
            Ui.Level.Format("event_level_of", Event.LevelProgressProxy.CurrentLevelID, Event.LevelProgressProxy.GetMaxLevel()));
    }

    protected override void OnRunEnded() => LeaveAfterNotice(UIManagerExtension.CloseAllViewsWithoutDefaultMainViews);

    protected void AddDoor(string name, string icon, string key, Action open, Func<bool>? hasNews = null)
    {
        var door = Ui.Doors.Add();
        (door.Root.Name, door.Root.Active, door.Words.Key) = (name, true, key);
        door.Icon.Show(icon);
        door.Root.Clicked.Add(open);
        door.Dot.Watch(hasNews ?? (() => false));
    }

    private void OpenRanking()
    {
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
