namespace Game.Meta;

/// <summary>A season: its level, its tracks with the extra chest, and its tasks.</summary>
public abstract class SeasonPassView : UIBaseView<SeasonPassPageComponents>
{
    private const int PrizesTab = 0;

    private Season _season = null!;

    protected abstract Season? Running { get; }

    protected abstract string DescriptionKey { get; }

    /// <summary>The product that opens a paid track, and the text that says what it holds.</summary>
    protected abstract (string Product, string PerksKey) OfferOf(int track);

    protected abstract void Deliver(string product);

    /// <summary>Fills the button beside the level bar, which is hidden until then.</summary>
    protected abstract void ShowExtraOffer(PriceButton button, Label caption);

    protected override void OnLoadedFunction()
    {
        Ui.Board.Changed.Add(Refresh);
        Ui.Chest.Clicked.Add(OpenChest);
        Ui.Tabs.Changed.Add(_ => Present());
    }

    protected override void OnOpenFunction()
    {
        _season = Running!;
        _season.SendToBI("battlepass_schedule", _season.Level);
        Ui.Tabs.Select(PrizesTab);
        Present();
        OpenScope.EverySecond(() =>
        {
            if (Running == _season)
            {
                ShowTasks();
            }
            else
            {
                CloseSelf();
            }
        });
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    protected void Offer(string product, string perksKey)
    {
        BIEventHelper.SendEvent("BattlePass", ("battlepass_buyview", "1"));
        var refresh = WhileOpen(Refresh);
        UIInfoConfirmView.Ask("通行证购买弹窗标题文字", perksKey, () => PayProxy.GetInstance().PayInReal(product, () =>
        {
            Deliver(product);
            refresh();
        }));
    }

    protected void Refresh()
    {
        var info = _season.Info;
        var isFull = _season.Level == info.Steps.Count;
        var score = isFull ? Math.Min(_season.ExtraScore, info.LvExp) : _season.Data.passScore % info.LvExp;
        var chestsLeft = info.ExtraChest - _season.Data.extraCount;
        Ui.Header.Show(info.NameKey, DescriptionKey, info.Host, () => _season.LeftTime);
        Ui.Level.Text = $"{_season.Level}";
        Ui.Bar.Value = isFull && chestsLeft == 0 ? 1 : (float)score / info.LvExp;
        Ui.Score.Text = isFull && chestsLeft == 0 ? Localization.Format("按钮MAX") : $"{score}/{info.LvExp}";
        Ui.ChestCount.Text = $"{chestsLeft}/{info.ExtraChest}";
        Ui.ChestDot.ActiveValue = _season.HasExtra;
        Ui.PrizesDot.ActiveValue = _season.HasReward;
        Ui.Extra.Active = Ui.ExtraCaption.Active = false;
        ShowExtraOffer(Ui.Extra, Ui.ExtraCaption);
        Ui.Board.Active = Ui.Tabs.Selected <= PrizesTab;
        Ui.TaskPage.Active = !Ui.Board.Active;
        Ui.Board.Show(Ladder);
        ShowTasks();
    }

    private PassLadder Ladder()
    {
        var ladder = _season.Ladder;
        return ladder with { Tracks = [.. ladder.Tracks.Select(WithOffer)] };
    }

    private PassTrack WithOffer(PassTrack track, int index)
    {
        if (track.IsOwned)
        {
            return track;
        }

        var (product, perksKey) = OfferOf(index);
        return track with { Product = product, Buy = () => Offer(product, perksKey) };
    }

    private void Present()
    {
        Refresh();
        Ui.Board.Present();
        Ui.Tasks.Present();
    }

    private void ShowTasks()
    {
        Ui.TasksDot.ActiveValue = _season.HasTask;
        Ui.Renewal.Format("pass_task_renewal", Until(_season.Data.dayTaskTimestamp), Until(_season.Data.weekTaskTimestamp));
        Ui.Tasks.ShowInOrder([.. _season.Tasks.OrderBy(_season.IsLocked).ThenBy(TaskRow.Rank)], (row, shown) =>
        {
            var task = (PassTaskTableData)shown;
            row.Show(task, isLocked: _season.IsLocked(task));
            row.Reward.Show(new RewardLook("", "icon-pass", Season.IsWeekly(task) ? 5 : 3, $"{task.exp}"));
        }, Collect);

        static string Until(long time) => TimeHelper.GeneralTimeFormat_2Parts(Math.Max(0, time - TimeHelper.GetTimeStamp()));
    }

    private void Collect(TaskRow row)
    {
        var level = _season.Level;
        if (_season.OnGetTask((PassTaskTableData)row.Task))
        {
            Refresh();
            Ui.Bar.Bump();
            Ui.Badge.Bump(_season.Level > level ? 1.5f : 1.1f);
        }
    }

    private void OpenChest()
    {
        if (_season.OnGetExtra() is not { } goods)
        {
            UICommonTools.ShowTips("通行证额外奖励说明文字");
            return;
        }

        Refresh();
        UICommonTools.ShowRewards(goods);
    }
}
